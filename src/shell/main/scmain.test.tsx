/*
 * Tests the main scene with its real prefab, stepping the game by hand while requests to the
 * server are stubbed. The prefab is loaded once; enter then sets the user, power and points, shows
 * a fresh instance and waits for its first tab. The tests act through taps, links, events and
 * manager updates, and read the outcome from the nodes, commonMgr and the recorded tips. The
 * managers outlive a single test, so enter and beforeEach set their state anew.
 */
import '#content/testing';
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { loader } from '@/core/assets/loader';
import { gaudio } from '@/core/audio/gaudio';
import { EBtnShow } from '@/core/constants/showKeys';
import { GDKeys } from '@/core/constants/storageKeys';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { UIEvent } from '@/core/events/uiEvent';
import { gutil_char } from '@/core/text/gutil';
import { gui } from '@/ui/frame/gui';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import type { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import { Label } from '@/engine/text/label';
import { Button } from '@/engine/widgets/button';
import '@/activities/activityMgr';
import { fightMgr } from '@/battle/flow/fightMgr';
import '@/growth/additional/additionalMgr';
import '@/items/bag/bagMgr';
import { gnet } from '@/net/gnet';
import { ceMgr } from '@/player/ceMgr';
import { userMgr } from '@/player/userMgr';
import type { UserInfo } from '@/player/userRecord';
import '@/recharge/chongZhiMgr';
import { pointMgr } from '../points/pointMgr';
import '@/startup/account/accountMgr';
import { packageMgr } from '@/startup/packages/packageMgr';
import { PackageType } from '@/startup/packages/packageTypes';
import { addActivityEntry, addClicks, addRefreshers } from '../buttons/refreshers';
import { commonMgr } from '../common/commonMgr';
import { uiLink } from '../links/uiLink';

let prefab: PrefabElement;
const tips = vi.fn();

/**
 * Makes 60 steps for each second. Every sixth step waits for a real timer, because loads and
 * promises get no turn while the loop runs without a break; frames(0.2) makes 12 steps and waits
 * twice.
 */
const frames = async (seconds: number) => {
  for (let frame = 0; frame < seconds * 60; frame++) {
    game.step();
    if (frame % 6 === 0) await new Promise((later) => setTimeout(later));
  }
};
/** A tab's modules load in real time, which takes long on a busy machine. */
const PATIENCE = 120_000;
// One test has room for two full waits, so a tab that never arrives fails in shows with the list
// of layers, not by a timeout.
vi.setConfig({ testTimeout: 2 * PATIENCE });

async function shows(layer: string): Promise<void> {
  // Polls until the wanted layer is the first active one or the time is up. The further 0.7
  // seconds let the previous layer disappear, since the check accepts no second active layer.
  for (const end = Date.now() + PATIENCE; layers()[0] !== layer && Date.now() < end;) await frames(0.1);
  await frames(0.7);
  expect(layers()).toEqual([layer]);
}
const find = (name: string): Node => game.scene!.search(name)!;
/**
 * Emits the click straight on the node, so nothing that covers the button can stop it. The node
 * must carry a Button.
 */
const tap = (node: Node) => node.emit('click', node.getComponent(Button)!, undefined as never);
/**
 * Lists the active layers only; a tab that stays loaded but hidden is left out.
 */
const layers = () =>
  find('panelCenter')
    .children.filter(({ active }) => active)
    .map(({ name }) => name);

async function enter(user: Partial<UserInfo>): Promise<void> {
  // The data must be in place before the scene is shown, since the first tab depends on onlineMs
  // and the locks on the points. Fields of the given user override these defaults.
  userMgr.setUserData(
    { uid: 'u', name: 'Bo', lv: 1, gender: 1, icon: 1001, xianShi: 12345, xiuWei: 0, onlineMs: 1, ...user } as UserInfo,
    true,
  );
  ceMgr.setCeData({ ce: 1000 }, true);
  pointMgr.onEvents('point-data-set', {});
  game.showScene(instantiate(prefab));
  await shows(user.onlineMs === 0 ? 'lyWJMain' : 'lyDFMain');
}

beforeAll(async () => {
  for (const method of ['log', 'warn'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  prefab = await new Promise((done) => assets.load('scene/scmain', 'prefab', (_error, loaded) => done(loaded!)));
});
beforeEach(() => {
  // Turns on every button switch except ISWHITE. A test that needs another one off has to filter
  // the list before it calls enter.
  gd.statics(
    GDKeys.BTN_SHOW,
    Object.values(EBtnShow).filter((key) => key !== EBtnShow.ISWHITE),
  );
  // No request leaves the test and no reply arrives, so changes are fed to the managers through
  // notify.
  vi.spyOn(gnet, 'send').mockReturnValue(true);
  vi.spyOn(gui, 'showTips').mockImplementation(tips);
});
afterEach(() => {
  vi.restoreAllMocks();
  // restoreAllMocks has also lifted the silence set in beforeAll, so it is set again for the next
  // test.
  for (const method of ['log', 'warn'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  // The mock is shared by all tests, and those that count tips need it to start empty.
  tips.mockClear();
});

it('a new player begins on the world map, one who comes back at home', async () => {
  await enter({ onlineMs: 0 });
  expect(commonMgr.scMainLayerName).toBe('lyWJMain');
  await enter({ onlineMs: 60_000 });
  expect(commonMgr.scMainLayerName).toBe('lyDFMain');
  expect(find('pfUserMsgTitle').childByName('name')!.getComponent(Label)!.text).toBe('Bo');
  expect(find('night').active).toBe(false);
});

it('a locked tab shows the reason and unlocks with its level; the map stays loaded and other tabs close', async () => {
  await enter({});
  const trials = find('panel_bottom').childByName('lyLLMain')!;
  tap(trials);
  await frames(0.2);
  // At level 1 the tap is refused: the page stays, the lock stays and one tip gives the reason.
  expect([layers(), trials.childByName('lock')!.active, tips.mock.calls.length]).toEqual([['lyDFMain'], true, 1]);

  // The new level alone removes the lock, without another tap on the tab.
  userMgr.notify('', { lv: 5 });
  expect(trials.childByName('lock')!.active).toBe(false);
  tap(find('panel_bottom').childByName('lyWJMain')!);
  await shows('lyWJMain');
  tap(trials);
  await shows('lyLLMain');
  // Here hidden children count too: lyDFMain has been removed, while lyWJMain is still loaded
  // beneath the active lyLLMain.
  expect(
    find('panelCenter')
      .children.map(({ name }) => name)
      .sort(),
  ).toEqual(['lyLLMain', 'lyWJMain']);
  expect(find('panel_bottomSmall').active).toBe(false);
});

it('links switch tabs silently and continue when the tab shows; taps play a sound', async () => {
  const effect = vi.spyOn(gaudio, 'effect');
  await enter({ lv: 60 });
  const done = vi.fn();
  uiLink.goto('lySMMain', done);
  await shows('lySMMain');
  expect([done.mock.calls.length, effect.mock.calls.length]).toEqual([1, 0]);
  tap(find('panel_bottom').childByName('lyXLMain')!);
  await shows('lyXLMain');
  expect(effect).toHaveBeenCalledOnce();
});

/**
 * Makes the loading of one layer fail and hands other paths to the real loader. The original load
 * is taken before the spy replaces it, or the call would come back to the mock. rest[2] is the
 * fourth argument, the callback, which gets the error at once.
 */
function loseLayer(name: string): void {
  const { load } = loader;
  vi.spyOn(loader, 'load').mockImplementation((path, ...rest) => {
    if (path === `prefab/layer/${name}`) (rest[2] as (error: Error, asset: null) => void)(new Error('offline'), null);
    else load.call(loader, path, ...(rest as Parameters<typeof load> extends [string, ...infer Rest] ? Rest : never));
  });
}

it('a tab that fails to load falls back to the previous one', async () => {
  await enter({ lv: 60 });
  const raised = vi.spyOn(eventDispatcher, 'dispatchEvent');
  loseLayer('lySMMain');
  tap(find('panel_bottom').childByName('lySMMain')!);
  // The name changes with the tap, before the load has ended, so the failure must set it back as
  // well as the layer.
  expect(commonMgr.scMainLayerName).toBe('lySMMain');
  await frames(1);
  expect([layers(), commonMgr.scMainLayerName]).toEqual([['lyDFMain'], 'lyDFMain']);
  // A tip is shown to the player as well.
  expect(raised).toHaveBeenCalledWith(UIEvent.FLOAT_TIPS, [gutil_char('NET_UNSTABLE')]);
});

it('offers a restart when the first tab fails to load, since there is none to return to, but not over a battle', async () => {
  const alert = vi.spyOn(gui, 'alert').mockReturnValue();
  const battle = vi.spyOn(fightMgr, 'hasFightLayer', 'get').mockReturnValue(true);
  // The scene is shown without enter, whose wait for the first tab could not succeed here.
  loseLayer('lyDFMain');
  game.showScene(instantiate(prefab));
  await frames(1);
  expect(alert).not.toHaveBeenCalled();
  // With the battle gone, the prompt that was held back appears, and only once within the second.
  battle.mockReturnValue(false);
  await frames(1);
  expect(alert.mock.calls.map(([{ content }]) => content)).toEqual([gutil_char('NET_UNSTABLE')]);
});

it('a full screen hides the main screen, until it closes', async () => {
  await enter({});
  // Imitates a window opening or closing over the main screen; visible tells whether the main
  // screen is to be seen.
  const told = (name: 'EVENT_UI_OPEN' | 'EVENT_UI_CLOSE', visible: boolean) =>
    eventDispatcher.dispatchEvent(name, { tag: 'GUI', name: 'lyBag', isFirst: true, visible });
  told('EVENT_UI_OPEN', false);
  expect([find('frame').active, find('center').active, gd.val('isCleanFirstLy')]).toEqual([false, false, false]);
  told('EVENT_UI_CLOSE', true);
  expect([find('frame').active, find('center').active, gd.val('isCleanFirstLy')]).toEqual([true, true, true]);
});

it.each([
  [12.2, ['fight_1012_+13']],
  [0, []],
  [-5, []],
])('a change of power by %d', async (gain, told) => {
  await enter({});
  // Puts the power back to 1000 once the scene is up, so that the gain counts from there.
  ceMgr.setCeData({ ce: 1000 }, true);
  ceMgr.notify('', { ce: 1000 + gain });
  // The total inside the tip is replaced by 1012 before the comparison, so the case checks the +13
  // and not the total.
  expect(tips.mock.calls.flat().map((text: string) => text.replace(/_\d+_/, gain > 0 ? '_1012_' : '_'))).toEqual(told);
});

it('the main screen starts the download of a sub package', async () => {
  vi.spyOn(packageMgr, 'isPackageActive').mockReturnValue(true);
  // The mocked Start keeps a real download from beginning; only the requested package matters.
  const start = vi.spyOn(packageMgr, 'Start').mockReturnValue();
  await enter({});
  expect(start).toHaveBeenCalledWith(PackageType.SUB);
});

it('small buttons follow their switch and their level; friends stay in sight while locked', async () => {
  const shown = () =>
    ['lyRWMain', 'lyFriendsMain', 'lyTJMain'].filter((name) => find('panel_bottomSmall').search(name)!.active);
  // With one argument statics reads the list, with two it replaces it. lyRWMain loses its switch
  // here, so no level can bring it into sight.
  const switches = gd.statics(GDKeys.BTN_SHOW) as string[];
  gd.statics(
    GDKeys.BTN_SHOW,
    switches.filter((key) => key !== 'lyRWMain'),
  );
  await enter({});
  expect(shown()).toEqual(['lyFriendsMain']);
  userMgr.notify('', { lv: 6 });
  // Level 6 adds lyTJMain, while lyRWMain stays hidden for lack of its switch.
  expect(shown()).toEqual(['lyFriendsMain', 'lyTJMain']);
});

it("a system adds its button's click, refresher and entry", async () => {
  await enter({});
  expect(find('lyOpenGm').active).toBe(false);

  const [click, refresh] = [vi.fn(), vi.fn()];
  // The entry reads this through a function, so the test can change the period after registering
  // it.
  let span: { startTs: number; endTs: number } | undefined;
  addClicks({ lyOpenGm: click });
  addRefreshers({ lyActivityMRSC: refresh });
  addActivityEntry({ btnName: 'lyFestivalActivityMain', frames: [{ frame: 'ui:round' }], span: () => span });
  span = { startTs: gd.sysTs + 60_000, endTs: gd.sysTs + 120_000 };
  eventDispatcher.dispatchEvent('main-buttons-refresh', ['lyOpenGm', 'lyFestivalActivityMain']);
  tap(find('lyOpenGm'));
  userMgr.notify('', { lv: 2 });
  expect([find('lyOpenGm').active, click.mock.calls.length, refresh.mock.calls.length]).toEqual([true, 1, 1]);

  const entry = find('lyFestivalActivityMain');
  // Moves the clock, then runs for more than a second so that the checks made once a second see
  // the new time. The entry must be active, in the column of lyFLMain and below it.
  const after = async (ms: number) => {
    gd.sysTs += ms;
    await frames(1.1);
    return entry.active && entry.x === find('lyFLMain').x && entry.y < find('lyFLMain').y;
  };
  // The three moments lie before the start, inside the period and at its end, which already counts
  // as closed.
  expect([await after(0), await after(60_000), await after(60_000)]).toEqual([false, true, false]);
  span = undefined;
});
