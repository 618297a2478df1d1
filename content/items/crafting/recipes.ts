/** The recipes of alchemy, with the scrolls that teach them. */
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EMakeLink, EMakeType, type RecipeRow } from '@/items/crafting/makeTypes';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { attributePill, BREAK_PILL } from '../../growth/cultivation/pills';
import { idsOf } from '../../ids';
import { t, table } from '../../table';
import { items } from '../items';
import { type GoodContent, goods } from '../shops/define';
import { foundAt } from '../sources';

const id = idsOf('items');
const [STONES, JADE, IRON, FROST, DRAGON_SAND, HERB, LOTUS] = [201, 202, 3101, 3102, 3103, 3104, 3105];
const [ROOT, BREATH, NINEFOLD, GOLDEN] = [1001, 1002, 1003, 1004];

/** By grade: the player level, the coins and minutes of a piece, and the price and colour of a scroll. */
const grades: { level: number; coins: number; minutes: number; price: Goods; colour: string }[] = [
  { level: 12, coins: 100, minutes: 1, price: [STONES, 1000], colour: 'jade' },
  { level: 20, coins: 500, minutes: 10, price: [STONES, 20000], colour: 'azure' },
  { level: 30, coins: 2000, minutes: 30, price: [JADE, 200], colour: 'violet' },
  { level: 40, coins: 8000, minutes: 120, price: [JADE, 600], colour: 'gold' },
];

/** `good` is the number of the good that sells its scroll. */
type Recipe = Pick<RecipeRow, 'id' | 'quality' | 'product' | 'material1' | 'material2'> & {
  good: number;
  name: string;
};

/** The rarer alternative of a slot raises the chances of the better pills. */
const recipes: Recipe[] = [
  { id: 1, good: 50000, quality: 1, name: t('培元丹方', 'Recipe: root pill'), product: [[ROOT, 1, 70], [BREATH, 1, 26], [NINEFOLD, 1, 4], [GOLDEN, 1, 0]], material1: [[HERB, 2], [LOTUS, 1, 0, 80, 45, 5]] },
  { id: 2, good: 50001, quality: 2, name: t('聚气丹方', 'Recipe: breath pill'), product: [[BREATH, 1, 80], [NINEFOLD, 1, 18], [GOLDEN, 1, 2]], material1: [[HERB, 6], [LOTUS, 1, 0, 20, 4]], material2: [[IRON, 3], [FROST, 1, 0, 10, 2]] },
  { id: 3, good: 50002, quality: 3, name: t('九转丹方', 'Recipe: ninefold pill'), product: [[NINEFOLD, 1, 90], [GOLDEN, 1, 10]], material1: [[HERB, 20], [LOTUS, 3, 0, 10]], material2: [[FROST, 3], [DRAGON_SAND, 1, 0, 10]] },
  { id: 4, good: 50003, quality: 4, name: t('太清丹方', 'Recipe: golden elixir'), product: [[GOLDEN, 1, 1]], material1: [[LOTUS, 8]], material2: [[DRAGON_SAND, 4]] },
  { id: 1001, good: 50004, quality: 1, name: t('长生丹方', 'Recipe: pill of life'), product: [[attributePill(2), 1, 1]], material1: [[HERB, 40], [LOTUS, 4]] },
  { id: 1002, good: 50005, quality: 2, name: t('金刚丹方', 'Recipe: pill of iron'), product: [[attributePill(3), 1, 1]], material1: [[HERB, 30], [LOTUS, 3]], material2: [[IRON, 20]] },
  { id: 1003, good: 50006, quality: 2, name: t('清心丹方', 'Recipe: pill of calm'), product: [[attributePill(4), 1, 1]], material1: [[HERB, 30], [LOTUS, 3]], material2: [[FROST, 5]] },
  { id: 1004, good: 50007, quality: 3, name: t('烈阳丹方', 'Recipe: pill of strength'), product: [[attributePill(1), 1, 1]], material1: [[HERB, 40], [LOTUS, 4]], material2: [[DRAGON_SAND, 2]] },
  { id: 1005, good: 50008, quality: 4, name: t('渡厄丹方', 'Recipe: storm pearl'), product: [[BREAK_PILL, 1, 1]], material1: [[LOTUS, 10]], material2: [[FROST, 20], [DRAGON_SAND, 5]] },
]; // prettier-ignore

/** The scroll that teaches a recipe. */
export const scrollOf = (recipe: number): number => id(50000 + recipe);

const item = EXlsName.GLOBAL_ITEM;

export default [
  table(
    EXlsName.MEDICINE_MAKE,
    recipes.map(({ good: _good, name: _name, ...row }): RecipeRow => {
      const { level, coins, minutes } = grades[row.quality - 1];
      return {
        ...row,
        levelUnlock: level,
        itemUnlock: [[scrollOf(row.id), 1]],
        spend: [[STONES, coins]],
        time: 60 * minutes,
      };
    }),
    { itemUnlock: item, material1: item, material2: item, product: item },
  ),
  ...items(
    recipes.map(({ id: recipe, quality, name }) => ({
      id: scrollOf(recipe),
      type: EBagType.MATERIAL,
      quality: quality + 1,
      icon: `scroll-unfurled.${grades[quality - 1].colour}`,
      tuZhiType: EMakeType.LIAN_DAN,
      name,
      desc: t('在炼丹房研读，即可永久习得此方。', 'Study it at the furnace to learn the recipe for good.'),
    })),
  ),
  ...goods(
    EShopId.SHOP1,
    id,
    recipes.map(({ good, id: recipe, quality }): GoodContent => [
      good,
      [scrollOf(recipe), 1],
      grades[quality - 1].price,
    ]),
    { refreshType: EShopRefreshType.MONTH, maxNum: 1 },
  ),
  foundAt(EMakeLink.ALCHEMY, [...new Set(recipes.flatMap(({ product }) => product.map(([pill]) => pill)))]),
];
