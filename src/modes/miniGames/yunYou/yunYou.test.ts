/*
 * Plays the roaming board through its screen against the test realm, and compares the realm's
 * record with what the player sees. Each test starts from its own record, which visit puts into a
 * new player before opening the board. The cases cover a plain step, the change to the next board,
 * recovery after failed steps, midnight, and both kinds of card flip.
 */
import { expect, it } from 'vitest';
import {
  arrange,
  closeAll,
  enter,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  refuseNext,
  requestsTo,
  screen,
  skip,
  skipGuides,
  startAtLevel,
  takeTips,
  until,
  wait,
} from '#play';
import { COIN, SHOES } from '#content/modes/miniGames/yunYou/define';
import { amountOf, give } from '#realm/server/goods';
import { EStatusCode, gui } from '@/game';
import { EMiniGameType } from '../board/boardRows';
import { YunYouDot } from './yunYouMgr';
import { YunYouProto } from './yunYouProto';
import { boardRowsOf } from './yunYouRules';
import type { YunYouRecord } from './yunYouTypes';

/**
 * Read anew on each call, since the record changes while a test runs.
 */
const walk = () => me().view.yunYou;
const board = () => layer('lyYYMain');
const figure = () => board().part('pfPlayerModel').node.y;

/** An ordinary player on the way through the trials, with two pairs of shoes. */
async function visit(record: YunYouRecord = {}): Promise<void> {
  await enter('new', {
    home: true,
    arrange(player) {
      startAtLevel(player, 42);
      skipGuides(player);
      give(player, [[SHOES, 2]]);
      Object.assign(player.data.yunYou, record);
    },
  });
  await closeAll();
  await screen.tap('panel_bottom lyLLMain');
  await until(() => screen.has('lyYYMain'), 20);
  await screen.tap('lyYYMain');
  await wait(1);
}

it('fills the steps, walks to the stone that a step leads to, and pays what lies there once', async () => {
  // The record has no cur, which counts as place 0, so the bar reads 1/40. The dot is lit because
  // a step is missing and there are shoes to pay with.
  await visit({ steps: [] });
  expect([hasDot(YunYouDot.USE), board().textOf('bar')]).toEqual([true, '1/40']);
  await board().tap('appraise button');
  const [step = 0] = walk().steps!;
  // The walk starts from place 0, so the number of the step is also the index of the stone it
  // leads to.
  const [[item, num]] = boardRowsOf(walk().mapId)[step]!.reward! as [[number, number]];
  const before = amountOf(me(), item);
  const start = figure();
  await board().tap('btnStep1');
  // Tapped while the figure is still walking, this second step must be refused and must not reach
  // the realm; hence the single request expected at the end.
  await board().tap('btnStep2');
  expect(takeTips()).toContain('Wait until you have arrived');
  await wait(step);
  // The steps are drawn by the realm, so the stone may hold a card flip. That opens a game at
  // once, while other stones pay their goods straight away.
  const isFlip = boardRowsOf(walk().mapId)[step]!.event === EMiniGameType.FAN_PAI;
  if (isFlip) expect(isOpen('lyFanPai')).toBe(true);
  else expect([takeTips().at(-1), amountOf(me(), item) - before]).toEqual([expect.stringContaining('×'), num]);
  expect([walk().cur, figure() !== start, requestsTo(YunYouProto.SHI_YONG_BU_SHU).length]).toEqual([step, true, 1]);
});

it('opens the chest of a board once, and goes on with the next board', async () => {
  // From 37 a step of 4 leads to 41, one past the 40 stones, so the figure stands at place 1 of
  // board 2 and the bar reads 2/40.
  await visit({ cur: 37, steps: [4, 3, 1, 2], mapId: 1, refreshTs: Infinity });
  await board().tap('btnStep1');
  await wait(1);
  expect([walk().cur, walk().mapId, board().textOf('bar')]).toEqual([1, 2, '2/40']);
  expect(takeTips().at(-1)).toContain('×');
  const coins = amountOf(me(), COIN);
  await board().tap('btnChest');
  expect([amountOf(me(), COIN) - coins, isOpen('lyShowReward')]).toEqual([200, true]);
  gui.closeLayer('lyShowReward');
  // The reward is gone from the record after the first claim, so the same button now opens the
  // preview.
  await board().tap('btnChest');
  expect(isOpen('lyYYJiangLi')).toBe(true);
});

