import { afterEach, beforeEach, expect, it } from 'vitest';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { findXlsItemByParams, getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { DAY_MS } from '@/core/time/days';
import { EGlobalTaskFinishMode, ETaskType } from '@/social/tasks/taskTypes';
import { WanJieProto } from '@/world/worldProto';
import { areaRow, buttonRow, buttonsOf, enemyOf, eventRow, npcRow } from '@/world/worldRules';
import type { WorldEventRecord } from '@/world/worldTypes';
import { fight } from '../battle/fight.system';
import { give } from '../server/goods';
import type { Player } from '../server/player';
import { Refusal } from '../server/system';
import { ask, newPlayer, openTestRealm } from '../server/testing';
import { taskKinds } from '../social/tasks/tasks.system';
import { advanceWorldTask, currentMainTask } from '../social/tasks/worldTasks.system';
import { reachOf } from './areas';
import { eventsOnMap } from './events.system';

const { POINT, EVENT, FIGHT, MAINLINE, PROGRESS } = EGlobalTaskFinishMode;
const { CONDITION_NOT_MET, NOT_OPEN, RES_NOT_EXIST, ALREADY_RECEIVED } = EStatusCode;

let host: Awaited<ReturnType<typeof openTestRealm>>;
let player: Player;

beforeEach(async () => {
  host = await openTestRealm();
  player = newPlayer(host.realm);
  ask(player, WanJieProto.WORLD_DATA, {});
});
afterEach(() => host.stop());

const press = ({ id, _id }: Partial<WorldEventRecord>) =>
  ask(player, WanJieProto.DOEVENT, { eventId: id, buttonId: buttonsOf(id)[0], _id }).rc;
const isBattle = ({ id }: WorldEventRecord) => buttonsOf(id).some((button) => enemyOf(buttonRow(button)!));

it('leads through all three worlds, and each can be explored completely', () => {
  const reached = new Set<string>();
  for (let task = currentMainTask(player); task; task = currentMainTask(player)) {
    const { id, type, mode, para, npcId } = task;
    if (mode === EVENT) {
      ask(player, 'world.taskHandler.triggerGlobalTaskEvents', { id });
      for (const event of eventsOnMap(player)) if (event.data?.taskId === id) press(event);
    }
    if (mode === MAINLINE) press({ id: npcRow(npcId)!.para });
    host.realm.transact(() => {
      if (mode === POINT) player.data.userInfo.lv = para as number;
      if (mode === FIGHT) advanceWorldTask(player, id);
      if (mode === PROGRESS) advanceWorldTask(player, id, para as number);
    });
    expect([id, ask(player, 'world.taskHandler.receiveGlobalTaskReward', { id, type }).rc]).toEqual([id, 0]);
    reached.add(String(reachOf(player).area));
  }
  expect([reached.size, reachOf(player)]).toEqual([12, { worldIdMax: 3, area: [15, 15, 15] }]);

  host.realm.transact(() => give(player, [[201, 1e6]]));
  for (const event of eventsOnMap(player)) if (buttonsOf(event.id).length && !isBattle(event)) press(event);
  for (const { id } of getConfigByFilter(EXlsName.WORLD_BUILDING, () => true))
    ask(player, WanJieProto.GET_UNLOCK_REWARD, { buildingId: id });
  expect([1, 2, 3].map((worldId) => taskKinds[ETaskType.EXPLORE]!.value!(player, worldId))).toEqual([100, 100, 100]);

  const claims = [1, 2].map(() => ask(player, WanJieProto.GET_EVENT_COLLECTION_REWARD, {}).rc);
  expect(claims).toEqual([0, ALREADY_RECEIVED]);
});

it.each([1103, 1105])('lets the first three cards win the battle of task %i', (id) => {
  const monsterTeam = gxls.getter.getByIdAndName(EXlsName.GLOBAL_TASK, id)!.para as number;
  const kind = { ...host.realm.lists.battles[EFightType.TASK], meet: () => ({ enemy: monsterTeam }) };
  const battles = Array.from({ length: 20 }, () =>
    host.realm.transact(() => fight(player, kind, { type: EFightType.TASK, id, monsterTeam })),
  );
  expect(battles.filter((fought) => fought instanceof Refusal || !fought.battle.result.win)).toEqual([]);
});

it('refuses what the player has not reached, has done already or must fight for', () => {
  const chest = eventsOnMap(player).find((event) => !isBattle(event))!;
  const farHall = findXlsItemByParams(EXlsName.GLOBAL_TASK, { chapter: 2, mode: MAINLINE })!.npcId!;
  expect([press(chest), press(chest)]).toEqual([0, RES_NOT_EXIST]);
  expect(press(eventsOnMap(player).find(isBattle)!)).toBe(CONDITION_NOT_MET);
  expect([press({ id: farHall }), press({ id: areaRow(2)!.zhenFa })]).toEqual([RES_NOT_EXIST, RES_NOT_EXIST]);
  expect(ask(player, WanJieProto.GET_UNLOCK_REWARD, { buildingId: farHall }).rc).toBe(CONDITION_NOT_MET);
  expect(ask(player, WanJieProto.SET_CUR_POS, { x: 0, y: 0, worldId: 2 }).rc).toBe(NOT_OPEN);
});

it('brings daily events back, once each, and no others', () => {
  const daily = eventsOnMap(player).filter(({ id }) => eventRow(id)!.daily);
  for (const event of eventsOnMap(player)) if (!isBattle(event)) press(event);
  host.realm.moveClock(host.realm.now() + DAY_MS);
  ask(player, WanJieProto.GET_WORLD_EVENTS, {});
  expect(daily).not.toEqual([]);
  expect(eventsOnMap(player).map(({ id }) => id)).toEqual(daily.map(({ id }) => id));
});
