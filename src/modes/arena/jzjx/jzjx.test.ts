import { expect, it } from 'vitest';
import {
  arrange,
  enter,
  finishBattle,
  isOpen,
  join,
  layer,
  loseNextReply,
  me,
  open,
  requestsTo,
  skip,
  takeTips,
} from '#play';
import { useTries } from '#realm/server/limits';
import { placeOf, setScore } from '#realm/social/rankings';
import { ERankingType } from '@/core/constants/rankings';
import { ELogId } from '@/core/constants/logIds';
import { challengesLeft } from './jzjxRules';
import { JzjxProto } from './jzjxProto';

const step = () => placeOf(me(), ERankingType.JZJX).score;

it.each([
  [{ free: 2, use: 2 }, 3],
  [{ free: 5, use: 6, buy: 2 }, 1],
  [{ free: 5, use: 7, buy: 2 }, 0],
])('%o leaves %i challenges', (record, left) => {
  expect(challengesLeft(record)).toBe(left);
});

it('changes places after a victory, sells a challenge for the chosen opponent, and sweeps the rest', async () => {
  await enter('rich');
  const stair = await open('lyJZJXMain');
  const last = step();
  await stair.part('step', 0).tap('btnDuel');
  await (await finishBattle()).tap('btnClose');
  expect(step()).toBeLessThan(last);
  expect(stair.textOf('myRank')).toBe(`Your step: ${step()}`);
  expect(stair.textOf('tries')).toBe('Challenges left: 4');

  await stair.tap('btnSweep');
  expect(layer('lyShowReward').text).toContain('Cloud token');
  await layer('lyShowReward').tap('ribbon');
  expect(stair.textOf('tries')).toBe('Challenges left: 0');

  await stair.part('step', 0).tap('btnDuel');
  await layer('lyJZJXBuy').tap('btnOk');
  expect(requestsTo(JzjxProto.BUYCHALLENGETIME)).toEqual([{ num: 1 }]);
  await (await finishBattle()).tap('btnClose');
  // The caption below an icon belongs to its button.
  await stair.tap('btnRecord txt');
  expect(layer('lyXDZDMyDetail').parts('battle')).toHaveLength(2);
});

it('costs nothing to challenge somebody who has fallen below the player since', async () => {
  await enter('rich');
  const bo = await join('Bo');
  const stair = await open('lyJZJXMain');
  await arrange((player) => {
    setScore(player, ERankingType.JZJX, 2);
    setScore(bo.player, ERankingType.JZJX, 1);
  });
  const lists = requestsTo(JzjxProto.GETPKLIST).length;
  await stair.doubleClick('btnOthers');
  // A double click offers nobody unseen.
  expect(requestsTo(JzjxProto.GETPKLIST)).toHaveLength(lists + 1);
  expect(stair.textOf('myRank')).toBe(`Your step: ${placeOf(me(), ERankingType.JZJX).rank}`);
  await arrange(() => setScore(bo.player, ERankingType.JZJX, 20));
  await stair.part('step', 'Bo').tap('btnDuel');
  expect([isOpen('lyFight'), takeTips()]).toEqual([false, ['Things have changed. Please try again']]);
  expect([stair.text.includes('Bo'), stair.textOf('tries')]).toEqual([false, 'Challenges left: 5']);
});

it('shows a challenge that was bought although the reply was lost', async () => {
  await enter('rich');
  const stair = await open('lyJZJXMain');
  loseNextReply(JzjxProto.BUYCHALLENGETIME);
  await stair.tap('btnAdd');
  await layer('lyJZJXBuy').tap('btnOk');
  await skip({ seconds: 1 });
  expect(stair.textOf('tries')).toBe('Challenges left: 6');
  takeTips();
});

it('is closed on Sunday night, when it pays by step', async () => {
  await enter('rich');
  const stair = await open('lyJZJXMain');
  expect(stair.has('btnDuel')).toBe(true);
  await arrange((player) => useTries(player, { key: 'jzjx', per: 'day', free: 5 }, 5));
  await skip({ days: 4, hours: 13 });
  takeTips();
  expect(stair.has('btnDuel')).toBe(false);
  await stair.tap('btnSweep');
  expect(takeTips()).toEqual(['Opens every Monday at 8:00']);
  const mails = me().view.mails.map(({ mailId }) => mailId);
  expect(mails.filter((id) => id === ELogId.MAIL_JZJX)).toHaveLength(1);
  expect(mails.filter((id) => id === ELogId.MAIL_JZJX_DAY).length).toBeGreaterThan(3);
});
