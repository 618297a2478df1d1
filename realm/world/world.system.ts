import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import { areaRow, parseCell } from '@/world/worldRules';
import type { WorldPlace, WorldPush, WorldState } from '@/world/worldTypes';
import { mergeRules } from '../server/outbox';
import type { Player } from '../server/player';
import { pointReaders, pointsOf } from '../server/points';
import { refuse, system } from '../server/system';
import { tasksOf } from '../social/tasks/tasks.system';
import { worldTaskHooks } from '../social/tasks/worldTasks.system';
import { allWorlds, openAreas, reachOf } from './areas';
import { currentEvents } from './events.system';
import { npcsOf } from './npcs.system';

declare module '../server/system' {
  interface PlayerRecord {
    /** Where the figure stands; null until it has moved. */
    worldPlace: WorldPlace | null;
  }
  interface Changes {
    world: WorldPush;
  }
}

/** No map reaches further from its centre. */
const FURTHEST_CELL = 1000;

/** The members of the world data's `world`. Each system that keeps its state there adds a reader. */
export const worldReaders: ((player: Player) => Partial<WorldState>)[] = [
  reachOf,
  (player) => ({ events: currentEvents(player), collects: player.view.worldEvents.collects, npc: npcsOf(player) }),
  ({ view }) => {
    const { x, y, worldId } = view.worldPlace ?? { x: 0, y: 0, ...parseCell(areaRow(1)?.mainPos), worldId: 1 };
    return { curId: worldId, curPos: [x, y] };
  },
];

const CHANGE_LISTS = ['events', 'delEvents', 'npc', 'collects', 'exitBuildingIds'] as const;

mergeRules.world = (later, into) => {
  const lists = CHANGE_LISTS.filter((name) => into[name] && later[name]);
  Object.assign(into, later, Object.fromEntries(lists.map((name) => [name, [...into[name]!, ...later[name]!]])));
};

pointReaders.worldMapId = (player) => reachOf(player).worldIdMax;

worldTaskHooks.onClaimed.push((player, { id }) => {
  if (allWorlds().some(({ areaTasks }) => areaTasks.includes(id))) player.notify({ world: reachOf(player) });
});

const isCoordinate = (value: number | undefined): value is number =>
  Number.isInteger(value) && Math.abs(value!) <= FURTHEST_CELL;

export default system({
  start: () => ({ worldPlace: null }),

  routes: {
    'world.worldHandler.getWorld': (player) => ({
      world: Object.assign({}, ...worldReaders.map((read) => read(player))),
      age: player.realm.now() - player.realm.openTs(player.view.sid),
      weatherId: gxls.getter.generateWeather()?.id,
      point: pointsOf(player),
      task: tasksOf(player),
    }),

    'world.worldHandler.setCurPos'(player, { x, y, worldId = 0 }) {
      if (!isCoordinate(x) || !isCoordinate(y)) return refuse(EStatusCode.INVALID_PARAM);
      if (!openAreas(player, worldId)) return refuse(EStatusCode.NOT_OPEN);
      player.data.worldPlace = { x, y, worldId };
    },
  },
});
