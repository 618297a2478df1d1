/** How the game modes hand out the fragments of artifacts and treasures. */
import type { Goods } from '@/config/tables';
import type { GoodContent } from '../../items/shops/define';
import { range } from '../../numbers';

export type Fragment = [id: number, quality: number];

const PACK = 10;
/** From this quality on, fragments are sold by the modes' shops instead of being given. */
const RARE = 5;

export const fragmentsToCompose = (quality: number): number => PACK * quality;

/** The prizes of a mode's milestones: packs that complete one common piece after another, lowest quality first. */
export const milestonePacks = (fragments: readonly Fragment[]): Goods[] =>
  fragments
    .filter(([, quality]) => quality < RARE)
    .sort((a, b) => a[1] - b[1])
    .flatMap(([id, quality]) => range(1, fragmentsToCompose(quality) / PACK).map((): Goods => [id, PACK]));

/**
 * Shop goods: one pack a period of each rare piece, for a mode's own currency. `numbers` has those of the goods by
 * fragment. A fragment that isn't listed gives its good its own.
 */
export const rarePacks = (
  fragments: readonly Fragment[],
  currency: number,
  numbers: Record<number, number>,
): GoodContent[] =>
  fragments
    .filter(([, quality]) => quality >= RARE)
    .sort((a, b) => a[1] - b[1])
    .map(([id, quality]) => [numbers[id] ?? id, [id, PACK], [currency, 400 * 2 ** (quality - RARE)], { maxNum: 1 }]); // prettier-ignore
