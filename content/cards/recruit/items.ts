/*
 * Defines the items used for summoning and wishing, along with the helpers that pick cards by
 * quality and find the item that grants a card. Four fixed items come first in the exported list,
 * followed by a five-star item for each card of SHEN quality. Those rows take their ids from
 * `rareItemOf`, which the draw pools and the wish rewards call as well, so a reward and its row
 * agree.
 */
import { ECardQuality } from '@/cards/cardTypes';
import { ENERGY_ITEM, RARE_STAR } from '@/cards/recruit/drawRules';
import { EBagType } from '@/core/constants/bagTypes';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { t } from '../../table';
import { type Card, cards, initialStarOf, itemOf } from '../cards';

const id = idsOf('recruit');

export const WISH_STAR = id(1);
export const JIGSAW_PIECE = id(2);
export const SWAP_MIRROR = id(3);
export const WISH_COIN = 217;

/**
 * The order of `from` is kept, and the exchange in wish.ts relies on it when it takes the first
 * three cards.
 */
export const ofQuality = (quality: ECardQuality, from: readonly Card[] = cards): Card[] =>
  from.filter((card) => Number(card.quality) === quality);

/** The item that gives a god or a saint with five stars. */
export const rareItemOf = (card: Card): number =>
  initialStarOf(card.quality) >= RARE_STAR ? itemOf(card.id) : id(10000 + card.id);

/**
 * A card that starts below RARE_STAR gets an id of its own: card 42 would give id(10042). The
 * generated rows presume this of SHEN cards, since otherwise a row would reuse the id of the
 * card's ordinary item.
 */
export default items([
  {
    id: ENERGY_ITEM,
    type: EBagType.OTHER,
    quality: 5,
    icon: 'round-potion.gold',
    link: ['lyDFRecruit'],
    name: t('召唤能量', 'Summoning energy'),
    desc: t(
      '每次召唤余下的灵光。积满一瓶，可唤五星神魔。',
      'Each summons leaves a little. A full flask calls a five-star card.',
    ),
  },
  {
    id: WISH_STAR,
    type: EBagType.PROP,
    quality: 5,
    icon: 'falling-star.violet',
    link: ['lyActivityWishCard', 'lyActivityWishCard:2'],
    name: t('祈愿星', 'Wishing star'),
    desc: t('投入心愿池，可祈愿一次。', 'Drop it into the well to make one wish.'),
  },
  {
    id: JIGSAW_PIECE,
    type: EBagType.PROP,
    quality: 4,
    icon: 'jigsaw-piece.azure',
    link: ['lyActivityWishCard:3'],
    name: t('心愿碎片', 'Wish piece'),
    desc: t('可揭开心愿图的一角。', 'It uncovers one part of the wish picture.'),
  },
  {
    id: SWAP_MIRROR,
    type: EBagType.PROP,
    quality: 4,
    icon: 'mirror-mirror.violet',
    link: ['lyDFGuanShenTai'],
    name: t('易形镜', 'Mirror of change'),
    desc: t('镜中照出的，是同阵营的另一位神魔。', 'It reflects another card of the same camp.'),
  },
  ...ofQuality(ECardQuality.SHEN).map((card) => ({
    id: rareItemOf(card),
    type: EBagType.CARD,
    quality: 5,
    star: RARE_STAR,
    icon: card.figure,
    effectPara: [[card.id, 1]],
    campType: card.camp,
    name: card.name,
    desc: t('五星真身，得之即可结缘。', 'It comes to you with five stars.'),
  })),
]);
