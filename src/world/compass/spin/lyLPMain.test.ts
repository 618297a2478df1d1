import { afterEach, expect, it, vi } from 'vitest';
import {
  alert,
  arrange,
  closeAll,
  enter,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  requestsTo,
  screen,
  skip,
  skipGuides,
  startAtLevel,
  takeTips,
  tapOutside,
  until,
  wait,
} from '#play';
import { ENERGY, INCENSE, VIRTUE } from '#content/world/compass/cells';
import { amountOf, give, pay } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { count } from '#realm/server/points';
import { EStatusCode, EXlsName, gd, gxls } from '@/game';
import { EPointKey } from '@/shell/points/pointKeys';
import { Sprite } from '@/ui';
import { wanJieMgr } from '../../wanJieMgr';
import { bagCapacity, MULTIPLE_KEY } from '../compassRules';
import { LuoPanProto } from '../compassTypes';
import { COMPASS_DOT } from '../luoPanMgr';

const SPIN = LuoPanProto.GET_COMPASS_REWARD;
const compass = () => layer('lyLPMain');
const spins = () => requestsTo(SPIN).length;
const setEnergy = (player: Player, amount: number) => pay(player, [[ENERGY, amountOf(player, ENERGY) - amount]]);

/** Opens the compass from the world tab for a player of level 30. Turns give no events by chance. */
async function openCompass(change?: (player: Player) => void): Promise<void> {
  await enter('new', {
    home: true,
    arrange(player) {
      skipGuides(player);
      startAtLevel(player, 30);
      change?.(player);
    },
  });
  await closeAll();
  await screen.tap('panel_bottom lyWJMain');
  await until(() => !!wanJieMgr.worldMap);
  await wait(1.5);
  await screen.tap('lyLPMain');
  await wait(1.5);
  vi.spyOn(Math, 'random').mockReturnValue(0.7);
  takeTips();
}

async function spin(): Promise<void> {
  await compass().tap('btn');
  await wait(4.5);
}

afterEach(() => vi.restoreAllMocks());

it('spins several turns, collects their goods in the bag and pays them out once', async () => {
  await openCompass();
  await compass().tap('btnNum');
  await compass().tap('btnNum');
  expect([compass().textOf('lbNum'), takeTips()]).toEqual(['×3', ['Reach Nascent Soul for 4 turns at once']]);
  await spin();
  // The mocked draw names the sixth cell.
  expect(compass().part('zi').node.angle).toBe(225);
  expect([compass().textOf('lbCurr'), amountOf(me(), VIRTUE), hasDot(COMPASS_DOT)]).toEqual(['135', 0, true]);

  refuseNext(LuoPanProto.GET_COMPASS_BAG_REWARD, EStatusCode.INVALID_PARAM);
  for (const virtue of [0, 30]) {
    await compass().tap('btnBag');
    expect(layer('lyLPBag').textOf('lbSize')).toBe('Slots: 2/20');
    await layer('lyLPBag').tap('btn');
    expect([isOpen('lyLPBag'), amountOf(me(), VIRTUE)]).toEqual([false, virtue]);
  }
  expect([isOpen('lyShowReward'), hasDot(COMPASS_DOT)]).toEqual([true, false]);
});

it('leads to an event on the map, whose luck buff is used up by later turns', async () => {
  await openCompass(({ data }) => (data.compass.turnsSinceEvent = 19));
  await spin();
  await layer('lyLPEvent').tap('btn');
  await until(() => isOpen('lyWJEventInfo'), 30);
  expect(isOpen('lyLPMain')).toBe(false);
  await wait(0.5);
  await layer('lyWJEventInfo').tapText('Place a stone');
  await closeAll();

  await screen.tap('lyLPMain');
  await wait(1.5);
  await spin();
  await compass().tap('btnQiYun');
  expect(layer('lyLPQiYun').texts).toEqual(expect.arrayContaining(['Firm footing', 'Left: 4']));
});

it('sends one request a batch in automatic mode, until the energy runs out', async () => {
  await openCompass((player) => {
    setEnergy(player, 35);
    player.data.compass.turnsSinceEvent = 18;
  });
  await compass().tap('btnNum');
  await compass().part('btn').hold(1);
  for (const count of [2, 3]) {
    await wait(1.5);
    expect(spins()).toBe(count - 1);
    await until(() => spins() === count, 10);
  }
  await wait(15);
  expect([spins(), takeTips(), isOpen('lyLPEvent')]).toEqual([3, ['Not enough: Vigour'], false]);
  expect(compass().textOf('lbTip')).toBe('Hold to keep spinning');
  await compass().tap('panelEvent');
  expect(layer('lyLPEvent').parts('ceil')).toHaveLength(1);

  await skip({ hours: 2 });
  expect(amountOf(me(), ENERGY)).toBe(25);
  await skip({ days: 1 });
  expect(amountOf(me(), ENERGY)).toBe(150);
});

it('repeats a lost spin in automatic mode, and stops at a refusal', async () => {
  await openCompass();
  loseNextReply(SPIN);
  await compass().part('btn').hold(1);
  await until(() => spins() === 2, 15);
  await wait(1);
  refuseNext(SPIN, EStatusCode.COMPASS_BAG_FULL);
  await wait(20);
  expect([spins(), compass().textOf('lbTip')]).toEqual([3, 'Hold to keep spinning']);
  await spin();
  expect(spins()).toBe(4);
});

