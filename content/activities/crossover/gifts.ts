// What the guests bring: the sign-in, the star gifts, the pass and the packs.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { itemOf } from '../../cards/cards';
import { range } from '../../numbers';
import {
  CASKET,
  CHOICE,
  CORE,
  ELIXIR,
  JADE,
  LAMP,
  LANTERN,
  SAND,
  STAR_SOUL,
  STONES,
  THRESHOLD,
} from '../../recharge/goods';
import { rewards, sales } from '../../recharge/sale';
import { t, table } from '../../table';
import { parametersIn } from '../define';
import { GUEST_TICKET } from '../template/wishes/tickets';
import { guests, id, PASS, PEARL } from './define';

const { DAY, ACTIVITY } = ELimitTimeType;

// --- A cup of tea with each guest

export const days = (
  [[GUEST_TICKET, 2], [PEARL, 12], [LAMP, 1], [PEARL, 16], [CASKET, 1], [PEARL, 20], [GUEST_TICKET, 4]] satisfies Goods[]
).map((goods, index) => ({ id: id(200 + index), day: index + 1, goods: [goods as Goods] })); // prettier-ignore

export const signIn = [
  table(
    EXlsName.SIGN_IN_ACTIVITY,
    days.map((row) => ({ id: row.id, step: 1, day: row.day, reward: row.id })),
    { reward: EXlsName.GLOBAL_REWARD },
  ),
  rewards(days),
];

// --- The star gifts. Each has a RECHARGE row with the same id.

export const stars: { id: number; star: number; money: number; free: Goods; paid: Goods[] }[] = [
  { id: id(301), star: 6, money: 6, free: [LANTERN, 2], paid: [[JADE, 60], [CORE, 2500]] },
  { id: id(302), star: 8, money: 18, free: [CORE, 2500], paid: [[JADE, 180], [LAMP, 3]] },
  { id: id(303), star: 9, money: 30, free: [LAMP, 1], paid: [[JADE, 300], [STAR_SOUL, 20]] },
  { id: id(304), star: 10, money: 68, free: [GUEST_TICKET, 1], paid: [[JADE, 680], [THRESHOLD, 60]] },
  { id: id(305), star: 12, money: 98, free: [GUEST_TICKET, 2], paid: [[JADE, 980], [CHOICE, 1], [SAND, 5]] },
  { id: id(306), star: 14, money: 128, free: [CHOICE, 1], paid: [[JADE, 1280], [CHOICE, 2], [ELIXIR, 2]] },
]; // prettier-ignore
const freeStar = (star: number) => id(320 + star);
/** Its gift for sale holds the chosen card. */
const WITH_CARD = { tier: id(304), num: 2 };

export const starGifts = [
  table(
    EXlsName.STAR_LEVEL_UP,
    stars.map((row) => ({ id: row.id, star: row.star, payReward: row.id, commonReward: freeStar(row.star) })),
    { id: EXlsName.RECHARGE, payReward: EXlsName.GLOBAL_REWARD, commonReward: EXlsName.GLOBAL_REWARD },
  ),
  ...sales(
    stars.map(({ id: pay, star, money, paid }) => ({
      id: pay,
      money,
      goods: paid,
      limit: 1,
      limitType: ACTIVITY,
      name: t(`天外贺礼·${star}星`, `Guests’ gift of ${star} stars`),
      type: ERechargeType.LDHD_STAR,
    })),
  ),
  rewards(stars.map(({ star, free }) => ({ id: freeStar(star), goods: [free] }))),
  parametersIn(EXlsName.LIMIT_ACTIVITY_PARA, {
    choose: guests.map((card, index) => [card, index, itemOf(card)]),
    starGiftSpecial: [[WITH_CARD.tier, WITH_CARD.num]],
  }),
];

// --- The pass: each day opens a tier

const tiers: [free: Goods[], paid: Goods[]][] = [
  [[[STONES, 100_000]], [[JADE, 200], [GUEST_TICKET, 1]]],
  [[[PEARL, 6]], [[JADE, 200], [CASKET, 1]]],
  [[[LAMP, 1]], [[JADE, 200], [GUEST_TICKET, 1]]],
  [[[CORE, 2000]], [[JADE, 300], [LAMP, 3]]],
  [[[PEARL, 8]], [[JADE, 200], [GUEST_TICKET, 2]]],
  [[[ELIXIR, 1]], [[JADE, 200], [STAR_SOUL, 20]]],
  [[[GUEST_TICKET, 1]], [[JADE, 500], [CHOICE, 1]]],
]; // prettier-ignore
const freeTier = (day: number) => PASS + 10 + day;
const paidTier = (day: number) => PASS + 20 + day;

export const pass = [
  table(EXlsName.BATTLE_PASS, [{ id: PASS, type: 0, point: 0, pay: PASS, payReturn: PASS }]),
  table(
    EXlsName.BATTLE_PASS_REWARD,
    range(1, tiers.length).map((day) => ({
      id: PASS + day,
      passId: PASS,
      para: day,
      commonReward: freeTier(day),
      payReward: paidTier(day),
    })),
    { commonReward: EXlsName.GLOBAL_REWARD, payReward: EXlsName.GLOBAL_REWARD },
  ),
  rewards(
    tiers.flatMap(([free, paid], index) => [
      { id: freeTier(index + 1), goods: free },
      { id: paidTier(index + 1), goods: paid },
    ]),
  ),
  ...sales([
    {
      id: PASS,
      type: ERechargeType.LDHD_PASS,
      money: 68,
      limit: 1,
      limitType: ACTIVITY,
      name: t('云游帖', 'Pass of the clouds'),
      goods: [[JADE, 680]],
    },
  ]),
];

// --- The packs for those who write letters

export const packs = [
  { id: id(401), name: t('一纸云笺', 'A sheet of cloud'), money: 0, limit: 1, limitType: DAY, goods: [[PEARL, 2], [STONES, 25_000]] },
  { id: id(402), name: t('珠换信笺', 'Letters for pearls'), money: 0, price: [[PEARL, 30]], limit: 3, limitType: ACTIVITY, goods: [[GUEST_TICKET, 2]] },
  { id: id(403), name: t('短笺', 'Short letter'), money: 6, limit: 1, limitType: DAY, goods: [[GUEST_TICKET, 1], [JADE, 60]] },
  { id: id(404), name: t('长信', 'Long letter'), money: 30, limit: 3, limitType: ACTIVITY, goods: [[GUEST_TICKET, 3], [JADE, 300], [LAMP, 1]] },
  { id: id(405), name: t('锦书', 'Letter on brocade'), money: 68, limit: 3, limitType: ACTIVITY, goods: [[GUEST_TICKET, 7], [JADE, 680], [PEARL, 20]] },
  { id: id(406), name: t('请柬全册', 'Book of invitations'), money: 128, limit: 2, limitType: ACTIVITY, goods: [[GUEST_TICKET, 14], [JADE, 1280], [CHOICE, 1]] },
] satisfies { goods: Goods[]; price?: Goods[]; [field: string]: unknown }[]; // prettier-ignore

export default sales(packs.map((pack) => ({ ...pack, type: ERechargeType.LDHD_LIBAO })));
