import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { addDays, getDayStartTime } from '@/core/time/days';
import { EPointKey } from '@/shell/points/pointKeys';
import { eventsOf } from '@/social/tasks/taskRules';
import { WanJieProto } from '@/world/worldProto';
import type { ButtonRow, EventRow } from '@/world/worldRows';
import {
  buttonRow,
  buttonsOf,
  conditionOf,
  costOf,
  enemyOf,
  eventRow,
  hasExpired,
  hasStarted,
  npcRow,
} from '@/world/worldRules';
import { type CollectRecord, EEventCondition, EWorldNpcUnlockType, type WorldEventRecord } from '@/world/worldTypes';
import { battleOnTerms, giveUpBattle } from '../battle/fight.system';
import { give, pay, type Received } from '../server/goods';
import { isLinkOpen } from '../server/links';
import { asText, parseRecord } from '../server/json';
import type { Player } from '../server/player';
import { isReached } from '../server/points';
import { Refusal, refuse, system } from '../server/system';
import { explore } from '../social/tasks/exploration.system';
import { advanceWorldTask } from '../social/tasks/worldTasks.system';
import { isNpcInReach, isPositionOpen } from './areas';
import { changeNpc, npcOf } from './npcs.system';

declare module '../server/system' {
  interface Hooks {
    /** Runs after a player has completed an event. */
    onWorldEvent(player: Player, choice: EventChoice): void;
    /** What a button pays besides its own goods. */
    worldEventPrizes(player: Player, button: ButtonRow): Goods[];
  }
  interface PlayerRecord {
    worldEvents: {
      placed: WorldEventRecord[];
      /** The EVENT_BASE rows that have been completed. Daily ones leave the list at midnight. */
      done: number[];
      collects: CollectRecord[];
      lastId: number;
    };
  }
}

/** An event with one of its buttons. An NPC's unlock event stands nowhere, so it has no record. */
export interface EventChoice {
  row: EventRow;
  button: ButtonRow;
  record?: WorldEventRecord;
}

/** Other systems check here what their kind of button asks for. */
export const buttonNeeds: Partial<Record<EEventCondition, (player: Player, button: ButtonRow) => Refusal | undefined>> =
  {};

/** What other systems add to a button's goods. It is paid even if the player has given up the game. */
const prizesOf = (player: Player, button: ButtonRow): Goods[] =>
  player.realm.hooks('worldEventPrizes').flatMap((prizes) => prizes(player, button));

/** What an event's or a run's button pays this player. */
export const goodsOf = (player: Player, button: ButtonRow): Goods[] => [
  ...(button.goods ?? []),
  ...prizesOf(player, button),
];

export const eventsOnMap = ({ view, realm }: Player): WorldEventRecord[] =>
  view.worldEvents.placed.filter((event) => !hasExpired(event, realm.now()));

function addEvents(player: Player, events: readonly Omit<WorldEventRecord, '_id'>[]): WorldEventRecord[] {
  if (!events.length) return [];
  const { worldEvents } = player.data;
  const added = events.map((event) => ({ ...event, _id: String(++worldEvents.lastId) }));
  worldEvents.placed = [...eventsOnMap(player), ...added];
  return added;
}

/** Puts events on the player's map and notifies the client. */
export function placeEvents(player: Player, events: readonly Omit<WorldEventRecord, '_id'>[]): void {
  if (events.length) player.notify({ world: { events: addEvents(player, events) } });
}

/** The events of the open areas that are neither done nor on the map. */
function dueEvents(player: Player): Omit<WorldEventRecord, '_id'>[] {
  const known = new Set([...player.view.worldEvents.done, ...eventsOnMap(player).map(({ id }) => id)]);
  const endTs = addDays(getDayStartTime(player.realm.now()), 1) - 1;
  const isDue = ({ id, task, position, link }: EventRow) =>
    !task && !known.has(id) && isPositionOpen(player, position) && (!link || isLinkOpen(player, link));
  return getConfigByFilter(EXlsName.EVENT_BASE, isDue).map(({ id, position, daily }) => ({
    id,
    pos: position,
    ...(daily && { endTs }),
  }));
}

/** All events for a reply that replaces the client's list. */
export function currentEvents(player: Player): WorldEventRecord[] {
  addEvents(player, dueEvents(player));
  return eventsOnMap(player);
}

function isUnlockEventOf(player: Player, npcId: number, eventId: number): boolean {
  const npc = npcRow(npcId);
  const isNamed = npc?.unlockType === EWorldNpcUnlockType.EVENT && npc.para === eventId;
  return isNamed && isNpcInReach(player, npcId) && !npcOf(player, npcId).isUnlock;
}

