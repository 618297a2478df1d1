import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  enter,
  hasDot,
  isOpen,
  layer,
  me,
  open,
  refuseNext,
  requestsTo,
  screen,
  skip,
  startAtLevel,
  takeTips,
  wait,
  whileDelayed,
} from '#play';
import { amountOf, give } from '#realm/server/goods';
import { EResourceId, EStatusCode, gui } from '@/game';
import { takeReward } from '@/recharge/testing';
import { NormalActivityProto } from '../activityProto';
import { chancesOf, percentText } from './odds';
import { filledWidth } from './prayRules';
import { exchangesAtOnce } from './treasureRules';

const [INCENSE, TALLY] = [2605100, 2900001];
const PRAY = NormalActivityProto.STAR_PRAY;

const begin = (incense: number, tallies = 0) =>
  enter('new', {
    day: 9,
    arrange(player) {
      startAtLevel(player, 65);
      give(player, [[INCENSE, incense], [TALLY, tallies], [EResourceId.XIAN_YU, 100]]);
    },
  }); // prettier-ignore

it('prays once and ten times, with prizes, tallies and chests', async () => {
  await begin(110);
  const prayers = await open('lyXBMain', { idx: 1 });
  expect(hasDot('lyDFMain_lyXBMain_xingXiuQiFuZJ')).toBe(true);
  refuseNext(PRAY, EStatusCode.NOT_OPEN);
  await prayers.tap('one btn');
  takeTips();
  await prayers.tap('one btn');
  await prayers.tap('btnOdds');
  expect(takeTips()).toEqual(['Wait until the stars have answered']);
  // What was won is shown on the other kind's page too.
  await prayers.tapText('Pole star');
  await wait(1.5);
  await takeReward();
  await prayers.tapText('Star prayer');
  expect([amountOf(me(), INCENSE), amountOf(me(), TALLY), prayers.textOf('lbHuoYue')]).toEqual([100, 4, '1']);

  await prayers.tap('btnJumpAnim');
  await prayers.tap('ten btn');
  await wait(0.5);
  await takeReward();
  expect([amountOf(me(), INCENSE), amountOf(me(), TALLY), prayers.textOf('lbHuoYue')]).toEqual([5, 44, '11']);
  await prayers.tap('pfBaoXiangItemNew', 0);
  await takeReward();
  expect(hasDot('lyDFMain_lyXBMain_xingXiuQiFuZJ')).toBe(false);
  await prayers.tap('pfBaoXiangItemNew', 1);
  expect(prayers.textOf('panelReward caption')).toBe('At 30');
  await prayers.tap('one btn');
  expect([isOpen('lyItemSource'), requestsTo(PRAY).length]).toEqual([true, 3]);
  gui.closeLayer('lyItemSource');

  // The last chest starts them over.
  await arrange((player) => {
    for (const prayer of Object.values(player.data.prayers))
      Object.assign(prayer, { active: 202, receivedIds: [10, 30, 60, 100, 150] });
    give(player, [[INCENSE, 10]]);
  });
  await prayers.tap('one btn');
  await wait(0.5);
  await takeReward();
  await prayers.tap('pfBaoXiangItemNew', 5);
  await takeReward();
  expect(prayers.textOf('lbHuoYue')).toBe('3');
});

it('shows what was won also when the player leaves before the answer, or before the stars have shone', async () => {
  await begin(20);
  const prayers = await open('lyXBMain', { idx: 1 });
  await whileDelayed(PRAY, async () => {
    await prayers.tap('one btn');
    gui.closeLayer('lyXBMain');
  });
  await takeReward();

  await (await open('lyXBMain', { idx: 1 })).tap('one btn');
  gui.closeLayer('lyXBMain');
  await takeReward();
});

it('changes the pool for free once in a while, and for jade meanwhile', async () => {
  await begin(0);
  const prayers = await open('lyXBMain', { idx: 2 });
  const jade = () => amountOf(me(), EResourceId.XIAN_YU);
  expect(prayers.textOf('reflash num')).toBe('Free refresh');
  await prayers.doubleClick('btnReflash');
  expect(alert.text).toBeUndefined();
  expect([takeTips(), jade(), prayers.textOf('reflash num')]).toEqual([['Refreshed'], 100, '50']);
  await prayers.tap('btnReflash');
  await alert.confirm();
  expect([takeTips(), jade()]).toEqual([['Refreshed'], 50]);
  await prayers.tap('btnOdds');
  expect(layer('lyBlessingTips').parts('entry')).toHaveLength(8);
  gui.closeLayer('lyBlessingTips');
  await skip({ hours: 8 });
  expect(prayers.textOf('reflash num')).toBe('Free refresh');
});

it('trades tallies for treasures, and names what is locked or missing', async () => {
  await begin(0, 70);
  const pavilion = await open('lyXBMain');
  expect(hasDot('lyDFMain_lyXBMain_zhenBaoLou')).toBe(true);
  await pavilion.tapText('Mirror of Kunlun');
  expect(takeTips()).toEqual(['Opens at level 80']);
  await pavilion.tapText('Red-cloud furnace');
  const dialog = layer('lyXBZhenBaoLouDetail');
  expect([dialog.textOf('multi btn'), dialog.textOf('multi num')]).toEqual(['Trade ×2', '70/60']);
  await dialog.tap('multi btn');
  await takeReward();
  expect([amountOf(me(), TALLY), dialog.has('multi')]).toEqual([10, false]);
  await dialog.tap('once btn');
  expect(hasDot('lyDFMain_lyXBMain_zhenBaoLou')).toBe(false);
  await arrange((player) => give(player, [[EResourceId.XIAN_SHI, 100_000]]));
  await layer('lyItemSource').tapText('100K');
  await screen.tapText('OK');
  expect(pavilion.text).toContain('15/30');
});

it.each([
  [
    [1, 1, 1],
    ['33.33%', '33.33%', '33.34%'],
  ],
  [
    [57, 43],
    ['43.01%', '56.99%'],
  ],
  [[9], ['100%']],
  [
    [50, 25, 25],
    ['25%', '25%', '50%'],
  ],
  [
    [1, 3, 0],
    ['0%', '25%', '75%'],
  ],
  [[0, 0], []],
])('shows the chances of the weights %j', (weights, shown) => {
  const pool = weights.map((weight, id) => ({ id, num: 1, weight }));
  expect(chancesOf(pool).map(({ per }) => percentText(per))).toEqual(shown);
});

it.each([[0, 0], [5, 30], [10, 60], [20, 110], [30, 160], [60, 260], [99, 260]])(
  'fills the lucky bar at %d to %d',
  (active, width) => expect(filledWidth(active, [10, 30, 60], 260)).toBe(width),
); // prettier-ignore

it.each([[37, 10, 5, 3], [19, 10, 5, 1], [500, 10, 5, 5]])(
  'with %d tallies at %d each, exchanges at most %d at once: %d',
  (held, cost, max, count) => expect(exchangesAtOnce(held, cost, max)).toBe(count),
); // prettier-ignore
