import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { cardRowOf } from '../../cardValues';
import { entriesOf, poolOf } from '../drawRules';

export interface RateEntry {
  id: number;
  num: number;
  /** The chance in percent. */
  rate: number;
  /** Absent for an entry that is no card. */
  cardId?: number;
}

export interface RateGroup {
  /** The star of a card item, and the quality of any other. */
  grade: number;
  entries: RateEntry[];
}

const itemOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);

/** Cards first, the best of them in front. */
function compare(a: RateEntry, b: RateEntry): number {
  const [one, other] = [cardRowOf(a.cardId), cardRowOf(b.cardId)];
  if (!one || !other) return Number(!one) - Number(!other);
  return (
    other.initialStar - one.initialStar ||
    other.quality - one.quality ||
    other.cardCamp - one.cardCamp ||
    one.id - other.id
  );
}

/** The chances of everything in a pool, in groups from the highest grade down. */
export function poolRates(poolId: number): RateGroup[] {
  const list = entriesOf(poolOf(poolId));
  const maxRate = list.reduce((sum, [, , weight = 0]) => sum + weight, 0);
  const groups = new Map<number, RateEntry[]>();
  for (const [id, num, weight = 0] of list) {
    const { effectPara, star, quality = 1 } = itemOf(id) ?? {};
    const cardId = Array.isArray(effectPara) && effectPara.length === 1 ? effectPara[0]![0] : undefined;
    const grade = (cardId && star) || quality;
    groups.set(grade, [...(groups.get(grade) ?? []), { id, num, rate: (100 * weight) / maxRate, cardId }]);
  }
  return [...groups]
    .map(([grade, entries]) => ({ grade, entries: entries.sort(compare) }))
    .sort((a, b) => b.grade - a.grade);
}
