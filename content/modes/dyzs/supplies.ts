import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { items } from '../../items/items';
import { foundAt } from '../../items/sources';
import { parameters } from '../../parameters';
import { t, table } from '../../table';
import { cores, deepLamps, id as trialId, jade, lanterns, starSouls, stones, thresholdStones } from '../trials/define';

/** The flood's part of the trials' ids. */
export const id = (offset: number): number => trialId(77_000 + offset);

export const LINK = 1007;
export const [HERB, POISON, TOKEN] = [id(1), id(2), id(3)];

const offers: [number: number, item: Goods, price: Goods, discount?: number][] = [
  [1, deepLamps(1), jade(160), 8],
  [2, lanterns(2), stones(40_000)],
  [3, starSouls(10), jade(70), 7],
  [4, thresholdStones(40), jade(50), 5],
  [5, cores(2000), stones(30_000), 6],
  [6, [HERB, 1], stones(20_000)],
];
const goods = offers.map(([number, item, price, discount]) => ({
  id: id(number),
  shopId: 0,
  items: [item],
  price: [price],
  ...(discount && { discount }),
}));

export default [
  ...items([
    { id: HERB, type: 1, icon: 'health-potion.jade', quality: 3, name: t('回春露', 'Spring dew'), desc: t('在大禹治水中治疗或复活一名神魔。', 'Heals or revives a card in the flood.') },
    { id: POISON, type: 1, icon: 'poison-bottle.violet', quality: 4, name: t('相柳毒', 'Serpent venom'), desc: t('在大禹治水中毒伤本层水妖。', 'Poisons the monsters of a floor in the flood.') },
    { id: TOKEN, type: 1, icon: 'wax-seal.gold', quality: 4, name: t('行商令', 'Trade token'), desc: t('为治水商铺添一件货物。', 'Adds an offer to the river shop.') },
  ]), // prettier-ignore
  foundAt(LINK, [HERB, POISON, TOKEN]),
  table(EXlsName.SHOP_ITEMS, goods, { items: EXlsName.GLOBAL_ITEM, price: EXlsName.GLOBAL_ITEM }),
  parameters({
    dyzsSkipUnlock: 3,
    dyzsPoisonMax: 5,
    dyzsTreatMax: 10,
    dyzsReviveMax: 2,
    dyzsPoisonItem: [[POISON, 1]],
    dyzsTreatItem: [[HERB, 1]],
    dyzsShopItem: [[TOKEN, 1]],
    dyzsPoisonSpend: [jade(30)],
    dyzsPoisonRate: 3000,
    dyzsTreatRate: 5000,
    dyzsGoods: goods.map((good) => good.id),
  }),
];
