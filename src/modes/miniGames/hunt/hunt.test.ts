import { expect, it } from 'vitest';
import {
  alert,
  closeAll,
  enter,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  screen,
  skip,
  startAtLevel,
  takeTips,
  wait,
} from '#play';
import { amountOf, give } from '#realm/server/goods';
import { EResourceId, EStatusCode, rowsOf } from '@/game';
import { cardsOf } from '@/activities/hub/activityCards';
import { EHubPage } from '@/activities/hub/hubRows';
import { GIFT_VOUCHER } from '@/recharge/rechargeRules';
import { payWithVouchers, takeReward } from '@/recharge/testing';
import { HuntDot } from './huntDots';
import { cellsOf, getPosById, routeOn } from './huntMap';
import { CangBaoProto } from './huntProto';

const AMBER = 2920001;

/** Begins at the entrance of the first maze, where the player has opened so many boxes. */
const begin = (num = 0, keys = 3) =>
  enter('new', {
    during: 'dxxb',
    arrange(player) {
      startAtLevel(player, 60);
      const { wood, jade } = rowsOf('dxxbMap')[0]!;
      const opened = [...wood, ...jade].slice(0, num);
      const stock = { count: keys, lastTs: player.realm.now() };
      player.data.hunt = { round: 1, keys: stock, mapId: 1, opened, total: 10, location: 1 };
      give(player, [[AMBER, 100], [GIFT_VOUCHER, 100], [EResourceId.XIAN_SHI, 50_000]]);
    },
  }); // prettier-ignore
const hunt = () => me().view.hunt!;

it('every maze has a way to each box while all others are closed', () => {
  for (const map of rowsOf('dxxbMap')) {
    const ids = [...map.wood, ...map.jade, map.shrine];
    const cells = cellsOf(map, ids.map((id) => ({ id }))); // prettier-ignore
    const shut = ids.filter((id) => !routeOn(cells, [], getPosById(map.start), getPosById(id)).length);
    expect([map.id, ids.length, shut]).toEqual([map.id, 13, []]);
  }
});

it('leads from the main screen to a box, which opens once for one key', async () => {
  await enter('rich', { home: true, during: 'dxxb', arrange: (player) => void (player.data.hunt!.mapId = 1) });
  closeAll();
  await screen.tap('lyActivities');
  await layer('lyActivities').tapText('Chances');
  await layer('lyActivities').scrollTo('card', 'Amber hunt');
  await layer('lyActivities').tapText('Amber hunt');
  const cave = layer('lyDXXBMain');
  const { count } = hunt().keys;
  refuseNext(CangBaoProto.OPEN_BOX, EStatusCode.HUNT_NO_KEY);
  await cave.tap('box17');
  await wait(2);
  expect([takeTips(), hunt().opened, cave.has('box17')]).toEqual([['You have no keys left'], [], true]);

  await cave.tap('box17');
  await wait(2);
  expect([hunt().opened, hunt().keys.count >= count - 1, cave.has('box17')]).toEqual([[17], true, false]);
  expect(cave.textOf('progressL')).toContain('1/10');
});

it('shows a box as open whose reply was lost', async () => {
  await begin();
  const cave = await open('lyDXXBMain');
  loseNextReply(CangBaoProto.OPEN_BOX);
  await cave.tap('box17');
  await wait(4);
  expect([hunt().opened, cave.has('box17')]).toEqual([[17], false]);
});

it('walks to the boxes by itself until the keys are gone', async () => {
  await begin(8, 1);
  const cave = await open('lyDXXBMain');
  await cave.doubleClick('btnAuto');
  await wait(12);
  expect([hunt().opened.length, takeTips().at(-1), cave.textOf('btnAuto')]).toEqual([
    9,
    'You have no keys left',
    'Lead me',
  ]);
  await cave.tap('btnAuto');
  expect(takeTips()).toEqual(['You have no keys left']);
});

