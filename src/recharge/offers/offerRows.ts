// The tables of the offers, and the rules that the client and the realm share.
import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import type { PurchaseRecords } from '../rechargeTypes';

declare module '@/config/tables' {
  interface Tables {
    newSeverGift: NewServerGiftRow;
    subjectActivity: SubjectRow;
  }
  interface GlobalParams {
    /** The player level at which the first-recharge offer pops up. */
    firstChargeLevel: number;
  }
}

export interface NewServerGiftRow {
  id: number;
  /** The RECHARGE row, which has the pack's name and price. */
  pay: number;
  dailyLimit: number;
  rewards: number;
}

export enum ESubjectGiftType {
  SHENGXING = 1,
  YUFU = 2,
  HUNQI = 3,
  GOUYU = 4,
  XIRANG = 5,
  FAQI = 6,
}

/** A subject sells its packs one after another. */
export interface SubjectRow {
  id: number;
  activityType: ESubjectGiftType;
  /** The server day from which it is offered. */
  openTime: number;
  /** The screen's style, from 1 to 4. */
  bg: number;
  formations?: [ownTeam: number, enemyTeam: number][];
}

/** The subjects that are open on a server day and have a pack left, each with the pack that is on sale. */
export function openSubjects(record: PurchaseRecords, serverDay: number): (SubjectRow & { pack: number })[] {
  return getConfigByFilter(EXlsName.SUBJECT_ACTIVITY, ({ openTime }) => openTime <= serverDay).flatMap((subject) => {
    const first = gxls.getter.getTempByIdAndName(EXlsName.TEMP_SUBJECT_SUB_ACTIVITY, subject.id)?.[0];
    const pack = first && gxls.getter.getSubjectRechargeCurIdByType(record, EXlsName.SUBJECT_SUB_ACTIVITY, first.id);
    return pack ? { ...subject, pack } : [];
  });
}