/** Validates that the player can press this button of this event now. */
export function choiceOf(player: Player, eventId?: number, buttonId = 0, _id?: string): EventChoice | Refusal {
  const row = eventRow(eventId);
  const button = buttonRow(buttonId);
  if (!row || !button || !buttonsOf(row.id).includes(buttonId)) return refuse(EStatusCode.INVALID_PARAM);
  const record = eventsOnMap(player).find((event) => event._id === _id && event.id === row.id);
  if (!record) {
    const isUnlock = !_id && !row.position && isUnlockEventOf(player, row.npc, row.id);
    return isUnlock ? { row, button } : refuse(EStatusCode.RES_NOT_EXIST);
  }
  return hasStarted(record, player.realm.now()) ? { row, button, record } : refuse(EStatusCode.NOT_OPEN);
}

/** Takes the event off the map and counts it. Returns what exploration tasks have paid; the caller pays the button's goods. */
export function completeEvent(player: Player, choice: EventChoice): Received['items'] {
  const { row, button, record } = choice;
  const state = player.data.worldEvents;
  const isFirstTime = !state.done.includes(row.id);
  if (isFirstTime) state.done.push(row.id);
  if (record) {
    state.placed = state.placed.filter(({ _id }) => _id !== record._id);
    player.notify({ world: { delEvents: [record._id] } });
  }
  if (row.collect && !state.collects.some(({ id }) => id === row.collect)) {
    state.collects.push({ id: row.collect });
    player.notify({ world: { collects: [{ id: row.collect }] } });
  }
  if (button.npcUnlock) changeNpc(player, button.npcUnlock, { isUnlock: true });
  if (record?.data?.taskId) advanceWorldTask(player, record.data.taskId);
  for (const hook of player.realm.hooks('onWorldEvent')) hook(player, choice);
  return isFirstTime ? explore(player, (task) => eventsOf(task).includes(row.id)) : [];
}

/** Takes what a button costs, or checks its condition. */
export function meetNeed(player: Player, button: ButtonRow): Refusal | undefined {
  if (!button.needType || button.needType === EEventCondition.RESOURCE) return pay(player, costOf(button));
  const need = buttonNeeds[button.needType];
  if (need) return need(player, button);
  const condition = conditionOf(button);
  // A battle is completed by its own result.
  return condition && isReached(player, ...condition) ? undefined : refuse(EStatusCode.CONDITION_NOT_MET);
}

export default system({
  start: () => ({ worldEvents: { placed: [], done: [], collects: [], lastId: 0 } }),

  newDay({ data: { worldEvents } }) {
    worldEvents.done = worldEvents.done.filter((id) => !eventRow(id)?.daily);
  },

  dailyVisit(player) {
    // A new character gets its first events with the world data.
    if (player.view.worldEvents.lastId) placeEvents(player, dueEvents(player));
  },

  // A new level may open the link that an event waits for.
  onPoint(player, key) {
    if (key === EPointKey.ACTOR_LEVEL && player.view.worldEvents.lastId) placeEvents(player, dueEvents(player));
  },
  onWorldTask: (player) => placeEvents(player, dueEvents(player)),

  onWorldTaskBegun(player, { id: taskId }) {
    const rows = getConfigByFilter(EXlsName.EVENT_BASE, ({ task }) => task === taskId);
    const events = rows.map(({ id, position }) => ({ id, pos: position, data: { taskId } }));
    placeEvents(player, events);
  },

  battles: {
    [EFightType.WORLD_EVENT]: battleOnTerms({
      meet(player, { id, buttonId, ext }) {
        const choice = choiceOf(player, id, buttonId, asText(parseRecord(ext)._id));
        if (choice instanceof Refusal) return choice;
        const enemy = enemyOf(choice.button);
        return enemy ? { enemy, terms: { record: choice.record } } : refuse(EStatusCode.INVALID_PARAM);
      },
      settle(player, { request, result }, { record }) {
        if (!result.win) return {};
        const [row, button] = [eventRow(request.id)!, buttonRow(request.buttonId)!];
        completeEvent(player, { row, button, record });
        return { reward: button.goods };
      },
    }),
  },

  routes: {
    [WanJieProto.GET_WORLD_EVENTS]: (player) => ({ events: currentEvents(player) }),

    [WanJieProto.DOEVENT](player, { eventId, buttonId, _id, isGivenUp }) {
      const choice = choiceOf(player, eventId, buttonId, _id);
      if (choice instanceof Refusal) return choice;
      const refusal = meetNeed(player, choice.button);
      if (refusal) return refusal;
      giveUpBattle(player, EFightType.WORLD_EVENT);
      const found = completeEvent(player, choice);
      const goods = (isGivenUp ? prizesOf : goodsOf)(player, choice.button);
      return { reward: [...give(player, goods).items, ...found] };
    },

    [WanJieProto.GET_EVENT_COLLECTION_REWARD](player) {
      const due = player.data.worldEvents.collects.filter(({ isReward }) => !isReward);
      if (!due.length) return refuse(EStatusCode.ALREADY_RECEIVED);
      for (const entry of due) entry.isReward = true;
      player.notify({ world: { collects: due } });
      const rewards = due.map(({ id }) => gxls.getter.getByIdAndName(EXlsName.EVENT_COLLECT, id)?.reward);
      return { reward: give(player, gxls.getter.addXlsGoods(...rewards)).items };
    },
  },
});
