import type { EPointRecordType, EPointShowType } from './pointKeys';

declare module '@/config/tables' {
  interface Tables {
    globalPoint: PointRow;
    txtGlobalPoint: { id: number; txtPoint: string };
  }
}

/** A point: a counter that is kept for each player and reset with its cycle. */
export interface PointRow {
  id: number;
  key: string;
  /** 1 never resets; 2 resets daily, 3 weekly and 4 monthly. */
  cycleType: number;
  /** Defaults to summing. */
  recordType?: EPointRecordType;
  /** Defaults to showing a number. */
  showType?: EPointShowType;
  /** The link to the screen where the player can raise the point. */
  link?: number;
  txtGlobalPoint: number;
  /** The tables and columns that turn the condition's values into texts. */
  _specialPoint?: string;
  flip?: 1;
}
