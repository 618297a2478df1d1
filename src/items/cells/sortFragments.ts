import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';

/** By what each fragment's card is worth: that it can be composed, its stars, camp, quality and id. */
function ranksOf({ id, num }: GoodsItem): number[] | null {
  const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
  if (!row) return null;
  const card = Array.isArray(row.effectPara) ? (row.effectPara[0]?.[0] ?? 0) : 0;
  const quality = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, card)?.quality ?? 0;
  return [Number(num >= (row.effectSpend ?? 0)), row.star ?? 0, row.campType ?? 0, quality, card];
}

/** Sorts fragments of cards in place, the best first; those without a row stay where they are. */
export function sorCardSuiPian<Entry extends GoodsItem>(fragments: Entry[]): Entry[] {
  const ranks = new Map(fragments.map((fragment) => [fragment, ranksOf(fragment)]));
  return fragments.sort((a, b) => {
    const [ranksA, ranksB] = [ranks.get(a), ranks.get(b)];
    if (!ranksA || !ranksB) return 0;
    const at = ranksA.findIndex((rank, index) => rank !== ranksB[index]);
    return at < 0 ? 0 : ranksB[at]! - ranksA[at]!;
  });
}
