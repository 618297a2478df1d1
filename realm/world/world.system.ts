import { gxls } from '@/config/gxls';
import { findXlsItemByParams, getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import type { CityRecord } from '@/world/city/cityTypes';
import { WanJieProto } from '@/world/worldProto';
import { areaRow, parseCell } from '@/world/worldRules';
import { EWorldNpcUnlockType, type WorldPlace, type WorldState } from '@/world/worldTypes';
import { mergeRules } from '../server/outbox';
import type { Player } from '../server/player';
import { pointsOf } from '../server/points';
import { refuse, system } from '../server/system';
import { tasksOf } from '../social/tasks/tasks.system';
import { offerWorldTask } from '../social/tasks/worldTasks.system';
import { allWorlds, mainTaskPoint, openAreas, reachOf } from './areas';
import { currentEvents } from './events.system';
import { npcsOf } from './npcs.system';

declare module '../server/system' {
  interface Hooks {
    /** Returns members of the world data's `world`. */
    worldState(player: Player): Partial<WorldState>;
  }
  interface PlayerRecord {
    /** Where the figure stands; null until it has moved. */
    worldPlace: WorldPlace | null;
  }
}

/** No map reaches further from its centre. */
const FURTHEST_CELL = 1000;

const CHANGE_LISTS = ['events', 'delEvents', 'npc', 'collects', 'exitBuildingIds'] as const;

const joinCities = (first: CityRecord, later: CityRecord): CityRecord => ({
  fmt: later.fmt ?? first.fmt,
  rewardIds: [...(first.rewardIds ?? []), ...(later.rewardIds ?? [])],
  tasks: [...(first.tasks ?? []), ...(later.tasks ?? [])],
});

mergeRules.world = (later, into) => {
  const lists = CHANGE_LISTS.filter((name) => into[name] && later[name]);
  const city = into.city && later.city && { city: joinCities(into.city, later.city) };
  Object.assign(into, later, city, Object.fromEntries(lists.map((name) => [name, [...into[name]!, ...later[name]!]])));
};

const allBranches = () => allWorlds().flatMap(({ branches = [] }) => branches);

/** A test account stands in the last area, with the buildings before it unlocked and all side tasks open. */
function travelFar(player: Player): void {
  const lastGate = allWorlds().at(-1)?.areaTasks.at(-1);
  if (!lastGate) return;
  player.data.point[mainTaskPoint()] = lastGate;
  for (const [, branch] of allBranches()) offerWorldTask(player, branch);
  for (const { id } of getConfigByFilter(EXlsName.WORLD_NPC, (row) => row.unlockType === EWorldNpcUnlockType.EVENT)) {
    const task = findXlsItemByParams(EXlsName.GLOBAL_TASK, { npcId: id });
    if (task && task.id > lastGate) continue;
    player.data.worldNpcs[id] = { ...player.view.worldNpcs[id], isUnlock: true };
  }
}

const isCoordinate = (value: number | undefined): value is number =>
  Number.isInteger(value) && Math.abs(value!) <= FURTHEST_CELL;

export default system({
  worldState(player) {
    const { worldPlace, worldEvents } = player.view;
    const { x, y, worldId } = worldPlace ?? { x: 0, y: 0, ...parseCell(areaRow(1)?.mainPos), worldId: 1 };
    return {
      ...reachOf(player),
      events: currentEvents(player),
      collects: worldEvents.collects,
      npc: npcsOf(player),
      curId: worldId,
      curPos: [x, y],
    };
  },

  start: () => ({ worldPlace: null }),

  created(player) {
    if (player.view.rich) travelFar(player);
  },

  pointReaders: {
    worldMapId: (player) => reachOf(player).worldIdMax,
  },

  onWorldTask(player, { id }) {
    const opensArea = allWorlds().some(({ areaTasks }) => areaTasks.includes(id));
    if (opensArea) player.notify({ world: reachOf(player) });
    for (const [mainTask, branch] of allBranches()) if (mainTask === id) offerWorldTask(player, branch);
  },

  routes: {
    [WanJieProto.WORLD_DATA]: (player) => ({
      world: Object.assign({}, ...player.realm.hooks('worldState').map((read) => read(player))),
      age: player.realm.now() - player.realm.openTs(player.view.sid),
      weatherId: gxls.getter.generateWeather()?.id,
      play: player.view.pastimes,
      point: pointsOf(player),
      task: tasksOf(player),
    }),

    [WanJieProto.SET_CUR_POS](player, { x, y, worldId = 0 }) {
      if (!isCoordinate(x) || !isCoordinate(y)) return refuse(EStatusCode.INVALID_PARAM);
      if (!openAreas(player, worldId)) return refuse(EStatusCode.NOT_OPEN);
      player.data.worldPlace = { x, y, worldId };
    },
  },
});
