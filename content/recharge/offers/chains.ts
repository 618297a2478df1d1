// Packs that are sold one after another: the first-recharge chain and the subjects.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { ESubjectGiftType } from '@/recharge/offers/offerRows';
import { itemOf } from '../../cards/cards';
import { idsOf } from '../../ids';
import { parameters } from '../../parameters';
import { layer, layers, links } from '../../shell/link';
import { t, table, texts } from '../../table';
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
  SOUL_STONE,
  STAR_SOUL,
  THRESHOLD,
} from '../goods';
import { rewards, sales } from '../sale';

type Pack = [id: number, name: string, rule: string, money: number, goods: Goods[]];

const id = idsOf('recharge');
/** Late enough that a beginner has found their feet before the first offer appears. */
const FIRST_CHARGE_LEVEL = 15;

const firstRecharge: Pack[] = [
  [101, t('九尾来归', 'The fox comes home'), t('充值任意金额即可领取', 'Yours after any recharge'), 0, [[itemOf(3101), 1], [LAMP, 2], [JADE, 100]]],
  [102, t('青灯引路', 'Lamps for the road'), t('广结仙缘', 'Call more companions'), 6, [[LAMP, 3], [LANTERN, 5], [JADE, 60]]],
  [103, t('沧海龙吟', 'Song of the deep'), t('水系强攻，席卷全场', 'A dragon who sweeps the field'), 30, [[itemOf(5201), 1], [CORE, 10_000], [JADE, 300]]],
  [104, t('金丹在手', 'Elixirs in hand'), t('修为一日千里', 'Cultivate faster'), 68, [[ELIXIR, 4], [PILL, 10], [SAND, 5], [JADE, 680]]],
  [105, t('星河入怀', 'An armful of stars'), t('升星不再等待', 'Raise stars without waiting'), 98, [[STAR_SOUL, 100], [THRESHOLD, 200], [JADE, 980]]],
  [106, t('无月之夜', 'A moonless night'), t('暗影刺客，一击必杀', 'An assassin who strikes once'), 128, [[itemOf(1201), 1], [LAMP, 8], [JADE, 1280]]],
  [107, t('万宝归一', 'The last treasure'), t('心仪之物，任君挑选', 'Choose what you like'), 198, [[CHOICE, 3], [CASKET, 5], [LAMP, 10], [JADE, 1980]]],
]; // prettier-ignore

const subjects: { id: number; activityType: ESubjectGiftType; openTime: number; bg: number; formations?: [number, number][]; packs: Pack[] }[] = [
  { id: 1, activityType: ESubjectGiftType.SHENGXING, openTime: 1, bg: 1, formations: [[60, 51]], packs: [
    [11200, t('烛龙初醒', 'The dragon wakes'), t('火系强攻，焚尽八荒', 'Fire that spares nothing'), 68, [[itemOf(4201), 1], [STAR_SOUL, 30], [JADE, 680]]],
    [11201, t('添星一重', 'One star more'), t('备齐升星所需', 'What a star-up needs'), 98, [[STAR_SOUL, 100], [CORE, 25_000], [JADE, 980]]],
    [11202, t('烛照九幽', 'Light in the depths'), t('再得真身，直上高星', 'Two more for the high stars'), 198, [[itemOf(4201), 2], [STAR_SOUL, 120], [JADE, 1980]]],
  ] },
  { id: 2, activityType: ESubjectGiftType.HUNQI, openTime: 3, bg: 2, packs: [
    [11220, t('凝魂成石', 'Souls set in stone'), t('炼制魂器之始', 'The start of a soul weapon'), 30, [[SOUL_STONE, 3000], [CORE, 7500], [JADE, 300]]],
    [11221, t('百炼魂兵', 'A hundred forgings'), t('魂石满仓', 'Soul stones to spare'), 98, [[SOUL_STONE, 12000], [CASKET, 3], [JADE, 980]]],
  ] },
]; // prettier-ignore

function chain(type: ERechargeType, packs: Pack[]) {
  const offers = packs.map(([id, name, rule, money, goods]) => ({ id, name, rule, money, goods }));
  // The first-recharge steps have low ids, so texts and rewards take theirs from this system's block.
  const ownId = (offer: number) => id(11000 + (offer % 1000));
  const descOf = (index: number) =>
    index + 1 < packs.length
      ? t('仅此一次。入手之后，下一份礼包随即开启。', 'Offered once. Take it, and the next pack opens.')
      : t('仅此一次，也是最后一份。', 'Offered once, and the last of its line.');
  return {
    rows: offers.map((offer, index) => ({
      id: offer.id,
      nextShow: offers[index + 1]?.id ?? 0,
      txtDesc: ownId(offer.id),
    })),
    tables: [
      ...sales(offers.map(({ id, name, money }) => ({ id, name, money, type, limit: 1, reward: ownId(id) }))),
      rewards(offers.map(({ id, goods }) => ({ id: ownId(id), goods }))),
      table(
        EXlsName.TXT_DESC,
        offers.map(({ id, name, rule }, index) => ({ id: ownId(id), name, rule, desc: descOf(index) })),
      ),
    ],
  };
}

const first = chain(ERechargeType.FIRST_RECHARGE, firstRecharge);
const bySubject = subjects.map(({ id: type, packs }) => ({
  type,
  ...chain(
    ERechargeType.SUBJECT_SUB_ACTIVITY,
    packs.map(([number, ...pack]) => [id(number), ...pack]),
  ),
}));

export default [
  table(EXlsName.FIRST_CHARGE_NEW, first.rows),
  table(
    EXlsName.SUBJECT_ACTIVITY,
    subjects.map(({ packs: _packs, ...subject }) => subject),
  ),
  table(
    EXlsName.SUBJECT_SUB_ACTIVITY,
    bySubject.flatMap(({ type, rows }) => rows.map((row) => ({ ...row, type }))),
  ),
  ...[first, ...bySubject].flatMap(({ tables }) => tables),
];

export const popUp = parameters({ firstChargeLevel: FIRST_CHARGE_LEVEL });
export const ways = links([
  { id: 3065, key: 'lyActivityXRSC', name: t('首充', 'First recharge'), level: FIRST_CHARGE_LEVEL },
  { id: 3127, key: 'lyActivitySubjectGift', name: t('主题礼包', 'Themed packs'), level: 32 },
]);
export const frames = layers([layer('lyActivityXRSC', 3065), layer('lyActivitySubjectGift', 3127)]);

export const words = texts({
  LYACTIVITYXRSC_0: t('¥%s 购买', 'Buy for ¥%s'),
  LYACTIVITYXRSC_3: t('前往充值', 'Recharge'),
  LYACTIVITYXRSC_TITLES: [t('首充献礼', 'First recharge'), t('续充好礼', 'The next gift')],
  LYACTIVITYXRSC_DONE: t('礼包已全部购买', 'You have all of these packs'),
  LYACTIVITYXRSC_PREVIEW: t('试看', 'Preview'),
  SUBJECT_GIFT_TITLE: t('%s礼包', '%s packs'),
  SUBJECT_GIFT_KINDS: [
    t('升星', 'Star'),
    t('玉符', 'Jade'),
    t('魂器', 'Weapon'),
    t('勾玉', 'Magatama'),
    t('息壤', 'Soil'),
    t('法器', 'Tool'),
  ],
});
