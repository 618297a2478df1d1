import type { EPointRecordType, EPointShowType } from './pointKeys';

declare module '@/config/tables' {
  interface Tables {
    globalPoint: PointRow;
    txtGlobalPoint: { id: number; txtPoint: string };
  }
}

/** Something that is counted for each player, in one of its cycles. */
export interface PointRow {
  id: number;
  key: string;
  /** 1 never resets; 2 resets daily, 3 weekly and 4 monthly. */
  cycleType: number;
  /** Added up when absent. */
  recordType?: EPointRecordType;
  /** A number when absent. */
  showType?: EPointShowType;
  /** Where to go to raise it. */
  link?: number;
  txtGlobalPoint: number;
  /** How the condition's values become texts: tables and columns. */
  _specialPoint?: string;
  flip?: 1;
}
