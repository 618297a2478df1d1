import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '#content/testing';
import { gxls } from '@/config/gxls';
import { tableOf } from '@/config/testing';
import { EXlsName } from '@/config/xlsName';
import { EBtnShow } from '@/core/constants/showKeys';
import { GDKeys } from '@/core/constants/storageKeys';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { UIBase } from '@/ui/frame/base/uiBase';
import { UIType } from '@/ui/frame/base/uiType';
import lyAlert from '@/ui/frame/dialogs/lyAlert.prefab';
import { gui } from '@/ui/frame/gui';
import { AlertStackHelper } from '@/ui/frame/stacks/alertStack';
import { registerKind } from '@/engine/assets/kinds';
import { Sprite } from '@/engine/draw/sprite';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { overlaps } from '@/engine/math';
import { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import { gnet } from '@/net/gnet';
import { guideMgr } from '../guideMgr';
import { guideTwins } from '../guideTwins';
import { EGuideType, GuideEvent, GuideProto } from '../guideTypes';
import { beatsOf } from '../talk/guideTalk';
import type { GuideRow } from '../script/guideRows';
import lyGuide from './lyGuide.prefab';
import { openGuide } from './openGuide';

/** Made-up layers. Their names are plain strings, like names read from tables. */
const [HERE, NEXT] = ['lyHere', 'lyNext'];

/** A screen with one button, which opens the next one. */
class Screen extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  override onInit(): void {
    gui.onclick(this.find('go'), () => {
      taps.push(this.node.name);
      if (world.opens) gui.openLayer(NEXT);
    });
  }
}
const screen = (
  <node width={720} height={1440}>
    <Screen />
    <node name="go" x={100} y={200} width={120} height={60} />
  </node>
);

const layers: Record<string, PrefabElement> = { lyGuide, lyHere: screen, lyNext: screen };
registerKind('prefab', {
  load: async ({ file }) => {
    const prefab = layers[file.slice(file.lastIndexOf('/') + 1)];
    if (!prefab) throw new Error('missing');
    return { ...prefab };
  },
  blank: () => <node />,
});

/** Switches for the failures that a guide may meet. */
const world = { answer: 0 as number | null, hasTarget: true, opens: true };
let taps: string[] = [];
let sent: [route: string, request: Record<string, unknown>][] = [];
let finished: unknown[] = [];

const text = { type: 1, txtPlot: 1 };
const finger = { type: 3, button: 1 };
const LINK = 90001;
/** Two steps: a text and a tap that leads to another screen; a choice and a last word. */
const story: GuideRow[] = [
  { id: 1, step: 1, nextGuide: 2, ...text },
  { id: 2, step: 1, nextGuide: 11, ...finger, linkId: LINK },
  { id: 11, step: 2, nextGuide: 12, type: 2, txtPlot: 2 },
  { id: 12, step: 2, ...text },
];

gxls.set(EXlsName.PLOT_GUIDE, tableOf(story));
gxls.set(
  EXlsName.GLOBAL_GUIDE,
  tableOf([
    { id: 500, step: 5, nextGuide: 501, ...text },
    { id: 501, step: 5, ...finger },
  ]),
);
gxls.set(
  EXlsName.TXT_PLOT,
  tableOf([
    { id: 1, txt: 'Come', name: 'Fox' },
    { id: 2, txt: 'Well?', button1: 'Yes', story1: 'Good' },
  ]),
);
gxls.set(EXlsName.GUIDE_PATH, tableOf([{ id: 1, _path: 'lyHere/go' }]));
gxls.set(EXlsName.LINK_TABLE, { [LINK]: { id: LINK, key: 'lyNext', depend: -1, txtDesc: 0 } });
gxls.init();

const full = { width: 720, height: 1440 };
const panels = instantiate(
  <node name="CommonUI" x={360} y={720} {...full}>
    <node name="panel_ui" {...full}>
      <node name="mask" {...full}>
        <Sprite />
      </node>
    </node>
  </node>,
);
game.keep(panels);
gui.setUIInfo(
  panels.find('panel_ui')!,
  { assets: lyAlert, helper: new AlertStackHelper() },
  panels.find('panel_ui/mask'),
);
eventDispatcher.addListener(GuideEvent.finish, { events: [], onEvents: (_name, data) => void finished.push(data) });

