/** The values, levels and costs of inner pills. The client and the realm both use these rules. */
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { AttributeCell } from '@/config/rows/cards';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { gearReturns } from '../../rebirth/returns';
import type { NeiDanLevelRow, NeiDanParams, NeiDanRow, NeiDanSuitRow } from '../gearRows';
import { ENeiDanType, type NeiDanEntry } from '../gearTypes';

export const POSITIONS = [
  ENeiDanType.LEFT_TOP,
  ENeiDanType.RIGHT_TOP,
  ENeiDanType.LEFT_BOTTOM,
  ENeiDanType.RIGHT_BOTTOM,
];
/** A pill of the first star can be awakened, and one of the second baptized. */
export const [AWAKEN_STAR, BAPTIZE_STAR] = [5, 6];
/** The most materials that one strengthening takes. */
export const MAX_MATERIALS = 5;

const defaults: NeiDanParams = {
  compound: 3, compoundSpend: [], expStone: [], expStar: [], neiDanLimit: 4, neiDanStrengthenLimit: 10, awakeSpend: [],
  baptizeSpend: [], lockSpend: [], randomAttrNum: [], randomAttr: [], neiDanNum: POSITIONS.length, neiDanShowLimit: [],
}; // prettier-ignore

export const neiDanParam = <Key extends keyof NeiDanParams>(key: Key): NeiDanParams[Key] =>
  gxls.getter.getNeiDanParam()[key] ?? defaults[key];

const valueAt = (pairs: readonly (readonly [number, number])[] | undefined, key: number | undefined) =>
  pairs?.find(([each]) => each === key)?.[1];

export function mayWearNeiDan({ star, lv }: { star: number; lv: number }): boolean {
  const [leastStar, leastLevel] = neiDanParam('neiDanShowLimit')[0] ?? [0, 0];
  return star >= leastStar && lv >= leastLevel;
}

// --- Rows

export const getNeiDanBasicData = (): NeiDanRow[] => rowsOf(EXlsName.NEI_DAN_BASIC);

export const getNeiDanBasicDataByItemId = (id: number) => getNeiDanBasicData().find(({ itemId }) => itemId === id);

export const getNeiDanNextQualityBasicData = ({ star, suitType, type }: NeiDanEntry): NeiDanRow | undefined =>
  getNeiDanBasicData().find((row) => row.quality === star + 1 && row.type === suitType && row.neiDanType === type);

export const getNeiDanSuitData = (): NeiDanSuitRow[] =>
  rowsOf(EXlsName.NEI_DAN_SUIT).sort((one, other) => one.type - other.type);

export const getNeiDanSuitDataByType = (suit: number) => getNeiDanSuitData().find(({ type }) => type === suit);

/** A pill of a row, without a level and without anything rolled. */
export const pillOfRow = ({ itemId, quality, neiDanType, type }: NeiDanRow): NeiDanEntry => ({
  id: itemId, star: quality, type: neiDanType, suitType: type,
}); // prettier-ignore

/** A pill's place in the tables. */
type Grade = Pick<NeiDanEntry, 'star' | 'type'>;

export function randomPool({ star, type }: Grade): AttributeCell {
  const pool = neiDanParam('randomAttr').find(([quality, position]) => quality === star && position === type)?.[2];
  return gxls.getter.getByIdAndName(EXlsName.NEI_DAN_RANDOM_ATTR, pool)?.attr ?? [];
}

export const randomAttrCount = ({ star }: Grade): number => valueAt(neiDanParam('randomAttrNum'), star) ?? 1;

// --- Levels

/** The ladder of levels, from 1. */
export const getNeiDanStrengthDataList = ({ star, type }: Grade): NeiDanLevelRow[] =>
  (gxls.getter.getTempByIdAndName(EXlsName.TEMP_NEI_DAN_ATTR, star) ?? []).filter(
    ({ neiDanType }) => neiDanType === type,
  );

export const getNeiDanMaxStrengthLv = (pill: Grade): number => getNeiDanStrengthDataList(pill).at(-1)?.level ?? 0;

export const isAtCap = (pill: NeiDanEntry): boolean => (pill.lv ?? 0) >= getNeiDanMaxStrengthLv(pill);

