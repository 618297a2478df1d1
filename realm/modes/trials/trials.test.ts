import { expect, it, onTestFinished } from 'vitest';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import { ask, newPlayer, openTestRealm } from '../../server/testing';

const { INVALID_PARAM, NOT_OPEN, DATA_CHANGE, CONDITION_NOT_MET } = EStatusCode;
const PREPARE = 'main.fightHandler.prepare';

it.each([
  ['a floor ahead', 50, PREPARE, { type: EFightType.CAMP_TOWER, id: 7002, monsterTeam: 2 }, DATA_CHANGE],
  ['a tower before its level', 1, PREPARE, { type: EFightType.CAMP_TOWER, id: 7001, monsterTeam: 1 }, NOT_OPEN],
  ['a spirit floor as the main tower', 50, PREPARE, { type: EFightType.CAMP_TOWER, id: 3001, monsterTeam: 21 }, INVALID_PARAM],
  ['a dungeon before its level', 10, PREPARE, { type: EFightType.ZY, id: 501, monsterTeam: 11 }, NOT_OPEN],
  ['a buff that is not on offer', 50, PREPARE, { type: EFightType.XIN_MO, id: 1, monsterTeam: 5, ext: '{"buff":8301}' }, DATA_CHANGE],
  ['a sweep of an uncleared level', 50, 'main.fuBenHandler.saoDangResource', { id: 101 }, CONDITION_NOT_MET],
  ['a sweep of an uncleared floor', 50, 'main.fuBenHandler.saoDangCampTower', { id: 7001 }, CONDITION_NOT_MET],
  ['an unearned first reward', 50, 'main.fuBenHandler.getBuZhouShanFirstReward', { ids: [6] as number[] }, CONDITION_NOT_MET],
] as const)('refuses %s', async (_name, level, route, request, code) => {
  const { realm, stop } = await openTestRealm();
  onTestFinished(stop);
  const player = newPlayer(realm);
  player.data.userInfo.lv = level;
  expect(ask(player, route, request).rc).toBe(code);
}); // prettier-ignore
