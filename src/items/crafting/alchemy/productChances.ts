import { gxls } from '@/game';
import '../makeAccessor';
import { makeMgr } from '../makeMgr';
import { chancesOf, slotsOf } from '../makeRules';
import type { EMakeType, RecipeRow } from '../makeTypes';

/** Each product's chance in percent. A running job's materials win over `choice`; an unchosen slot counts as its first. */
export function productChances(
  type: EMakeType,
  recipe: RecipeRow,
  choice: readonly number[] = [],
): { id: number; chance: number }[] {
  const job = makeMgr.getMakeData(type);
  const used = (job?.curTuZhiId === recipe.id && job.idxArr) || choice;
  const idxArr = slotsOf(recipe).map((_, slot) => Math.max(0, used[slot] ?? 0));
  const { product } = gxls.getter.getMakeInfo(type, recipe.id, 1, idxArr);
  return chancesOf(product.map(({ weight }) => weight)).map((chance, index) => ({ id: product[index].id, chance }));
}
