import type { ActivityDetail, ActivityInfos, ActivityRecord, RotateInfo } from '@/activities/activityTypes';
import { EActivityType } from '@/activities/activityTypes';
import type { NormalActivityData } from '@/activities/normal/normalData';
import {
  scheduleOf,
  type Turn,
  turnAt,
  turnBefore,
  type TurnPhase,
  turnRowOf,
} from '@/activities/tables/activityTurns';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { mixins } from '@/core/data/objects';
import { NEVER } from '@/core/time/rounds';
import type { ShopRule } from '../items/shops';
import type { CalendarEvent, Occasion } from '../server/calendar';
import { dayOf } from '../server/days';
import { serversIn } from '../server/gameServers';
import { isLinkOpen } from '../server/links';
import type { Player } from '../server/player';
import { payUnclaimed } from '../social/prizes';
import { forgetTurns } from './turnTallies';

export interface ActivityParts {
  crossServer?: boolean;
  /** Sets up a turn when it becomes active, and pays out when it ends, after its `Prizes`. */
  begin?(on: Occasion, turn: Turn): void;
  end?(on: Occasion, turn: Turn): void;
  /** For a listed activity: the player's details of the turn, and the data of the whole type. */
  detail?(player: Player, turn: Turn): Omit<ActivityDetail, 'activityId'>;
  typeData?(player: Player, turn: Turn): object;
  /** Earlier turns that a listed activity still shows, the oldest first. */
  past?(player: Player, turn: Turn): ActivityRecord[];
  /** For a rotating activity whose times are more than the turn's `id`, `startTs` and `endTs`. */
  rotateInfo?(player: Player, turn: Turn): RotateInfo;
}

/** The activities that run, by the id of their row in the table `activityTurns`. */
const activities = new Map<string, ActivityParts>();

declare module '../server/system' {
  interface Lists {
    /** The readers of a player's records of normal activities, by the activity's key. */
    normalRecords: { [Key in keyof NormalActivityData]?: (player: Player) => NormalActivityData[Key] };
  }
}

/** Pays what is left to those who have been in the game during the turn. */
function payLeftovers({ realm, sids, span }: Occasion, key: string): void {
  const ended = [...realm.prizes].filter(({ until }) => typeof until === 'object' && until.activity === key);
  const firstDay = dayOf(span.startTs);
  for (const player of sids.flatMap((sid) => realm.playersOf(sid)))
    if ((player.view.visitDay ?? '') >= firstDay) payUnclaimed(player, ended);
}

/** Runs an activity by its row. List the result in the system's `events`. */
export function activity(key: string, parts: ActivityParts = {}): CalendarEvent<TurnPhase> {
  activities.set(key, parts);
  const turnIn = ({ realm, sid, span }: Occasion) => turnAt(turnRowOf(key)!, span.startTs, realm.openTs(sid));
  const playersOf = ({ realm, sids }: Occasion) => sids.flatMap((each) => realm.playersOf(each));
  const tell = (on: Occasion) => {
    for (const player of playersOf(on)) if (on.realm.isOnline(player.uid)) notifyActivity(player, key);
  };
  return {
    crossServer: parts.crossServer,
    spanAt(now, openTs) {
      const row = turnRowOf(key);
      return row ? scheduleOf(row)(now, openTs) : { round: 0, phase: 'before', startTs: 0, endTs: NEVER };
    },
    begin: {
      preview: tell,
      active(on) {
        const turn = turnIn(on);
        for (const player of playersOf(on)) forgetTurns(player, key, turn);
        parts.begin?.(on, turn);
        tell(on);
      },
      rest: tell,
    },
    end: {
      active(on) {
        payLeftovers(on, key);
        parts.end?.(on, turnIn(on));
      },
    },
  };
}

/** The activity's current or latest turn on the player's server; none if it doesn't run in this realm. */
export function turnOf({ realm, sid }: Player, key: string): Turn | undefined {
  const [row, parts] = [turnRowOf(key), activities.get(key)];
  return row && parts && turnAt(row, realm.now(), realm.openTs(serversIn(parts, sid)[0]!));
}

/** The variant of an activity that runs now; 0 if none does. */
export function runningIdOf(player: Player, key: string): number {
  const turn = turnOf(player, key);
  return turn?.isActive ? turn.id : 0;
}

/** The rule of a shop that is open, and keeps its counts, while the activity's turn of this id runs. */
export const shopOfTurn = (key: string, id: number): ShopRule => ({
  isOpen: (player) => runningIdOf(player, key) === id,
  periodEndTs: (player) => turnOf(player, key)?.endTs ?? 0,
});

/** The running turn of an activity whose screen the player has unlocked. */
export function openTurnOf(player: Player, key: string): Turn | undefined {
  const { linkId } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_LAYER, turnRowOf(key)?.layer) ?? {};
  const turn = isLinkOpen(player, linkId) ? turnOf(player, key) : undefined;
  return turn?.isActive ? turn : undefined;
}

/** Whether an activity runs, and the player has unlocked its screen. */
export const isOpenTo = (player: Player, key: string): boolean => !!openTurnOf(player, key);

/** The turn before the current or latest one, whose rewards may still be open. */
export function previousTurnOf({ realm, sid }: Player, key: string): Turn | undefined {
  const [row, parts] = [turnRowOf(key), activities.get(key)];
  return row && parts && turnBefore(row, realm.now(), realm.openTs(serversIn(parts, sid)[0]!));
}

/** The id of a listed activity's item, which requests name as `activityId`. */
export const itemIdOf = (type: EActivityType, { round }: Turn): number => type * 100_000 + round;

/** The list items, details and times of these activities, or of all. */
export function scheduleDataOf(player: Player, keys: Iterable<string> = activities.keys()) {
  const list: ActivityRecord[] = [];
  const infos: ActivityInfos = {};
  const rotateInfo: RotateInfo = {};
  for (const key of keys) {
    const turn = turnOf(player, key);
    if (!turn) continue;
    const parts = activities.get(key)!;
    const { type } = turnRowOf(key)!;
    const { id, previewTs, startTs, endTs } = turn;
    if (!type) {
      mixins(parts.rotateInfo?.(player, turn) ?? { [key]: { id, startTs, endTs } }, rotateInfo);
      continue;
    }
    const activityId = itemIdOf(type, turn);
    list.push(...(parts.past?.(player, turn) ?? []), { id: activityId, type, previewTs, startTs, endTs });
    infos[EActivityType[type].toLowerCase()] = {
      list: [{ activityId, ...parts.detail?.(player, turn) }],
      ...(parts.typeData && { data: parts.typeData(player, turn) }),
    };
  }
  return { list, infos, rotateInfo };
}

/** The player's records of these normal activities, or of all. */
export function normalDataOf(player: Player, isMeant = (_key: string): boolean => true): NormalActivityData {
  const records = Object.entries(player.realm.lists.normalRecords).filter(([key]) => isMeant(key));
  return Object.fromEntries(records.map(([key, read]) => [key, read(player)]).filter(([, record]) => record));
}

/** Pushes an activity's times and, for a listed one, the player's details. */
export function notifyActivity(player: Player, key: string): void {
  player.notify({ activity: scheduleDataOf(player, [key]) });
}

/** Pushes the player's records of normal activities after a change. */
export function notifyNormal(player: Player, ...keys: (keyof NormalActivityData)[]): void {
  player.notify({ activity: { normalActivity: normalDataOf(player, (key) => (keys as string[]).includes(key)) } });
}
