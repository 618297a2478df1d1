import type { Player } from './player';
import type { Realm } from './realm';

/** An entry of a log: the id of its text in TXT_LOG, and the values for the text's placeholders. */
export interface Log {
  id: number;
  params: unknown[];
  ts: number;
  /** What the entry's buttons need, such as the id of a stored battle. */
  ext?: object;
}

declare module './system' {
  interface PlayerRecord {
    /** By kind, the latest first. */
    logs: Record<number, Log[]>;
  }
  interface SharedRecords {
    /** What a group such as a sect has written about something, the latest first. */
    [name: `log-${string}`]: Log[];
  }
}

const KEPT = 100;

export function writeLog(
  { data, realm }: Player,
  kind: number,
  id: number,
  params: unknown[] = [],
  ext?: object,
  ts = realm.now(),
): void {
  data.logs[kind] = [{ id, params, ts, ext }, ...(data.logs[kind] ?? [])].slice(0, KEPT);
}

/** Adds to a group's log, which has a name such as "sacrifices-12". Stand-ins may have acted at an earlier time. */
export function writeGroupLog(realm: Realm, name: string, entry: Omit<Log, 'ts'> & { ts?: number }): void {
  const log = realm.record(`log-${name}`, []);
  log.unshift({ ...entry, ts: entry.ts ?? realm.now() });
  log.splice(KEPT);
}

export const groupLogOf = (realm: Realm, name: string): readonly Log[] => realm.view(`log-${name}`, []);