it('lets the great box appear, which needs no key and opens the way to another maze', async () => {
  await begin(9, 1);
  const cave = await open('lyDXXBMain');
  expect(cave.has('btnReset')).toBe(false);
  await cave.tap('btnAuto');
  await wait(20);
  expect([hunt().opened.length, hunt().opened.at(-1), hunt().keys.count]).toEqual([
    11,
    rowsOf('dxxbMap')[0]!.shrine,
    0,
  ]);
  await takeReward();
  expect(cave.textOf('btnAuto')).toBe('Lead me');

  const stones = amountOf(me(), EResourceId.XIAN_SHI);
  await cave.tap('btnReset');
  await alert.confirm();
  expect([hunt().opened, hunt().mapId === 1, stones - amountOf(me(), EResourceId.XIAN_SHI)]).toEqual([
    [],
    false,
    20_000,
  ]);
  expect([cave.has('btnReset'), cave.textOf('progressL')]).toEqual([false, 'Boxes 0/10']);
});

it('gives a key every two hours, and says when the hunt is over', async () => {
  await begin(0, 0);
  const cave = await open('lyDXXBMain');
  await cave.tap('box17');
  await wait(3);
  expect(takeTips()).toContain('You have no keys left');
  await skip({ hours: 2 });
  await wait(8);
  expect([hunt().keys.count, cave.textOf('keysNumL')]).toEqual([1, '1/12']);

  await skip({ days: 1 });
  const isListed = () => cardsOf(EHubPage.FU_YUAN).some(({ link }) => link === 8901);
  expect([isOpen('lyDXXBMain'), isListed()]).toEqual([true, true]);
  await skip({ days: 7 });
  expect([isOpen('lyDXXBMain'), isListed(), takeTips()]).toEqual([false, false, ['The hunt is over']]);
});

it('reminds the player of his keys when the last one has grown back, also with the hunt closed', async () => {
  await begin(0, 11);
  await (await open('lyDXXBMain')).tap('box17');
  await wait(3);
  closeAll();
  expect([hunt().keys.count, hasDot(HuntDot.KEY)]).toEqual([10, false]);
  await skip({ hours: 4, minutes: 1 });
  expect(hasDot(HuntDot.KEY)).toBe(true);
});

it('trades amber for goods, keys and what the player picks', async () => {
  await begin();
  const cave = await open('lyDXXBMain', { idx: 2 });
  expect(hasDot(HuntDot.EXCHANGE)).toBe(true);
  await cave.part('good', 'Soul lantern').tap('btn');
  await layer('lyShangHuiSelect').tap('btnGo');
  expect([amountOf(me(), AMBER), hasDot(HuntDot.EXCHANGE)]).toEqual([85, false]);

  await cave.tapText('Keys');
  expect(hasDot(HuntDot.FREE)).toBe(true);
  await cave.tap('pack btn', 0);
  await takeReward();
  await cave.tap('pack btn', 1);
  await takeReward();
  expect([hunt().keys.count, amountOf(me(), AMBER), hasDot(HuntDot.FREE)]).toEqual([6, 60, false]);

  await cave.tapText('Tasks');
  await cave.tapText('Claim');
  await takeReward();
  expect([hunt().keys.count, hasDot(HuntDot.TASK)]).toEqual([7, false]);
});

it('sells a casket once its three goods are chosen, and then shows them', async () => {
  await begin();
  const cave = await open('lyDXXBMain', { idx: 3 });
  await cave.tap('gift btnBuy');
  expect(takeTips()).toEqual(['Choose all three first']);
  for (const slot of [0, 1, 2]) {
    await cave.tap('gift empty', 0);
    if (!slot) await layer('lySelectItem').tap('pfItem', 1);
    await layer('lySelectItem').tap('btnOK');
  }
  await cave.tap('gift btnBuy');
  await payWithVouchers();
  expect([hunt().keys.count, amountOf(me(), AMBER)]).toEqual([13, 130]);
  expect([cave.part('gift', 'Sold out').texts.includes('Small casket of choice')]).toEqual([true]);
});
