// The gifts of a server's first days, which come in stages.
import { rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';

export interface ServerGiftRow {
  /** The stage, from 1. */
  id: number;
  /** How many days it lasts. */
  days: number;
  /** The first is given at once, the second for a day's activity. Only the first goods of each count. */
  reward1: Goods[];
  reward2?: Goods[];
}

declare module '@/config/tables' {
  interface Tables {
    serverGift: ServerGiftRow;
  }
  interface GlobalParams {
    /** The levels at which the opening gifts and the limited draw pop up. */
    serverGiftLevel: number;
    limitDrawLevel: number;
  }
}

/** The daily active value that the second gift needs. */
export const GIFT_ACTIVITY = 100;

/** The days before a stage begins, counted from the server's opening. */
export const daysBefore = (stage: number): number =>
  rowsOf(EXlsName.SERVER_GIFT).reduce((sum, { id, days }) => sum + (id < stage ? days : 0), 0);

/** The stage on a day of the server, from 1. After the last stage it is the last one. */
export const stageOn = (day: number): number =>
  rowsOf(EXlsName.SERVER_GIFT).findLast(({ id }) => daysBefore(id) < day)?.id ?? 1;
