import { ERoute } from '@/core/constants/serverRoutes';
import { EChatType, type SystemLine } from '@/social/chat/chatTypes';
import { groupOf } from '../server/gameServers';
import type { Player } from '../server/player';
import type { Realm } from '../server/realm';
import { system } from '../server/system';

declare module '../server/system' {
  interface SharedRecords {
    /** By room, the oldest first. */
    systemLines: Record<string, SystemLine[]>;
  }
}

const KEPT = 50;

/** One instance of a chat channel, such as the system lines of one server or of one sect. */
export interface Room {
  type: EChatType;
  /** Tells the rooms of a channel apart: a server's or a sect's id. */
  id: number | string;
  members: readonly Player[];
}

type Params = readonly (string | number)[];

const playersOn = (realm: Realm, sids: readonly number[]) => sids.flatMap((sid) => realm.playersOf(sid));
const keyOf = ({ type, id }: Omit<Room, 'members'>) => `${type}:${id}`;

export const serverRoom = (realm: Realm, sid: number): Room => ({
  type: EChatType.SERVER_SYS,
  id: sid,
  members: realm.playersOf(sid),
});

export const groupRoom = (realm: Realm, sid: number): Room => ({
  type: EChatType.KF_SERVER_SYS,
  id: groupOf(sid)[0]!,
  members: playersOn(realm, groupOf(sid)),
});

/** Scrolls a TXT_LOG text across the marquee of everybody who is online on these servers. It isn't kept. */
export function announce(realm: Realm, sids: readonly number[], id: number, params: Params = []): void {
  realm.pushTo(playersOn(realm, sids), ERoute.MARQUEE, { id, params: params.map(String), ts: realm.now() });
}

/** Adds a TXT_LOG text to a chat room, where those who are offline find it later. Its time may lie in the past. */
export function postSystemLine(realm: Realm, room: Room, id: number, params: Params = [], ts = realm.now()): void {
  const line: SystemLine = { type: room.type, id, params: params.map(String), ts };
  realm.record('systemLines')[keyOf(room)] = [...systemLinesOf(realm, room), line]
    .sort((a, b) => a.ts - b.ts)
    .slice(-KEPT);
  realm.pushTo(room.members, ERoute.CHAT, { [room.type]: line, ts: line.ts });
}

/** A room's system lines, for the chat history. */
export const systemLinesOf = (realm: Realm, room: Omit<Room, 'members'>): readonly SystemLine[] =>
  realm.view('systemLines')[keyOf(room)] ?? [];

export default system({ records: () => ({ systemLines: {} }) });