it('grants free wishes, then asks for incense, and spins on without the wish when none are left', async () => {
  await openCompass();
  // A double click chooses no wish yet.
  await compass().doubleClick('btnWish');
  await arrange((player) => give(player, [[INCENSE, 2]]));
  expect(compass().textOf('moneyItem num')).toBe('2');
  await arrange((player) => pay(player, [[INCENSE, 2]]));
  await compass().tap('tile2');
  const cell = () => (((compass().part('zi').node.angle % 360) + 360) % 360) / 45;
  for (let free = 3; free > 0; free--) await spin();
  expect([cell(), compass().textOf('lbWishFree')]).toEqual([2, 'Incense: 10/10']);

  await compass().tap('btn');
  expect([alert.text?.includes('no incense'), spins()]).toEqual([true, 3]);
  await alert.cancel();
  await wait(4.5);
  expect(cell()).toBe(5);

  await arrange((player) => {
    give(player, [[INCENSE, 5]]);
    player.data.tallies!['compass.wishes']!.counts[1] = 9;
  });
  await spin();
  expect([cell(), amountOf(me(), INCENSE)]).toEqual([2, 4]);
  await spin();
  await spin();
  expect([cell(), amountOf(me(), INCENSE), takeTips()]).toEqual([5, 4, ['No more wishes today']]);
  await skip({ days: 1 });
  expect(compass().textOf('lbWishFree')).toBe('Free: 3/3');
});

it('asks once before spinning in an earlier world, and cuts a stored multiple', async () => {
  await openCompass((player) => count(player, EPointKey.MAIN_TASK, 1405));
  await compass().tap('btnClose');
  gd.user.set(MULTIPLE_KEY, 5);
  await screen.tap('lyLPMain');
  await wait(1.5);
  await compass().part('btn').hold(1);
  expect(alert.text).toContain('Spin in Jademist Vale anyway?');
  await alert.cancel();
  await wait(6);
  expect(spins()).toBe(0);
  await spin();
  expect([spins(), amountOf(me(), ENERGY)]).toEqual([1, 135]);
});

it('raises talents in order, and goes back to a compass that still spins', async () => {
  await openCompass((player) => give(player, [[VIRTUE, 55]]));
  await compass().tap('btnTianFu');
  await wait(1.5);
  const [tree, detail] = [layer('lyLPTianFu'), () => layer('lyLPTianFuDetail')];
  await tree.tap('0-1');
  await detail().tap('btnActive');
  expect([takeTips(), requestsTo(LuoPanProto.SHENG_JI)]).toEqual([['Learn the talent before it first'], []]);
  await detail().tap('btnClose');

  await tree.tap('0-0');
  for (let tap = 0; tap < 3; tap++) await detail().tap('btnActive');
  expect([amountOf(me(), VIRTUE), isOpen('lyItemSource')]).toEqual([5, true]);
  await layer('lyItemSource').tap('btnClose');
  expect(detail().textOf('lbCurEffect')).toBe('On Heaven: 10% more goods');
  await detail().tap('btnClose');
  await wait(1);
  const lines = tree.node.search('lineArr')!.children.map((line) => line.getComponent(Sprite)!.fillRange);
  expect([tree.textOf('0-0 lbValue'), lines.slice(0, 2)]).toEqual(['2/5', [1, 0]]);

  await tree.tap('btnBack');
  await spin();
  expect(spins()).toBe(1);
});

it('refuses a spin for free while the bag is full', async () => {
  await openCompass(({ data }) => {
    const items = Object.values(gxls.getter.getConfigByName(EXlsName.GLOBAL_ITEM)!).filter(({ id }) => id > 3000);
    data.compass.bag = items.slice(0, bagCapacity()).map(({ id }) => [id, 1]);
  });
  await spin();
  expect([takeTips(), amountOf(me(), ENERGY)]).toEqual([['The pouch is full. Claim its goods first.'], 150]);
  await compass().tap('btnBag');
  await layer('lyLPBag').tap('btn');
  await wait(2);
  await tapOutside();
  await spin();
  expect(amountOf(me(), ENERGY)).toBe(145);
});

it('closes the event dialog after four seconds if the player wants that, and remembers the choice', async () => {
  await openCompass();
  const show = () => open('lyLPEvent', { ids: [0], ishover: true });
  const dialog = await show();
  await dialog.tap('btnCheck');
  expect(dialog.textOf('lbTip')).toBe('3 s until it closes');
  await wait(3);
  expect(dialog.textOf('lbTip')).toBe('1 s until it closes');
  await wait(1);
  expect([isOpen('lyLPEvent'), isOpen('lyLPMain')]).toEqual([false, true]);

  await (await show()).tap('btnCheck');
  await wait(5);
  expect([layer('lyLPEvent').has('tag'), layer('lyLPEvent').text.includes('until')]).toEqual([false, false]);
});

it('shows the talents of each world that has been reached', async () => {
  await openCompass((player) => {
    count(player, EPointKey.MAIN_TASK, 1405);
    player.data.compass.talents = [{ id: 2010, lv: 3 }];
  });
  await compass().tap('btnTianFu');
  await wait(1.5);
  const tree = layer('lyLPTianFu');
  for (const [arrow, levels] of [
    ['btnLeft', []],
    ['btnRight', ['3/5']],
    ['btnRight', ['3/5']],
    ['btnLeft', []],
  ] as const) {
    await tree.tap(arrow);
    expect(tree.part('nContainer').texts).toEqual(levels);
  }
});
