// The baskets from the merchant's boat: packs of which the player chooses the contents.
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { ETemplateActivity, ETemplateActivityId } from '@/core/constants/activities';
import { ERechargeType } from '@/core/constants/recharge';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { SWAP_MIRROR } from '../../../cards/recruit/items';
import {
  CASKET,
  CHOICE,
  CORE,
  ELIXIR,
  JADE,
  LAMP,
  LANTERN,
  PILL,
  SAND,
  STAR_SOUL,
  STONES,
  THRESHOLD,
} from '../../../recharge/goods';
import { layer, layers, links } from '../../../shell/link';
import { t, table, texts } from '../../../table';
import { choicePacks } from './define';

const PART = 8001;
const LINK = 3173;
const { DAY, ACTIVITY } = ELimitTimeType;

/** Supplies for cultivation, for the cards and for their gear. */
const supplies = (scale: number): Goods[] => [[PILL, 5 * scale], [CORE, 1000 * scale], [STONES, 50_000 * scale], [THRESHOLD, 10 * scale], [LANTERN, scale]]; // prettier-ignore
const calls = (scale: number): Goods[] => [[LAMP, scale], [STAR_SOUL, 4 * scale], [SWAP_MIRROR, 3 * scale], [SAND, 2 * scale]]; // prettier-ignore
const treasures = (scale: number): Goods[] => [
  [CHOICE, scale],
  [CASKET, 2 * scale],
  [ELIXIR, scale],
];

const packs = choicePacks(ERechargeType.JRZX, [
  { number: 4400, name: t('尝鲜', 'A taste'), money: 0, limit: 1, limitType: DAY, groups: [supplies(1)], goods: [[STONES, 25_000], [CORE, 250], [LANTERN, 1]], multiple: 100 },
  { number: 4401, name: t('易货', 'Barter'), money: 0, price: [[STONES, 500_000]], limit: 1, limitType: ACTIVITY, groups: [calls(1)], goods: [[CORE, 1000], [THRESHOLD, 10], [LANTERN, 2]], multiple: 150 },
  { number: 4402, name: t('竹篮', 'Bamboo basket'), money: 6, limit: 3, limitType: ACTIVITY, groups: [supplies(3), calls(1)], goods: [[JADE, 60], [STONES, 50_000], [LANTERN, 1]], multiple: 300 },
  { number: 4403, name: t('藤篮', 'Wicker basket'), money: 30, limit: 3, limitType: ACTIVITY, groups: [supplies(8), calls(4)], goods: [[JADE, 300], [STONES, 150_000], [THRESHOLD, 20], [LANTERN, 3]], multiple: 350 },
  { number: 4404, name: t('漆篮', 'Lacquered basket'), money: 68, limit: 2, limitType: ACTIVITY, groups: [supplies(15), calls(8), treasures(1)], goods: [[JADE, 680], [STONES, 300_000], [CORE, 2500], [LAMP, 2]], multiple: 400 },
  { number: 4405, name: t('锦篮', 'Brocade basket'), money: 128, limit: 2, limitType: ACTIVITY, groups: [supplies(30), calls(15), treasures(2)], goods: [[JADE, 1280], [STONES, 500_000], [CORE, 5000], [LAMP, 4], [STAR_SOUL, 20]], multiple: 450 },
]); // prettier-ignore
export const baskets = packs.tables;

export default [
  table(EXlsName.TEMPLATE_ACTIVITY, [
    { id: ETemplateActivityId.JRZX, activityType: ETemplateActivity.JRZX, subActivity: PART, _templateSub: `lyOptionalGift_${PART}` },
  ]),
  table(EXlsName.TEMPLATE_SUB_ACTIVITY, [{ id: PART, type: ETemplateSubActivity.RECHARGE_OPTION, items: [packs.ids] }]),
]; // prettier-ignore

export const ways = links([
  {
    id: LINK,
    key: 'lyOptionalGift',
    name: t('随心篮', 'Baskets of choice'),
    level: 56,
    openDay: 19,
    rule: t(
      '货船靠岸，只停三日。篮中空格由你挑选，其余之物随篮奉送。\n所选只在当日有效，次日须重新挑选。',
      'The merchant’s boat lies at the landing for three days. You choose what goes into the empty places of a basket, and the rest comes with it.\nA choice holds for one day. On the next day you choose anew.',
    ),
  },
]);
export const frame = layers([layer('lyOptionalGift', LINK)]);

export const words = texts({
  LYOPTIONALGIFT_0: '×%s',
  LYOPTIONALGIFT_1: t('收下', 'Take it'),
  LYOPTIONALGIFT_2: t('¥%s 购买', 'Buy for ¥%s'),
  LYOPTIONALGIFT_3: t('%s 换取', 'Trade for %s'),
  LYOPTIONALGIFT_6: t('随心挑选', 'Your choice'),
  LYOPTIONALGIFT_7: t('篮中还有空格', 'The basket still has an empty place'),
  LYOPTIONALGIFT_8: t('超值%s%%', 'Worth %s%%'),
  LYOPTIONALGIFT_9: t('剩余%s', '%s left'),
  LYOPTIONALGIFT_10: t('%s限购 <color=#%s>%s/%s</color>', '%s: <color=#%s>%s/%s</color>'),
  LYOPTIONALGIFT_11: [
    '',
    t('每日', 'Today'),
    t('每周', 'This week'),
    t('每月', 'This month'),
    t('永久', 'For good'),
    t('本次', 'This visit'),
  ],
  BASKET_EMPTY: t('货船已经离岸', 'The boat has sailed'),
});
