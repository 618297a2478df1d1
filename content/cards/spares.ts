import { CAMPTYPE } from '@/cards/cardTypes';
import { EBagType } from '@/core/constants/bagTypes';
import { EBagUseType, NO_SOURCES_ID } from '@/items/itemTypes';
import { items } from '../items/items';
import { range } from '../numbers';
import { t } from '../table';

/** Items that stand in for a card or for its fragments. */
export const universalCard = (star: number) => 52000 + star;
export const campFragment = (camp: number) => 61000 + camp;

const camps = [
  t('阴', 'Yin'), t('阳', 'Yang'), t('风', 'Wind'), t('火', 'Fire'), t('水', 'Water'), t('地', 'Earth'), t('圣', 'Saint'),
].map((name) => name.split('\u001F') as [string, string]); // prettier-ignore

const SOUL_SHOP = 3023;

const numerals = ['一', '二', '三', '四', '五', '六', '七', '八', '九'];

export default items([
  // It is never owned. The dialog of sources opens with it when the player is short of cards.
  {
    id: NO_SOURCES_ID,
    type: 0,
    quality: 4,
    icon: 'card-pick',
    effect: EBagUseType.ONLYSHOW,
    link: ['lyDFRecruit', 'lyZSD', SOUL_SHOP],
    name: t('神魔', 'Cards'),
    desc: t(
      '招魂可得新的神魔；多余的神魔升星之后，亦可作为材料。',
      'Summon more cards, or raise spare ones to the stars that you need.',
    ),
  },
  ...range(1, 9).map((star) => ({
    id: universalCard(star),
    type: EBagType.MATERIAL,
    quality: Math.min(star + 1, 6),
    star,
    icon: 'paper-windmill',
    name: t(`${numerals[star - 1]}星纸人`, `Paper figure (${star}-star)`),
    desc: t('升星时可代任意同星神魔。', 'Stands in for any card of as many stars when another rises.'),
  })),
  ...camps.map(([chinese, english], index) => ({
    id: campFragment(index + 1),
    type: EBagType.FRAGMENT,
    quality: index + 1 === CAMPTYPE.SHENG ? 6 : 4,
    star: index + 1 === CAMPTYPE.SHENG ? 5 : 3,
    icon: 'star-swirl',
    effect: EBagUseType.RANDOM_CARD,
    effectSpend: index + 1 === CAMPTYPE.SHENG ? 100 : 50,
    campType: index + 1,
    name: t(`${chinese}系神魂`, `${english} soul`),
    desc: t(
      `集满可随机唤来一位${chinese}系神魔。`,
      `With enough of them, a random ${english.toLowerCase()} card answers.`,
    ),
  })),
]);
