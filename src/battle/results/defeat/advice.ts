import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';

declare module '@/config/tables' {
  interface Tables {
    beStrong: AdviceBandRow;
    beStrongBase: AdviceRow;
  }
}

/** The advice for a defeated player in a range of levels. */
export interface AdviceBandRow {
  id: number;
  /** A range of levels with both ends included, or a single level. */
  max?: [range: [lowest: number, highest: number]] | number;
  road: [ids: number[]] | number;
}

/** One way to grow stronger. Its row of TXT_DESC has a `name` and a `desc`. */
export interface AdviceRow {
  id: number;
  /** One of the defeat panel's icons, counted from 1. */
  icon?: number;
  txtDesc: number;
  linkId: number;
}

const holds = ({ max = 0 }: AdviceBandRow, lv: number) =>
  typeof max === 'number' ? max === lv : max[0][0] <= lv && lv <= max[0][1];

/** A level outside every band gets the advice of the last one. */
export function adviceFor(lv: number): AdviceRow[] {
  const bands = rowsOf('beStrong').filter(({ max }) => max);
  const band = bands.find((each) => holds(each, lv)) ?? bands.at(-1);
  return [band?.road ?? []].flat(2).flatMap((id) => gxls.getter.getByIdAndName('beStrongBase', id) ?? []);
}
