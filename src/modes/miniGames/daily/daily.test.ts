import { expect, it } from 'vitest';
import {
  alert,
  closeAll,
  cutConnection,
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
  startAtLevel,
  skipGuides,
  takeTips,
  until,
  wait,
} from '#play';
import { TALLY } from '#content/modes/miniGames/tally';
import { amountOf } from '#realm/server/goods';
import { EStatusCode, EXlsName, gui, gxls } from '@/game';
import { MiniGameProto } from './miniGameProto';

const DOT = 'lyXLMain_lyMiniGameMain';
const hub = () => layer('lyMiniGameMain');
const games = () => me().view.sskj;
const tallies = () => amountOf(me(), TALLY);

/** An ordinary player on the way through the training tab. */
async function visit(at = '2027-03-03T10:00'): Promise<void> {
  await enter('new', {
    home: true,
    at,
    arrange(player) {
      startAtLevel(player, 52);
      skipGuides(player);
    },
  });
  await closeAll();
  await screen.tap('panel_bottom lyXLMain');
  await until(() => screen.has('lyMiniGameMain'), 20);
  await screen.tap('lyMiniGameMain');
}

const questionOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.WORLD_QUESTION, id)!;
const openQuestion = () => questionOf(games().question.questions![games().question.cur! - 1]!);

async function answer(isRight = true): Promise<void> {
  const row = openQuestion();
  const place = isRight ? row.result! : (row.result! % 3) + 1;
  await layer('lyMiniGameQuestion').tapText(row[`button${place}`]!);
  await wait(1);
}

it('plays the quiz to its end across a refusal, a lost reply and a closed screen, and pays the right answers', async () => {
  await visit();
  expect([hasDot(DOT), hub().textOf('desc', 1)]).toEqual([true, 'Left today: 1']);
  await hub().tapText('Baize asks');
  await answer();
  refuseNext(MiniGameProto.SELECT_QUESTION_OPT, EStatusCode.SERVER_ERROR);
  await answer();
  expect(layer('lyMiniGameQuestion').textOf('questionsNum')).toBe('(2/5)');
  takeTips();
  await answer(false);
  expect(takeTips()).toContain('That is not it');
  await layer('lyMiniGameQuestion').tap('btnClose');
  expect(hub().textOf('desc', 1)).toBe('Go on playing');

  await hub().tapText('Baize asks');
  loseNextReply(MiniGameProto.SELECT_QUESTION_OPT);
  await answer();
  await cutConnection(async () => {});
  expect(layer('lyMiniGameQuestion').textOf('questionsNum')).toBe('(4/5)');
  await answer();
  // The prizes are named although the reply with them is lost.
  loseNextReply(MiniGameProto.SELECT_QUESTION_OPT);
  await answer();
  await cutConnection(async () => {});
  expect([isOpen('lyMiniGameQuestion'), isOpen('lyShowReward'), tallies()]).toEqual([false, true, 4]);

  gui.closeLayer('lyShowReward');
  await hub().tapText('Baize asks');
  expect(takeTips()).toContain('No plays left today. Come back tomorrow');
  expect(requestsTo(MiniGameProto.START_QUESTION)).toHaveLength(1);
});

it('lets a cast go on over midnight, and counts it for the day on which it began', async () => {
  await visit('2027-03-03T23:59');
  await wait(40);
  await hub().tapText('Moonlit pond');
  await layer('lyMiniGameFish').tap('btnOk');
  const log = games().fish.riZhiIds!;
  await until(() => alert.text, 60);
  await alert.confirm();
  expect([isOpen('lyMiniGameFish'), hub().textOf('desc', 0)]).toEqual([false, 'Go on playing']);

  // Nobody lifted the rod in time, so the same cast is repeated for free.
  await skip({ minutes: 2 });
  await hub().tapText('Moonlit pond');
  await layer('lyMiniGameFish').tap('btnOk');
  expect([games().fish.riZhiIds, games().fish.count]).toEqual([log, 0]);
  const bite = log.map((id) => gxls.getter.getByIdAndName(EXlsName.TXT_WORLD_FISH, id)!).find((line) => line.catch)!;
  await until(() => layer('lyMiniGameFish').text.includes(bite.desc), 30);
  await layer('lyMiniGameFish').tap('btnOk');
  expect([isOpen('lyShowReward'), tallies()]).toEqual([true, bite.catch]);
  gui.closeLayer('lyShowReward');
  await layer('lyMiniGameFish').tap('btnOk');
  expect(hub().textOf('desc', 0)).toBe('Left today: 2');
});

it('lifts the rod by itself when the time is up, and names the catch', async () => {
  await visit();
  await hub().tapText('Moonlit pond');
  // A double click casts, and doesn't lift.
  await layer('lyMiniGameFish').doubleClick('btnOk');
  const last = gxls.getter.getByIdAndName(EXlsName.TXT_WORLD_FISH, games().fish.riZhiIds!.at(-1))!;
  await wait(32);
  expect(layer('lyMiniGameFish').text).toContain(last.result.split('%s')[0]);
  expect([isOpen('lyShowReward'), tallies(), games().fish.count]).toEqual([!!last.catch, last.catch ?? 0, 1]);
});

it('flips again after a refusal, and pays the boxes of the card flip once', async () => {
  await visit();
  refuseNext(MiniGameProto.START_FANPAI, EStatusCode.SERVER_ERROR);
  await hub().tapText('Nine cards');
  expect(isOpen('lyFanPai')).toBe(false);
  await hub().tapText('Nine cards');
  const table = layer('lyFanPai');
  await table.tap('btnStart');
  await wait(3);
  refuseNext(MiniGameProto.DO_FANPAI_EVENT, EStatusCode.SERVER_ERROR);
  await table.tap('cardP', 0);
  await table.tap('cardP', 8);
  await wait(2);
  const boxes = Number(table.textOf('boxNumRT').slice(1));
  await table.tap(table.has('btnResult') ? 'btnResult' : 'btnFailLingQu');
  expect([isOpen('lyFanPai'), isOpen('lyShowReward'), tallies()]).toEqual([false, true, boxes]);
  gui.closeLayer('lyShowReward');
  expect(hub().textOf('desc', 2)).toBe('Left today: 0');
});