/** Steps the client and its clocks, frame by frame. */
async function play(seconds: number, until = () => false): Promise<void> {
  for (let frame = 0; frame < seconds * 60 && !until(); frame++) {
    game.step();
    await vi.advanceTimersByTimeAsync(1000 / 60);
  }
}

const guide = () => gui.getLayer('lyGuide');
const isOver = () => !guide() && !gd.val('isGuiding');
const shown = (path: string) => {
  const node = guide()?.find(path);
  return node?.activeInHierarchy ? node : null;
};
const tap = (node: Node | null | undefined) => {
  if (!node) return;
  const { x, y, width, height } = node.worldBounds();
  input.press({ x: x + width / 2, y: y + height / 2 });
  input.release();
};

/** Taps what the guide offers, and nothing else. */
function obedient(): void {
  tap(shown('pointer/btnNode') ?? shown('selectNode/option1') ?? shown('talk/nContinue'));
}
/** A player who always taps the skip button. */
const impatient = () => tap(shown('top/btnClose'));

async function playThrough(player: () => void, most: number): Promise<number> {
  for (let second = 0; second < most * 2; second++) {
    await play(0.5, isOver);
    if (isOver()) return second / 2;
    player();
  }
  return Infinity;
}

beforeEach(async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(gnet, 'ready').mockReturnValue(true);
  vi.spyOn(gnet, 'send').mockImplementation((route, request) => {
    sent.push([route, request as Record<string, unknown>]);
    const { answer: rc } = world;
    if (rc !== null)
      setTimeout(() => eventDispatcher.dispatchProtoEvent(route, { route, rc, data: {}, body: request }), 50);
    return true;
  });
  Object.assign(world, { answer: 0, hasTarget: true, opens: true });
  [taps, sent, finished] = [[], [], []];
  gd.statics(GDKeys.BTN_SHOW, ['isWhite']);
  gd.reset();
  gd.user.host = String(Math.random());
  game.showScene(new Node('scmain'));
  guideMgr.setData({ juQing: { id: 0 } }, true);
  gui.openLayer(HERE);
  await play(0.2);
});

