import { expect, it, onTestFinished } from 'vitest';
import { ActivityProto } from '@/activities/activityProto';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import { bossOf } from '@/modes/bosses/jzfy/jzfyRules';
import { XieShenRuQinProto } from '@/modes/trials/liLianProto';
import { ERankingType } from '@/core/constants/rankings';
import { ask, newPlayer, openTestRealm } from '../../server/testing';
import { standingsOf } from '../../social/rankings';

const { CONDITION_NOT_MET, INVALID_PARAM, NO_TIMES_LEFT, NOT_OPEN, XKRQ_PROTECTED } = EStatusCode;

/** A player on the next Thursday, when all three events run, and a way to move to an hour of that day. */
async function onThursday(lv: number) {
  const { realm, stop } = await openTestRealm();
  onTestFinished(stop);
  const player = newPlayer(realm);
  realm.transact(() => void (player.data.userInfo.lv = lv));
  const day = new Date(realm.now());
  day.setDate(day.getDate() + 11 - day.getDay());
  const at = (hour: number) => {
    realm.moveClock(day.setHours(hour, 0, 0, 0));
    realm.tick();
  };
  return { realm, player, at };
}

it('refuses a plunder that is early, aimed at oneself or at an outsider, or one too many', async () => {
  const { realm, player, at } = await onThursday(30);
  const standIns = realm.standInsOf(player.sid);
  const [weak, strong, shielded] = [standIns[0]!, standIns.at(-1)!, standIns.at(-2)!];
  const plunder = ({ uid }: { uid: string }) =>
    ask(player, FightProto.DATA_RESULT, { type: EFightType.XKRQ, ext: JSON.stringify({ uid }) }).rc;
  at(13);
  expect(plunder(strong)).toBe(NOT_OPEN);
  at(20);
  realm.transact(() => void (realm.record('xkrqRobbed')[player.sid] = { [shielded.uid]: 2 }));
  expect([player, weak, shielded].map(plunder)).toEqual([INVALID_PARAM, INVALID_PARAM, XKRQ_PROTECTED]);
  expect([strong, strong, strong, strong].map(plunder)).toEqual([0, 0, 0, NO_TIMES_LEFT]);
});

it('lets a beast be fought once, in its hours and in a world that the player has reached', async () => {
  const { player, at } = await onThursday(60);
  const fight = (id: number) =>
    ask(player, FightProto.DATA_RESULT, { type: EFightType.JZFY, id, monsterTeam: bossOf(id)?.monsterTeam }).rc;
  at(10);
  expect(fight(1)).toBe(NOT_OPEN);
  at(12);
  expect([9, 2, 1, 1].map(fight)).toEqual([INVALID_PARAM, CONDITION_NOT_MET, 0, NO_TIMES_LEFT]);
});

it('refuses a sweep before a fight, a third bought try and a goal that is not reached', async () => {
  const { player, at } = await onThursday(30);
  at(13);
  expect(ask(player, XieShenRuQinProto.SAO_DANG, {}).rc).toBe(CONDITION_NOT_MET);
  expect(ask(player, XieShenRuQinProto.BUY_NUM, { num: 3 }).rc).toBe(NO_TIMES_LEFT);
  expect(ask(player, ActivityProto.REVEIVE_TASK_REWARD, { type: 1 }).rc).toBe(CONDITION_NOT_MET);
});

it('lists the results of the last day until the next fights begin', async () => {
  const { player, at } = await onThursday(60);
  const boards = [ERankingType.XKRQ, { type: ERankingType.JZFY, part: 1 }];
  const resultsAt = (hour: number) => {
    at(hour);
    ask(player, ActivityProto.GET_WORLDBOSS_INFO);
    return boards.map((board) => standingsOf(player, board)[0]);
  };
  const [before, after] = [resultsAt(10), resultsAt(13)];
  expect([...before, ...after]).not.toContain(undefined);
  before.forEach((leader, index) => expect(leader).not.toEqual(after[index]));
});