/** The levels that also raise a random attribute. */
export const milestonesOf = (pill: Grade): NeiDanLevelRow[] =>
  getNeiDanStrengthDataList(pill).filter((row) => row.randomAttr);

/** The experience from level 0 to `lv`. */
export const getNeiDanStrengthToLevelNeedExp = (pill: Grade, lv: number): number =>
  getNeiDanStrengthDataList(pill).reduce((sum, { level, expend = 0 }) => (level <= lv ? sum + expend : sum), 0);

export const totalExp = (pill: NeiDanEntry): number =>
  getNeiDanStrengthToLevelNeedExp(pill, pill.lv ?? 0) + (pill.exp ?? 0);

/** The level that so much experience buys, and what is left towards the next. Nothing is left at the cap. */
export function levelOfExp(pill: Grade, total: number): { lv: number; exp: number } {
  let [lv, exp] = [0, total];
  for (const { level, expend = 0 } of getNeiDanStrengthDataList(pill)) {
    if (exp < expend) return { lv, exp };
    [lv, exp] = [level, exp - expend];
  }
  return { lv, exp: 0 };
}

// --- Attributes

/** The attributes of the pill's row, with what its levels add. */
export function getNeiDanBaseAttr(pill: NeiDanEntry): AttributeCell {
  const reached = getNeiDanStrengthDataList(pill).filter(({ level }) => level <= (pill.lv ?? 0));
  return (getNeiDanBasicDataByItemId(pill.id)?.baseAttr ?? []).map(([attr, value]) => [
    attr,
    reached.reduce((sum, { baseAttr }) => sum + (valueAt(baseAttr, attr) ?? 0), value),
  ]);
}

/** Returns the milestones' bonus to the random attribute at an index, or with `isPending`, to the pending one there. */
export function getNeiDanRandomStrenghtValue(index: number, pill: NeiDanEntry, isPending = false): number {
  const attr = (isPending ? pill.tempAttrs : pill.attrs)?.[index]?.id;
  return milestonesOf(pill).reduce(
    (sum, { randomAttr }, step) => (pill.record?.[step] === index ? sum + (valueAt(randomAttr, attr) ?? 0) : sum),
    0,
  );
}

// --- Materials and costs

export const mayCompound = ({ star, isLock }: NeiDanEntry): boolean => !isLock && star <= neiDanParam('neiDanLimit');

export const mayFeed = (pill: NeiDanEntry): boolean =>
  mayCompound(pill) && (pill.lv ?? 0) <= neiDanParam('neiDanStrengthenLimit');

export const expOfStone = (id: number): number => valueAt(neiDanParam('expStone'), id) ?? 0;

export const expOfPill = ({ star }: NeiDanEntry): number => valueAt(neiDanParam('expStar'), star) ?? 0;

/** The pill that these would become: one star higher, at the level that their experience buys. */
export function compoundResult(materials: readonly NeiDanEntry[]): NeiDanEntry | undefined {
  const row = materials[0] && getNeiDanNextQualityBasicData(materials[0]);
  const total = materials.reduce((sum, each) => sum + totalExp(each), 0);
  return row && { ...pillOfRow(row), ...levelOfExp(pillOfRow(row), total) };
}

export const compoundCost = ({ star }: NeiDanEntry): Goods[] =>
  neiDanParam('compoundSpend').flatMap(([each, item, num]): Goods[] => (each === star ? [[item, num]] : []));

/** The pill after awakening, still without its peerless skill. */
export function awakened(pill: NeiDanEntry): NeiDanEntry | undefined {
  const row = pill.star === AWAKEN_STAR ? getNeiDanNextQualityBasicData(pill) : undefined;
  return row && { ...pill, ...pillOfRow(row) };
}

export const baptizeCost = (keepsAnything: boolean): Goods[] =>
  gxls.getter.addXlsGoods(neiDanParam('baptizeSpend'), keepsAnything ? neiDanParam('lockSpend') : []);

/** The skill counts as a lock too. A baptism has to roll at least one thing. */
export const maxLocks = ({ attrs = [] }: NeiDanEntry): number => attrs.length;

export const hasPendingRoll = ({ tempAttrs }: NeiDanEntry): boolean => !!tempAttrs?.length;

gearReturns.neiDan = ({ neiDan = [] }) => neiDan.map(({ id }): Goods => [id, 1]);
