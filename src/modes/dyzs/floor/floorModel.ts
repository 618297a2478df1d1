import { EXlsName, getTxt, gxls, sprintf_g } from '@/game';
import { type DyzsEvent, type DyzsRecord, EDYZSType } from '../../trials/trialTypes';
import { canBeFought, FLOOR_BOSS, guardOf, isSlain, monsterTeamOf } from '../dyzsRules';
import { type DyzsEventRow, EDyzsEventType } from '../dyzsTypes';

export interface CellPlace {
  row: number;
  index: number;
  x: number;
  y: number;
}

const columnsOf = (row: number) => (row === 0 ? [0] : row % 2 ? [-100, 100] : [-200, 0, 200]);

/** The cells of a floor's ten rows, from the top. */
export const CELL_PLACES: readonly CellPlace[] = Array.from({ length: 10 }, (_, row) =>
  columnsOf(row).map((x, index) => ({ row, index, x, y: 504 - 98 * row })),
).flat();

export type DyzsCellData =
  | { type: EDYZSType.TRANFOR; isFinish: boolean }
  | { type: EDYZSType.BOSS; posIdx: number; monsterTeamId: number | undefined; monsterHp: number }
  | { type: EDYZSType.EVENT; isFinish: boolean; event: DyzsEvent | undefined; isShowAni: boolean };

/** `removed` are events that the record has just lost. Their cells fade out. */
export function cellDataOf(
  run: DyzsRecord,
  { row, index }: CellPlace,
  removed: readonly DyzsEvent[] = [],
): DyzsCellData {
  const { curFloor = 1, monsterHps = [], events = [] } = run;
  const posIdx = guardOf(row);
  const isFinish = isSlain(monsterHps, posIdx);
  if (row === 0 && !canBeFought(monsterHps, FLOOR_BOSS)) return { type: EDYZSType.TRANFOR, isFinish };
  if (row === 0 || (row % 2 === 0 && index === 1)) {
    const monsterTeamId = monsterTeamOf(curFloor, posIdx);
    return { type: EDYZSType.BOSS, posIdx, monsterTeamId, monsterHp: monsterHps[posIdx] ?? 0 };
  }
  const event = [...events, ...removed].find(({ pos }) => pos[0] === row && pos[1] === index);
  return { type: EDYZSType.EVENT, isFinish, event, isShowAni: !!event && removed.includes(event) };
}

/** The attribute totals of blessings, by descending attribute id. */
export function getSameSkills(skillIds: readonly number[]): { id: number; name: string; num: string }[] {
  const { getter } = gxls;
  const totals = new Map<number, number>();
  for (const skillId of skillIds) {
    const [id, value = 0] = getter.getByIdAndName(EXlsName.TRICKS_SKILLS, skillId)?.extTarget[0] ?? [];
    if (id) totals.set(id, (totals.get(id) ?? 0) + value);
  }
  return [...totals]
    .sort(([a], [b]) => b - a)
    .flatMap(([id, sum]) => {
      const row = getter.getByIdAndName(EXlsName.ID_TO_ATTR, id);
      return row ? { id, name: row.name, num: getter.isPercentKey(row.attr) ? `${sum / 100}%` : String(sum) } : [];
    });
}

/** The tip for a key or a blessing that has been taken. Other events have none. */
export function takenTextOf(row: DyzsEventRow | undefined): string {
  if (row?.type === EDyzsEventType.KEY) return getTxt(EXlsName.TXT_DESC, row.txtDesc, 'desc');
  const [gain] = row?.type === EDyzsEventType.ATTR ? getSameSkills([row.para ?? 0]) : [];
  return gain ? sprintf_g('LYDYZSGUESS_0', `${gain.name} +${gain.num}`) : '';
}
