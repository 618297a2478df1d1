import { EXlsName, gxls } from '@/game';

type FloorTable = typeof EXlsName.XIN_MO | typeof EXlsName.BU_ZHOU_SHAN;

/** A floor's place in a trial whose rounds have several bouts. Both count from 1. */
export function roundAndBout(table: FloorTable, floor: number | string): { round: number; bout: number } {
  const row = gxls.getter.getByIdAndName(table, floor);
  return { round: Number(row?.round) || 1, bout: Number(row?.bout) || 1 };
}