it('finds the figure again after a refusal, a lost reply and a step on another device', async () => {
  await visit({ cur: 1, steps: [1, 1, 1, 1], mapId: 1 });
  // The realm turns the step down, so the place stays 1 and the bar 2/40.
  refuseNext(YunYouProto.SHI_YONG_BU_SHU, EStatusCode.SERVER_ERROR);
  await board().tap('btnStep1');
  expect(board().textOf('bar')).toBe('2/40');
  await wait(1);
  // Here the realm does take the step and only its answer is lost, yet the screen has to arrive at
  // place 2.
  loseNextReply(YunYouProto.SHI_YONG_BU_SHU);
  await board().tap('btnStep1');
  expect([walk().cur, board().textOf('bar')]).toEqual([2, '3/40']);
  await wait(1);
  // The realm now has the player at 10 while the screen last showed 2. The next step must not
  // count: the figure is put at 10, neither at 3 nor at 11.
  await arrange((player) => (player.data.yunYou.cur = 10));
  await board().tap('btnStep2');
  await wait(1);
  expect([walk().cur, board().textOf('bar'), takeTips().at(-1)]).toEqual([10, '11/40', 'Here you are again']);
});

it('lays out new goods at midnight while the board is open, and leaves the figure where it is', async () => {
  await visit({ cur: 5, steps: [2, 0, 0, 0], normalGame: { fightNum: 2 } });
  const { mapId } = walk();
  // Both numbers being 2 means that all challenges are left, so the two fights put into the record
  // no longer count.
  expect(board().textOf('btnFanPai')).toBe('Cards 2/2');
  await skip({ days: 1 });
  await wait(2);
  // Only the board is exchanged at midnight; place 5 remains, shown as 6/40.
  expect([walk().mapId !== mapId, walk().cur, board().textOf('bar')]).toEqual([true, 5, '6/40']);
});

it('plays the card flip of a stone before the next step, and the challenge as often as allowed', async () => {
  await visit({ cur: 6, steps: [1, 1, 0, 0], mapId: 1, refreshTs: Infinity, normalGame: { fightNum: 1 } });
  await board().tap('btnStep1');
  await wait(2);
  await layer('lyFanPai').tap('btnClose');
  // The second step has to bring back the closed game instead of walking on, which the place 7
  // after the game confirms.
  await board().tap('btnStep2');
  const play = async (coinsABox: number) => {
    const table = layer('lyFanPai');
    await table.tap('btnStart');
    await wait(3);
    // A ghost ends the game, and pays, at once.
    const coins = amountOf(me(), COIN);
    await table.tap('cardP', 4);
    await wait(3);
    // The label has one character in front of its number, which is cut off before the conversion.
    const boxes = Number(table.textOf('boxNumRT').slice(1));
    await table.tap(table.has('btnResult') ? 'btnResult' : 'btnFailLingQu');
    // The pay grows with the boxes found: 3 boxes at 13 coins make 39.
    expect(amountOf(me(), COIN) - coins).toBe(coinsABox * boxes);
    gui.closeLayer('lyShowReward');
  };
  await play(13);
  expect(walk().cur).toBe(7);

  await board().tap('btnFanPai');
  expect(isOpen('lyFanPai')).toBe(true);
  await layer('lyFanPai').tap('btnClose');
  await board().tap('btnFanPai');
  // Closing the table does not use up another challenge: the second tap resumes the same game, so
  // only one start was sent.
  expect([isOpen('lyFanPai'), requestsTo(YunYouProto.STARTYUNYOUNORMALGAME).length]).toEqual([true, 1]);
  await play(5);
});
