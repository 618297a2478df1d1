import { afterEach, expect, it } from 'vitest';
import { ERankingType } from '@/core/constants/rankings';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { XdzdProto } from '@/modes/arena/xdzd/xdzdProto';
import { EXdzdTaskType } from '@/modes/arena/xdzd/xdzdRules';
import { ask, newPlayer, openTestRealm, type TestRealm } from '../../../server/testing';
import { paramsOf } from './bets';

const { GET_INFO, BET_UID, GETFINALFIGHTS } = XdzdProto;
const at = (hour: number, minute = 0, day = 3) => new Date(2027, 2, day, hour, minute).getTime();
let test: TestRealm;
afterEach(() => test.stop());

async function beginContest() {
  test = await openTestRealm();
  test.realm.moveClock(at(10));
  return newPlayer(test.realm, 'Bo', true);
}

it('decides a whole contest at the first look, in battles that can be watched', async () => {
  const player = await beginContest();
  test.realm.moveClock(at(20, 45));
  expect(test.realm.view('tournaments')).toEqual({});

  const { match } = ask(player, GET_INFO).data!;
  const { fightRecord } = ask(player, 'main.fightHandler.getFightRecordById', { id: match!.id }).data!;
  const winner = fightRecord!.isWin ? match!.matchA : match!.matchB;
  expect(match!.winUid).toBe(winner!.userInfo!.uid);
  for (let time = 0; time < 3; time++) ask(player, FightProto.GET_FRECORD_PARAM, { id: match!.id });
  expect(player.view.tournament.progress).toEqual({ [EXdzdTaskType.WATCH_VIDEO]: 1 });

  const groups = ask(player, GETFINALFIGHTS, { finalNum: 32 }).data!.fights!;
  expect(groups.map(({ matches }) => matches!.length)).toEqual([7, 7, 7, 7]);
  const [last] = ask(player, GETFINALFIGHTS, { finalNum: 4 }).data!.fights!;
  expect(last!.matches!.every(({ id, winUid }) => id && winUid)).toBe(true);
  const champion = last!.matches![2]!.winUid;

  test.realm.moveClock(at(21));
  ask(player, XdzdProto.GETHISTORYINFO);
  const [ranking] = ask(player, 'main.rankingHandler.getRanking', { types: [ERankingType.XDZD], start: 0, stop: 9 })
    .data!.data!;
  expect(ranking!.ranking![0]!.userInfo!.uid).toBe(champion);
});

it('keeps the winner to itself while bets are open, takes one bet, and pays the coins that are left by mail', async () => {
  const player = await beginContest();
  ask(player, GET_INFO);
  expect(ask(player, BET_UID, { betUid: player.uid, amount: 10 }).rc).toBe(EStatusCode.NOT_OPEN);
  test.realm.moveClock(at(10, 5));
  const { match, amount } = ask(player, GET_INFO).data!;
  expect([match!.id, match!.winUid, amount]).toEqual([undefined, undefined, 500]);
  const betUid = match!.matchA!.userInfo!.uid!;
  for (const wrong of [0, -5, 1.5, 501])
    expect(ask(player, BET_UID, { betUid, amount: wrong }).rc).not.toBe(EStatusCode.SUCCESS);
  expect(ask(player, BET_UID, { betUid: 'nobody', amount: 10 }).rc).toBe(EStatusCode.DATA_CHANGE);
  expect(ask(player, BET_UID, { betUid, amount: 100 }).data!.amount).toBe(400);
  expect(ask(player, BET_UID, { betUid, amount: 100 }).rc).toBe(EStatusCode.DATA_CHANGE);

  test.realm.moveClock(at(21, 1));
  const letter = player.view.mails.find(({ mailId }) => mailId === ELogId.MAIL_XDZD_COINS);
  // With the coins for the tasks "Bet on a match" and, with luck, "Win a bet".
  const won = 100 * paramsOf().xdzdGuessingNumber + 100;
  expect([400 + 50, 400 + 50 + won]).toContain(Number(letter?.param[0]));
  expect(player.view.tournament).toMatchObject({ coins: 0, bet: null });
});
