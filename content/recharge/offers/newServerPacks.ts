// The discount packs of a server's first week: their rows, schedule, way in and texts.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { hubCards, turns } from '../../activities/define';
import { idsOf } from '../../ids';
import { layer, layers, links } from '../../shell/link';
import { t, table, texts } from '../../table';
import { CASKET, CHOICE, CORE, ELIXIR, JADE, LAMP, LANTERN, PILL, STAR_SOUL, STONES, THRESHOLD } from '../goods';
import { MONEY_BAR } from '../links';
import { sales } from '../sale';

/**
 * The link row, the layer and the hub card below all take this id, so a change here moves them
 * together.
 */
const LINK = 8520;
/**
 * Pack 1 gets number 10000 in the recharge range and pack 5 gets 10004. One id serves as both sale
 * and reward, because sales() stores a pack's goods under the id of its sale.
 */
const payOf = (pack: number) => idsOf('recharge')(9999 + pack);

/**
 * A `money` of 0 makes a free pack. In the paid packs the jade is ten times the price, so 30 buys
 * 300. `limit` counts purchases a day and goes into both the pack's row and its sale.
 */
const packs: { id: number; name: string; money: number; limit: number; goods: Goods[] }[] = [
  { id: 1, name: t('初来乍到', 'A warm welcome'), money: 0, limit: 1, goods: [[STONES, 5000], [CORE, 100]] },
  { id: 2, name: t('轻装上路', 'Travelling light'), money: 6, limit: 1, goods: [[JADE, 60], [LANTERN, 3], [PILL, 2]] },
  { id: 3, name: t('呼朋引伴', 'Good company'), money: 30, limit: 2, goods: [[JADE, 300], [LAMP, 3], [CORE, 7500]] },
  { id: 4, name: t('破境之资', 'Over the threshold'), money: 68, limit: 2, goods: [[JADE, 680], [ELIXIR, 2], [THRESHOLD, 120], [CASKET, 2]] },
  { id: 5, name: t('平步青云', 'Straight to the clouds'), money: 128, limit: 3, goods: [[JADE, 1280], [LAMP, 10], [STAR_SOUL, 60], [CHOICE, 1]] },
]; // prettier-ignore

export default table(
  EXlsName.NEW_SEVER_GIFT,
  packs.map(({ id, limit }) => ({ id, pay: payOf(id), rewards: payOf(id), dailyLimit: limit })),
  { pay: EXlsName.RECHARGE, rewards: EXlsName.GLOBAL_REWARD },
);

/**
 * `id` has to come after the spread: it replaces the short pack number with the sale id that the
 * default table points to. The spread also carries `limit`, which `limitType` turns into a daily
 * one.
 */
export const prices = sales(
  packs.map((pack) => ({
    ...pack,
    id: payOf(pack.id),
    type: ERechargeType.NEW_SERVER_DISCOUNTS,
    limitType: ELimitTimeType.DAY,
  })),
);

/**
 * Start and end lie 8 - 1 = 7 days apart, the length that the texts below promise, so change them
 * together.
 */
export const schedule = turns([{ id: 'xfth', every: 'once', start: [1], end: [8] }]);

export const link = links([{ id: LINK, key: 'lyActivityXinFuTeHui', name: t('新服特惠', 'Opening sale'), level: 3 }]);
export const frame = layers([layer('lyActivityXinFuTeHui', LINK, MONEY_BAR)]);
export const card = hubCards([
  { id: 103, page: 'fuYuan', link: LINK, icon: 'asian-lantern', desc: t('剩余%s', '%s left'), reward: [JADE, LAMP] },
]);

/**
 * The keys begin with the layer's key in capitals, and each %s is filled in when the text is
 * shown.
 */
export const words = texts({
  LYACTIVITYXINFUTEHUI_0: t('每日限购%s', '%s a day'),
  LYACTIVITYXINFUTEHUI_1: t('剩余%s', '%s left'),
  LYACTIVITYXINFUTEHUI_TITLE: t('开市大吉', 'Market week'),
  LYACTIVITYXINFUTEHUI_OVER: t('七日已过，坊市收摊。', 'The seven days are over, and the stalls have closed.'),
  LYACTIVITYXINFUTEHUI_TEXT: t(
    '新界初开，坊市七日让利，每日补货。',
    'A new world opens, and its market sells cheaply for seven days.',
  ),
});
