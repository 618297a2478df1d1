import { expect, it } from 'vitest';
import {
  enter,
  hasDot,
  isOpen,
  layer,
  me,
  open,
  refuseNext,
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
import { FestivalAvtivityQXCHProto } from '../festivalProto';

const HUB = 'lyFestivalActivityMain';
const MAIN = 'lyFestivalActivityQXCHMain';
const [STRING, ROCKET, COIN] = [2801200, 2801201, 2801205];
const { BUY_QXCH } = FestivalAvtivityQXCHProto;

it('drives off the spirit for coins, which count for the ranking and pay at the stall', async () => {
  await enter('new', {
    during: 'dxjrhd',
    arrange(player) {
      startAtLevel(player, 40);
      skipGuides(player);
      give(player, [[STRING, 1], [ROCKET, 8]]);
    },
  }); // prettier-ignore
  const hub = await open(HUB);
  await until(() => hub.has(MAIN));
  await hub.tap(MAIN);
  const street = layer(MAIN);
  expect([street.textOf('held'), hasDot(`${HUB}_${MAIN}_main`)]).toEqual(['You have 1', true]);

  await street.tap('btnEight');
  expect([isOpen('lyItemSource'), requestsTo(BUY_QXCH).length]).toEqual([true, 0]);
  gui.closeLayer('lyItemSource');
  await wait(1);
  refuseNext(BUY_QXCH, EStatusCode.NOT_OPEN);
  await street.tap('btnOne');
  await wait(3);
  takeTips();
  await street.tap('btnOne');
  await takeReward();
  await street.part('cracker').drag({ x: -120 });
  expect(street.textOf('held')).toBe('You have 8');
  await street.tap('btnEight');
  await takeReward();
  expect([amountOf(me(), COIN), hasDot(`${HUB}_${MAIN}_main`)]).toEqual([210, false]);

  await street.tap('btnRank');
  await wait(1);
  expect(layer('lyFestivalActivityQXCHRank').text).toContain('210');
  gui.closeLayer('lyFestivalActivityQXCHRank');
  await street.tap('btnShop');
  const stall = layer('lyFestivalActivityQXCHShangHui');
  await stall.tap('btnFree');
  await takeReward();
  await stall.tap('btnFree');
  expect([takeTips(), hasDot(`${HUB}_${MAIN}_shangHui`)]).toEqual([['You have claimed today’s gift'], false]);

  gui.closeLayer('lyFestivalActivityQXCHShangHui');
  await skip({ days: 7 });
  await wait(4);
  expect([isOpen(MAIN), takeTips(), hasDot(HUB)]).toEqual([false, ['The event is over'], false]);
});
