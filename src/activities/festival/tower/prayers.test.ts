import { expect, it } from 'vitest';
import {
  enter,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  relogin,
  requestsTo,
  skip,
  skipGuides,
  startAtLevel,
  takeTips,
  until,
  wait,
} from '#play';
import { amountOf, give } from '#realm/server/goods';
import { EStatusCode, gui } from '@/game';
import { takeReward } from '@/recharge/testing';
import { FestivalActivityPrayTowerProto } from '../festivalProto';

const HUB = 'lyFestivalActivityMain';
const TOWER = 'lyFestivalActivityPrayTower';
const SLIP = 2801000;
const { BUY_PRAY_TOWER } = FestivalActivityPrayTowerProto;

const begin = (slips: number) =>
  enter('new', {
    during: 'dxjrhd',
    arrange(player) {
      startAtLevel(player, 40);
      skipGuides(player);
      give(player, [[SLIP, slips]]);
    },
  });

it('lets the light climb before it shows the gift, and pays for the number of prayers', async () => {
  await begin(13);
  const hub = await open(HUB);
  await until(() => hub.has(TOWER));
  await hub.tap(TOWER);
  const tower = layer(TOWER);
  expect([hasDot(`${HUB}_${TOWER}_lottery_1`), hasDot(`${HUB}_${TOWER}_lottery_10`)]).toEqual([true, true]);

  await tower.tap('one button');
  await tower.tap('ten button');
  expect([tower.has('light'), isOpen('lyShowReward'), requestsTo(BUY_PRAY_TOWER).length]).toEqual([true, false, 1]);
  await until(() => isOpen('lyShowReward'));
  await takeReward();
  expect([tower.has('light'), tower.textOf('total')]).toEqual([false, '1/80']);

  await tower.tap('btnSkip');
  refuseNext(BUY_PRAY_TOWER, EStatusCode.NOT_OPEN);
  await tower.tap('ten button');
  takeTips();
  await wait(1);
  await tower.tap('ten button');
  await wait(1);
  await takeReward();
  expect([tower.textOf('total'), amountOf(me(), SLIP), hasDot(`${HUB}_${TOWER}_task`)]).toEqual(['11/80', 2, true]);

  // One claim takes everything that is due: three slips for ten prayers.
  await tower.tap('gift', 5);
  await takeReward();
  expect([amountOf(me(), SLIP), hasDot(`${HUB}_${TOWER}_task`)]).toEqual([5, false]);
});

it('leads to slips when there are none, works again after a lost reply, and refuses after the end', async () => {
  await begin(3);
  const tower = await open(TOWER);
  await tower.tap('ten button');
  expect([isOpen('lyItemSource'), requestsTo(BUY_PRAY_TOWER).length]).toEqual([true, 0]);
  gui.closeLayer('lyItemSource');
  await wait(1);
  loseNextReply(BUY_PRAY_TOWER);
  await tower.tap('one button');
  await wait(12);
  takeTips();
  await relogin();
  expect(amountOf(me(), SLIP)).toBe(2);

  const again = await open(TOWER);
  expect(again.textOf('total')).toBe('1/80');
  await skip({ days: 7 });
  await wait(4);
  expect(hasDot(`${HUB}_${TOWER}`)).toBe(false);
  expect([isOpen(TOWER), takeTips()]).toEqual([false, ['The event is over']]);
});
