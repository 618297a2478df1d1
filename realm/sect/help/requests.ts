// The members' requests for help, in which each help adds one of the item that is asked for.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { ELogId } from '@/core/constants/logIds';
import { DAY_MS, getDayStartTime } from '@/core/time/days';
import '@/sect/jmAccessor';
import type { SectAssist } from '@/sect/sectTypes';
import { writeGroupLog } from '../../server/logs';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import type { Sect } from '../sectRecords';
import { nameOf } from '../sects';

export interface HelpRequest {
  /** When it was made. No two requests of a sect share it, so it names the request. */
  ts: number;
  uid: string;
  /** The item that is asked for. */
  id: number;
  /** How often others have helped. */
  num: number;
  claimedTs?: number;
}

declare module '../../server/system' {
  interface SharedRecords {
    /** The oldest first. */
    [name: `helps-${number}`]: HelpRequest[];
  }
}

type Group = Pick<Sect, 'id'>;

const { UNFINISHED, FINISHED, RECEIVED } = EReceiveStatus;
/** Requests of a member at a time. Claimed ones count until midnight. */
export const SLOTS = 2;
/** A stand-in's request is withdrawn after a day. */
const PATIENCE_MS = DAY_MS;
/** How long requests are kept. A player's request stays until it is claimed. */
const KEPT_MS = 7 * DAY_MS;

export const neededHelps = (): number => gxls.getter.getJmConfig().assistSelectNum;

const isComplete = ({ num }: HelpRequest) => num >= neededHelps();

export const requestsOf = (realm: Realm, sect: Group): readonly HelpRequest[] => realm.view(`helps-${sect.id}`, []);

/** The requests that still need help at that time, the oldest first. */
export const openRequests = (realm: Realm, sect: Group, at = realm.now()): HelpRequest[] =>
  requestsOf(realm, sect).filter(
    (each) => !isComplete(each) && (!realm.character(each.uid)?.standIn || at - each.ts < PATIENCE_MS),
  );

/** A member's own requests, without those that were claimed before today. */
export function ownRequests({ realm, uid }: Player, sect: Group): HelpRequest[] {
  const today = getDayStartTime(realm.now());
  return requestsOf(realm, sect).filter((each) => each.uid === uid && (each.claimedTs ?? today) >= today);
}

export const tasksOf = (player: Player, sect: Group): SectAssist['tasks'] =>
  ownRequests(player, sect).map((each) => ({
    id: each.id,
    ts: each.ts,
    num: each.num,
    status: each.claimedTs ? RECEIVED : isComplete(each) ? FINISHED : UNFINISHED,
  }));

export function addRequest(realm: Realm, sect: Group, uid: string, id: number, ts = realm.now()): void {
  const list = realm.record(`helps-${sect.id}`, []);
  const taken = new Set(list.map((each) => each.ts));
  let free = ts;
  while (taken.has(free)) free++;
  const isOwed = (each: HelpRequest) => !each.claimedTs && !realm.character(each.uid)?.standIn;
  const kept = list.filter((each) => each.ts > realm.now() - KEPT_MS || isOwed(each));
  list.splice(0, list.length, ...kept, { ts: free, uid, id, num: 0 });
}

/** Removes a member's requests, and returns what the others have brought for them. */
export function withdrawRequests({ realm, uid }: Player, sect: Group): Goods[] {
  const isOwn = (each: HelpRequest) => each.uid === uid;
  const own = requestsOf(realm, sect).filter(isOwn);
  if (!own.length) return [];
  const list = realm.record(`helps-${sect.id}`, []);
  list.splice(0, list.length, ...list.filter((each) => !isOwn(each)));
  return own.filter(({ num, claimedTs }) => num && !claimedTs).map(({ id, num }) => [id, num]);
}

/** One help. It completes the request when it is the last one, and then the member who asked is told. */
export function help(realm: Realm, sect: Group, helper: Player, ts: number, at = realm.now()): void {
  const request = realm.record(`helps-${sect.id}`, []).find((each) => each.ts === ts)!;
  const owner = realm.character(request.uid)!;
  request.num++;
  const params = [nameOf(helper), nameOf(owner), request.id, `${request.num}/${neededHelps()}`];
  writeGroupLog(realm, `helps-${sect.id}`, { id: ELogId.SECT_HELPED, params, ts: at });
  if (!owner.standIn) owner.notify({ jm: { selfDetail: { assist: { tasks: tasksOf(owner, sect) } } } });
}
