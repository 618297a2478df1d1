import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  counted,
  cutConnection,
  enter,
  finishBattle,
  join,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  requestsTo,
  skip,
  startAtLevel,
  takeTips,
  wait,
} from '#play';
import { give } from '#realm/server/goods';
import { seasonFights } from '#realm/modes/arena/duels';
import { addCount, useTries } from '#realm/server/limits';
import { ask } from '#realm/server/testing';
import { placeOf, setScore, standingsOf } from '#realm/social/rankings';
import { EResourceId, EStatusCode } from '@/game';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EPointKey } from '@/shell/points/pointKeys';
import { LLArenaProto } from './arenaProto';
import { lLArenaMgr } from './lLArenaMgr';

const LEVEL = 45;
const place = () => placeOf(me(), ERankingType.LL);

async function enterArena(rich = false) {
  await enter(rich ? 'rich' : 'new', rich ? {} : { arrange: (player) => startAtLevel(player, LEVEL) });
  const hub = await open('lyLLArenaMain');
  await hub.tapText('Duels');
  return layer('lyLLArenaNormalMain');
}

it('leads from the hub to a duel, its result, the record and the chest', async () => {
  const arena = await enterArena();
  expect(arena.parts('rival')).toHaveLength(4);
  let wins = 0;
  for (const _ of [1, 2, 3]) {
    const { score } = place();
    await arena.part('rival', 3).tap('btnDuel');
    if (alert.text) await alert.confirm();
    const result = await finishBattle();
    expect(result.text).toMatch(/Your rank among the duellists/);
    await result.tap('btnClose');
    expect(place().score).not.toBe(score);
    wins += Number(place().score > score);
  }
  expect(arena.textOf('tries')).toBe('Free duels: 2');
  expect([counted(EPointKey.LUN_JIAN_NUM), counted(EPointKey.LUN_JIAN_WIN_NUM)]).toEqual([3, wins]);

  await arena.tap('pfBaoXiangItem');
  expect(layer('lyShowReward').text).toContain('Renown');
  await layer('lyShowReward').tap('ribbon');
  await arena.tapText('Record');
  expect(arena.parts('duel')).toHaveLength(3);
});

it('asks before a duel with a stronger opponent, and sells letters once the free duels are used up', async () => {
  const arena = await enterArena();
  const rival = arena.part('rival', 0);
  await rival.tap('btnDuel');
  expect(alert.text).toMatch(/stronger than you/);
  await alert.cancel();
  expect(requestsTo(FightProto.DATA_RESULT)).toEqual([]);

  refuseNext(FightProto.DATA_RESULT, EStatusCode.DATA_CHANGE);
  await rival.tap('btnDuel');
  await alert.confirm();
  expect(takeTips()).toHaveLength(1);
  expect(arena.textOf('tries')).toBe('Free duels: 5');

  await arrange((player) => {
    for (let num = 0; num < 5; num++) useTries(player, { key: 'arena.free', per: 'day', free: 5 });
    give(player, [[EResourceId.XIAN_YU, 100]]);
    player.notify({ arena: { liLian: { free: 5 } } });
  });
  expect(arena.textOf('tries')).toBe('Letters for sale: 5');
  await rival.tap('btnDuel');
  expect(takeTips()).toEqual(['Not enough: Duelling letter']);
  await layer('lyShangHuiSelect').tap('btnGo');
  expect([arena.textOf('tries'), arena.textOf('letterNum')]).toEqual(['Letters for sale: 4', '1']);

  loseNextReply(LLArenaProto.GETLLPKLIST);
  await arena.tap('btnOthers');
  await arena.tap('btnOthers');
  expect(arena.parts('rival')).toHaveLength(4);
  takeTips();
});

it.each([
  ['lyLLArenaNormalMain', 'score', EFightType.LI_LIAN],
  ['lyJZJXMain', 'myRank', EFightType.JZJX],
] as const)('%s shows at once what a duel that another player began has changed', async (name, part, type) => {
  await enter('rich');
  const bo = await join('Bo');
  const screen = await open(name);
  const before = screen.textOf(part);
  await arrange((player) => {
    setScore(player, ERankingType.JZJX, 1);
    bo.player.data.duels.rivals = [player.uid];
    bo.player.data.ladderRivals = { [player.uid]: 1 };
  });
  await bo.send(FightProto.DATA_RESULT, { type, ext: JSON.stringify({ uid: me().uid }) });
  expect(screen.textOf(part)).not.toBe(before);
});

it('goes on without the player, and pays ranks by mail', async () => {
  await enterArena(true);
  await layer('lyCrossServerTip').tap('band');
  const scores = () => standingsOf(me(), ERankingType.LL).map(({ id, score }) => `${id}:${score}`);
  const before = scores();
  await skip({ days: 2 });
  const arena = await open('lyLLArenaNormalMain', { idx: 2 });
  expect(arena.parts('duel').length).toBeGreaterThan(3);
  const moved = scores().filter((row) => !before.includes(row));
  expect(moved.length).toBeGreaterThan(before.length / 2);
  const mails = () => me().view.mails.map(({ mailId }) => mailId);
  expect(mails().filter((id) => id === ELogId.MAIL_LL_DAILY_REWARD)).toHaveLength(2);

  // The season ends on Sunday, and the next one begins with fresh scores.
  await skip({ days: 3 });
  expect(mails()).toEqual(expect.arrayContaining([ELogId.MAIL_LL_SEASON_REWARD, ELogId.MAIL_LL_KUA_FU_SEASON_REWARD]));
  expect(place().score).toBe(1000);
  expect(lLArenaMgr.arenaLiLian).toMatchObject({ totalFightNum: 0, receivedIds: [] });
});

it('mails the chests that are left when a season ends, and they stay shut', async () => {
  await enter('new', { at: '2027-03-07T22:30', arrange: (player) => startAtLevel(player, LEVEL) });
  await open('lyLLArenaNormalMain');
  await arrange((player) => addCount(player, seasonFights(player), 0, 3));
  await skip({ hours: 1 });
  expect(me().view.mails.filter(({ mailId }) => mailId === ELogId.MAIL_PRIZES)).toHaveLength(1);
  expect(ask(me(), LLArenaProto.OPENLLBOX).rc).toBe(EStatusCode.CONDITION_NOT_MET);
});

it('waits between two seasons, and shows opponents as soon as the next one begins', async () => {
  await enter('new', { at: '2027-03-07T23:30', arrange: (player) => startAtLevel(player, LEVEL) });
  const arena = await open('lyLLArenaNormalMain');
  expect(arena.text).toContain('The next season starts soon');
  await skip({ hours: 1 });
  expect(arena.parts('rival')).toHaveLength(4);
});

it('shows the new season after a connection that was lost over the change', async () => {
  await enter('rich', { at: '2027-03-07T20:00' });
  const arena = await open('lyLLArenaNormalMain');
  await cutConnection(() => skip({ hours: 14 }));
  await wait(1);
  expect(arena.textOf('score')).toBe('Points: 1K');
});
