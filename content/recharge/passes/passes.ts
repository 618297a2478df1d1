/*
 * Expands each series into passes, one for each price, and each pass into ten tiers with a free
 * and a premium reward. The tables, rewards and sales are then read off these two lists, so ids
 * and goals are computed in one place. Ids are built by adding offsets, which leaves fixed room
 * for tiers and places.
 */
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EPrivilegeType } from '@/battle/attributes/sources/recharge';
import { EBattlePassType, RechargeLink } from '@/recharge/rechargeTypes';
import { idsOf } from '../../ids';
import { pointId } from '../../shell/points';
import { t, table } from '../../table';
import { CASKET, CORE, ELIXIR, JADE, LAMP, LANTERN, PILL, STAR_SOUL, STONES, THRESHOLD } from '../goods';
import { rewards, sales } from '../sale';

/**
 * Turns a number of this module into an id of the recharge range.
 */
const id = idsOf('recharge');
/**
 * Premium rewards sit 50 above the free ones and passes of a series lie 100 apart, so 50 tiers or
 * more would make reward ids collide.
 */
const TIERS = 10;

/** The passes of a type follow one another on one counter; `step` is the distance between two tiers. */
const series = [
  { type: EBattlePassType.JING_JIE, name: t('境界战令', 'Realm pass'), link: RechargeLink.BATTLE_PASS, point: pointId('actorLevel'), step: 5, prices: [68, 128], privilegeType: EPrivilegeType.XIU_LIAN, privilegePara: 500, extras: [PILL, ELIXIR] },
  { type: EBattlePassType.CAMPTOWER, name: t('通天战令', 'Tower pass'), link: 'lyBattlePassCampTower' as const, point: pointId('campTower'), step: 10, prices: [68, 128], privilegeType: EPrivilegeType.CAMP_TOWER, privilegePara: 1, extras: [LANTERN, LAMP] },
  { type: EBattlePassType.BUZHOUSHAN, name: t('不周战令', 'Mountain pass'), link: 'lyBattlePassBuZhouShan' as const, point: pointId('buZhouShanMax'), step: 12, prices: [98], privilegeType: EPrivilegeType.BU_ZHOU_SHAN, privilegePara: 1000, extras: [LANTERN, CASKET] },
  { type: EBattlePassType.DAYUZHISHUI, name: t('治水战令', 'Flood pass'), link: 'lyBattlePassDaYuZhiShui' as const, point: pointId('dyzsBaseMax'), step: 4, prices: [98], privilegeType: EPrivilegeType.DYZS, privilegePara: 1000, extras: [LANTERN, CASKET] },
]; // prettier-ignore

const passes = series.flatMap(({ prices, ...kind }) =>
  prices.map((money, place) => ({
    ...kind,
    money,
    id: 1001 + 100 * kind.type + place,
    pay: id(20000 + 1000 * kind.type + 100 * place),
    start: place * TIERS * kind.step,
  })),
);

/**
 * Goals continue from pass to pass. The first realm pass has goals 5 to 50; the second starts at 1
 * * 10 * 5 = 50, so its goals run from 55 to 100.
 */
const tiers = passes.flatMap(({ id: passId, pay, money, start, step, extras }) =>
  Array.from({ length: TIERS }, (_, index) => {
    // Counting from 1 keeps `pay + tier` off `pay` itself, which is the reward id of the sale.
    const tier = index + 1;
    // Tiers 5 and 10 are big: they double the premium jade and pay the second of the `extras`, so
    // a series needs two.
    const isBig = tier % 5 === 0;
    // Small tiers take one of these in turn: stones at tier 1, cores at 2, threshold items at 3,
    // then stones again at 4. Big tiers pay star souls instead.
    const free: Goods[] = [[STONES, 1500 * money], [CORE, 25 * money], [THRESHOLD, 20]]; // prettier-ignore
    const paid: Goods[] = [[JADE, (isBig ? 10 : 5) * money], [extras[Number(isBig)]!, 3]]; // prettier-ignore
    return {
      row: { id: 100 * passId + tier, passId, para: start + step * tier, commonReward: pay + tier, payReward: pay + 50 + tier, isPop: Number(tier === TIERS) },
      free: isBig ? ([[STAR_SOUL, 10]] satisfies Goods[]) : [free[index % free.length]!],
      paid,
    }; // prettier-ignore
  }),
);

/**
 * The sale's id is the pass's `pay`, and its goods are granted apart from the tiers: 680 jade and
 * two lamps for a pass of 68.
 */
export default [
  table(
    EXlsName.BATTLE_PASS,
    passes.map(({ id, type, point, pay, start, privilegeType, privilegePara }) => ({
      id,
      type,
      point,
      pay,
      payReturn: pay,
      privilegeType,
      privilegePara,
      // A later pass appears when the one before it is climbed.
      ...(start > 0 && { points: point, para: start }),
    })),
  ),
  table(
    EXlsName.BATTLE_PASS_REWARD,
    tiers.map(({ row }) => row),
  ),
  rewards(tiers.map(({ row, free }) => ({ id: row.commonReward, goods: free }))),
  rewards(tiers.map(({ row, paid }) => ({ id: row.payReward, goods: paid }))),
  ...sales(
    passes.map(({ pay, name, money }) => ({
      id: pay,
      type: ERechargeType.BATTLE_PASS,
      name,
      money,
      limit: 1,
      goods: [[JADE, 10 * money], [LAMP, 2]], // prettier-ignore
    })),
  ),
];

/**
 * One notice for each series, not for each pass, and all of them share a single text row.
 */
export const notices = [
  table(
    'accumulatePop',
    series.map(({ type, link }) => ({ id: type, type, item: JADE, linkId: link, txtDesc: id(20000) })),
  ),
  table(EXlsName.TXT_DESC, [{ id: id(20000), desc: t('战令已累积%s%s', 'Your pass holds %s %s') }]),
];
