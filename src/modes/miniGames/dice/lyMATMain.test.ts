import { expect, it } from 'vitest';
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
import { turnOf } from '#realm/activities/activities';
import { amountOf, give, pay } from '#realm/server/goods';
import { ask } from '#realm/server/testing';
import { EStatusCode } from '@/game';
import { floorRow, getOpenGridConsumeItem, lastFloor, resetCost } from './latticeRules';
import { XJRHDProto } from './matProto';

const during = 'mat';
const board = () => layer('lyMATMain');
const state = () => me().view.dice;
const dice = () => amountOf(me(), getOpenGridConsumeItem(1)![0]);

/** Waits until the prize of a single roll floats by. */
const seePrize = () => until(() => takeTips().some((tip) => tip.includes('×')), 30);

/** Waits for the pop-up with the prizes of several rolls, and returns their names and numbers. */
async function takePrizes(): Promise<string[]> {
  await until(() => isOpen('lyShowReward') || isOpen('lyShowReward2'), 30);
  await wait(1.5);
  const { texts } = layer(isOpen('lyShowReward2') ? 'lyShowReward2' : 'lyShowReward');
  await tapOutside();
  await wait(1);
  return texts;
}

it('rolls stone by stone and floor by floor, reached from the main screen', async () => {
  await enter('rich', { during, home: true });
  await closeAll();
  await screen.tap('panel_left lyMATMain');
  await until(() => isOpen('lyMATMain') && board().has('one'));
  const before = dice();
  await board().tapText('Roll');
  await seePrize();
  expect([state().receivedIds.length, before - dice()]).toEqual([state().receivedIds.length, 1]);

  loseNextReply(XJRHDProto.OPENLATTICE);
  await board().tapText('Roll');
  await seePrize();
  expect(before - dice()).toBe(2);
  refuseNext(XJRHDProto.OPENLATTICE, EStatusCode.SERVER_ERROR);
  await board().tapText('Roll');
  await board().tapText('Roll all');
  expect(await takePrizes()).toContain('Prize of the floor');
  expect(state().receivedIds.toSorted()).toEqual([1, 2, 3, 4]);

  // The same for the way up, of which it hears only after the reconnection.
  loseNextReply(XJRHDProto.TONEXT);
  await board().tapText('Go up');
  await wait(5);
  expect([state().layer, state().receivedIds, board().text.includes('Floor 2')]).toEqual([2, [], true]);
  expect(ask(me(), XJRHDProto.TONEXT, {}).rc).toBe(EStatusCode.CONDITION_NOT_MET);
});

it('shows the prizes to a player who leaves while the figure walks', async () => {
  await enter('rich', { during });
  await open('lyMATMain');
  await board().tapText('Roll');
  await board().tap('btnBack');
  expect([isOpen('lyMATMain'), takeTips()]).toEqual([false, [expect.stringContaining('×')]]);
});

it('plays the last floor again for a price, and pays its prize only once', async () => {
  await enter('rich', {
    during,
    arrange(player) {
      const receivedIds = Array.from({ length: floorRow(lastFloor())!.num - 1 }, (_, index) => index + 1);
      const { round } = turnOf(player, 'mat')!;
      player.data.dice = { round, layer: lastFloor(), receivedIds, specialIds: [], resetCount: 0 };
    },
  });
  await open('lyMATMain');
  for (const hasPrize of [true, false]) {
    await board().tapText('Roll all');
    expect((await takePrizes()).includes('Prize of the floor')).toBe(hasPrize);
    const before = dice();
    await board().tapText('Play again');
    await alert.confirm();
    await wait(3);
    expect([state().layer, state().receivedIds, before - dice()]).toEqual([lastFloor(), [], resetCost()[1]]);
  }
});

it('leads to the sources of dice without one, and closes at the end of the turn', async () => {
  await enter('rich', { during, arrange: (player) => void pay(player, [[getOpenGridConsumeItem(1)![0], dice()]]) });
  await open('lyMATMain');
  expect(hasDot('lyMATMain_playGame_openGrid')).toBe(false);
  await board().tapText('Roll');
  expect(requestsTo(XJRHDProto.OPENLATTICE)).toEqual([]);
  await arrange((player) => void give(player, [[getOpenGridConsumeItem(1)![0], 1]]));
  expect(hasDot('lyMATMain_playGame_openGrid')).toBe(true);
  await closeAll();

  await open('lyMATMain', { idx: 2 });
  expect(board().texts).toContain('Today’s luck');
  await skip({ days: 7 });
  await wait(2);
  takeTips();
  expect(isOpen('lyMATMain')).toBe(false);
  expect(ask(me(), XJRHDProto.OPENLATTICE, {}).rc).toBe(EStatusCode.NOT_OPEN);
});

it('calls an ordinary player up, with dice for nothing on each day', async () => {
  await enter('new', {
    during,
    home: true,
    arrange(player) {
      startAtLevel(player, 33);
      skipGuides(player);
    },
  });
  await wait(3);
  // Other pop-ups come first, two on each visit to the home tab.
  for (let popUps = 0; popUps < 5 && !isOpen('lyMATEntrance'); popUps++) {
    await closeAll();
    await screen.tapText('World');
    await screen.tapText('Home');
    await wait(3);
  }
  await layer('lyMATEntrance').tap('btnNotToday');
  await layer('lyMATEntrance').tap('btnGo');
  await board().tapText('Shop');
  await board().tapText('Free');
  await takePrizes();
  expect([dice(), hasDot('lyMATMain_shop'), hasDot('lyMATMain_playGame_openGrid')]).toEqual([2, false, true]);

  // The board stays open over midnight.
  await skip({ days: 1 });
  await wait(2);
  await board().tapText('Free');
  await takePrizes();
  await board().tapText('Board');
  await board().tapText('Roll all');
  await takePrizes();
  expect([dice(), state().receivedIds.length]).toEqual([0, 4]);
});
