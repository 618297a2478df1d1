/*
 * Registers the ways into the summoning, altar and wishing screens. Several links open the same
 * screen key and differ in the tab or pool that their `param` selects; the layers then group the
 * link ids under their screen, and name the item monitor rows defined at the end. Tasks in wish.ts
 * point at some of these links by number, such as 2003 and 7405 to 7407, so the ids must not be
 * changed here alone.
 */
import { EXlsName } from '@/config/xlsName';
import { idsOf } from '../../ids';
import { layer, layers, links, tab } from '../../shell/link';
import { t, table } from '../../table';
import { JIGSAW_PIECE, SWAP_MIRROR, WISH_STAR } from './items';

const id = idsOf('recruit');
/**
 * The cast keeps `pos` a list of exactly one pair; without it TypeScript would infer number[][].
 */
const bar = (own: number, ...items: number[]) => ({ id: id(own), items, pos: [[0, 0]] as [[number, number]] });
/**
 * Spread into each of the four wish links, so a change of level here reaches them all.
 */
const wish = { key: 'lyActivityWishCard', level: 25 };
/** Opens the summoning terrace on one of its pools. */
const pool = (type: number) => ({ key: 'lyDFRecruit', param: JSON.stringify({ idx: 0, data: { type } }) });
/**
 * The text repeats figures that are set in wish.ts, such as one free draw and 10 coins a draw, and
 * has to be edited along with them.
 */
const wishRule = t(
  '选定一位神魔为心愿，每次祈愿都可能得偿所愿，达到保底次数必得。\n每日有一次免费祈愿；其后先用祈愿星，再用仙玉。\n每次祈愿获得10心愿币，可在兑换中使用。\n拼图、礼包与兑换次数每期重置，心愿与保底进度保留。',
  'Choose a card as your wish. Any draw may grant it, and the guarantee always does.\nOne draw a day is free. Further draws take wishing stars, then jade.\nEach draw gives 10 wishing coins for the exchange.\nThe jigsaw, the packs and the exchange reset with each round. Your wish and its counter stay.',
);

/**
 * The percentages in the summoning rule repeat those in pools.ts by hand; the 6% for five stars in
 * the third pool is 4.5 and 1.5 added together. The entries of `itemMonitor` line up with the link
 * ids of their layer: of the four wish links, the first three take id(2) and the jigsaw, 7404,
 * takes id(3), the bar that shows jigsaw pieces.
 */
export default [
  ...links([
    {
      id: 2003,
      key: 'lyDFRecruit',
      name: t('招魂台', 'Summoning terrace'),
      rule: t(
        '普通召唤：2星66%，3星30%，4星3.5%，5星0.5%。\n爱心召唤：2星55%，3星37%，4星7%，5星1%。\n高级召唤：3星70%，4星24%，5星6%；20次之内必得5星，首次必得4星。\n免费次数每日零点恢复。每次召唤都会积攒能量，积满可召唤5星神魔。',
        'Lantern: 2 stars 66%, 3 stars 30%, 4 stars 3.5%, 5 stars 0.5%.\nFriendship: 2 stars 55%, 3 stars 37%, 4 stars 7%, 5 stars 1%.\nNine Depths: 3 stars 70%, 4 stars 24%, 5 stars 6%, and a five-star card within every 20 summons. The very first gives 4 stars.\nFree summons return at midnight. Each summons adds energy, and a full flask calls a five-star card.',
      ),
    },
    { ...pool(0), id: 7405, name: t('普通召唤', 'Lantern summons') },
    { ...pool(1), id: 7406, name: t('爱心召唤', 'Friendship summons') },
    { ...pool(2), id: 7407, name: t('高级召唤', 'Nine Depths summons') },
    {
      id: 2011,
      key: 'lyDFGuanShenTai',
      opening: {
        id: 9,
        icon: 'fire-shrine',
        name: t('观神台', 'God terrace'),
        desc: t('地水火风，各有其主。', 'Earth, water, fire and wind each have their own.'),
        door: [
          'lyDFMain',
          'altars',
          t('缺哪个阵营，就去哪座坛召唤。', 'Summon at the altar of the camp that your team lacks.'),
        ],
      },
      level: 22,
      name: t('观神台', 'God terrace'),
      rule: t(
        '地、水、火、风四坛，各召本阵营神魔，每日次数分别计算。',
        'Each of the four altars calls cards of its own camp, and has its own daily limit.',
      ),
    },
    {
      id: 7401,
      key: 'lyDFGuanShenTai',
      level: 22,
      param: tab(1),
      name: t('神魔置换', 'Card swap'),
      rule: t(
        '地、水、火、风阵营的4至6星神魔，可置换为同阵营的另一位，星级与等级不变。',
        'A card of earth, water, fire or wind with 4 to 6 stars can be swapped for another of its camp. Stars and level stay the same.',
      ),
    },
    {
      ...wish,
      id: 3060,
      notice: 1,
      news: t('心有所念，必有回响。', 'Name the one you are waiting for.'),
      name: t('心愿神魔', 'Wishing well'),
      rule: wishRule,
    },
    { ...wish, id: 7402, param: tab(1), name: t('心愿兑换', 'Wish exchange'), rule: wishRule },
    { ...wish, id: 7403, param: tab(2), name: t('心愿任务', 'Wish tasks'), rule: wishRule },
    { ...wish, id: 7404, param: tab(3), name: t('心愿拼图', 'Wish jigsaw'), rule: wishRule },
  ]),
  layers([
    layer('lyDFRecruit', 2003, 11),
    { ...layer('lyDFGuanShenTai', [2011, 7401]), itemMonitor: [11, id(1)] },
    { ...layer('lyActivityWishCard', [3060, 7402, 7403, 7404]), itemMonitor: [id(2), id(2), id(2), id(3)] },
  ]),
  table(EXlsName.ITEM_MONITOR, [bar(1, SWAP_MIRROR, 202), bar(2, WISH_STAR, 202), bar(3, JIGSAW_PIECE, WISH_STAR)]),
];