afterEach(() => {
  gui.closeLayer('all');
  gui.closeAlert('all');
  game.step();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('leads through texts, taps and choices, clicks the real button, and tells the server how far the player is', async () => {
  guideMgr.check(EGuideType.JU_QING);
  expect(gd.val('isGuiding')).toBe(true);
  expect(await playThrough(obedient, 30)).toBeLessThan(15);
  expect(taps).toEqual(['lyHere']);
  expect(sent.map(([, { id }]) => id)).toEqual([2, 11, 12]);
  expect([guideMgr.isOverJuQing(), finished]).toEqual([true, [{ startID: 1 }]]);
});

const mishaps: [string, Partial<typeof world>][] = [
  ['all goes well', {}],
  ['the server refuses', { answer: 7 }],
  ['the server never answers', { answer: null }],
  ['the target is not there', { hasTarget: false }],
  ['the next screen does not open', { opens: false }],
  ['nothing works at all', { answer: null, hasTarget: false, opens: false }],
];

test.each(mishaps)('nobody gets stuck when %s', async (_name, mishap) => {
  for (const player of [obedient, impatient, () => {}]) {
    Object.assign(world, mishap);
    guideMgr.setData({ juQing: { id: 0 } }, true);
    gui.getLayer(HERE)!.childByName('go')!.active = world.hasTarget;
    openGuide(1);
    // The guide waits for an idle player, but the skip button is always available.
    if (player !== obedient && player !== impatient) {
      await play(30);
      expect(shown('talk/nContinue') && shown('top/btnClose')).toBeTruthy();
      expect(await playThrough(impatient, 20)).toBeLessThan(20);
    } else expect(await playThrough(player, 90)).toBeLessThan(30);
    expect(guideMgr.isOverJuQing()).toBe(true);
    gui.closeLayer(NEXT);
    await play(0.1);
  }
});

test('an interrupted story resumes after the last completed step', async () => {
  const begins: unknown[] = [];
  eventDispatcher.addListener(GuideEvent.start, { events: [], onEvents: (_name, id) => void begins.push(id) });
  for (const id of [0, 1, 2, 11, 12, -1]) {
    gd.reset();
    guideMgr.setData({ juQing: { id } }, true);
    guideMgr.check(EGuideType.JU_QING);
    gui.closeLayer('all');
  }
  expect(begins).toEqual([1, 1, 11, 11]);
});

test('a triggered guide is reported to the server at once, but skipping it is not', async () => {
  openGuide(500, EXlsName.GLOBAL_GUIDE);
  await play(1);
  expect(sent).toEqual([[GuideProto.GUIDENEXT, { type: EGuideType.LOCAL_GUIDE, id: 500 }]]);
  expect(guideMgr.hasWaitGuides()).toBe(true);
  await playThrough(impatient, 5);
  expect([sent.length, guideMgr.hasWaitGuides(), isOver()]).toEqual([1, false, true]);
});

test('the skip button does not cover the target', async () => {
  const target = gui.getLayer(HERE)!.childByName('go')!;
  target.setPosition(300, 680);
  openGuide(2);
  await play(3, () => !!shown('pointer/btnNode'));
  expect(overlaps(shown('top/btnClose')!.worldBounds(), target.worldBounds())).toBe(false);
});

test('the buttons of a dialogue cover none of the screen beneath, and let the text go on by itself', async () => {
  gd.statics(GDKeys.BTN_SHOW, ['isWhite', EBtnShow.GUIDETXTAUTO, EBtnShow.GUIDETXTSPEED]);
  const button = gui.getLayer(HERE)!.childByName('go')!;
  button.setPosition(80, 680);
  openGuide(1);
  await play(3, () => !!shown('talk/top/pfGuideTopBtns/btnTxtAuto'));
  await play(0.5);
  const row = ['btnTxtAuto', 'btnTxtSpeed'].map((name) => shown(`talk/top/pfGuideTopBtns/${name}`)!);
  expect([...row, shown('top/btnClose')!].filter((one) => overlaps(one.worldBounds(), button.worldBounds()))).toEqual(
    [],
  );

  tap(row[0]);
  await play(15, () => !!shown('pointer/btnNode'));
  expect([guideMgr.getTxtAuto(), !!shown('pointer/btnNode')]).toEqual([true, true]);
});

test('the finger follows a moving target, and a tap beside it only shows where to tap', async () => {
  const tips: unknown[] = [];
  eventDispatcher.addListener('float-tips', { events: [], onEvents: (_name, tip) => void tips.push(tip) });
  openGuide(2);
  await play(3, () => !!shown('pointer/btnNode'));
  const target = gui.getLayer(HERE)!.childByName('go')!;
  target.setPosition(-200, -300);
  await play(0.1);
  expect(shown('pointer/btnNode')!.worldBounds()).toEqual(target.worldBounds());
  input.press({ x: 500, y: 900 });
  input.release();
  await play(0.1);
  expect([tips.length, taps, shown('pointer/btnNode')?.name]).toEqual([1, [], 'btnNode']);
});

test('a tap beside the target counts where it means the same', async () => {
  openGuide(501, 'globalGuide');
  await play(2);
  const twin = new Node('twin');
  twin.setSize(100, 100);
  const isTwin = vi.fn(() => true);
  guideTwins.set('go', isTwin);
  tap(twin);
  await play(1);
  guideTwins.clear();
  expect([isTwin.mock.calls.length, taps]).toEqual([1, ['lyHere']]);
});

test('a text is typed by Latin words and by Chinese characters', () => {
  expect(beatsOf('Wake up, Zoé! 醒来。')).toEqual(['Wake', ' up,', ' Zoé!', ' ', '醒', '来', '。']);
});
