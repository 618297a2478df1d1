import type { Player } from './player';

/** An entry of a player's log: the id of its text in TXT_LOG, and the values for the text's placeholders. */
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
