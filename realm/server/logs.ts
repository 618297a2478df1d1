import type { Player } from './player';

/** Something that a player can read later: the id of its text in TXT_LOG, and what stands in the marks. */
export interface Log {
  id: number;
  params: unknown[];
  ts: number;
}

declare module './system' {
  interface PlayerRecord {
    /** By kind, the latest first. */
    logs: Record<number, Log[]>;
  }
}

const KEPT = 100;

export function writeLog({ data, realm }: Player, kind: number, id: number, ...params: unknown[]): void {
  data.logs[kind] = [{ id, params, ts: realm.now() }, ...(data.logs[kind] ?? [])].slice(0, KEPT);
}
