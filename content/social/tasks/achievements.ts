import type { Goods } from '@/config/tables';
import type { EPointKey } from '@/shell/points/pointKeys';
import { ETaskType } from '@/social/tasks/taskTypes';
import { idsOf } from '../../ids';
import { pointId } from '../../shell/points';
import { t, type LinkId } from '../../table';
import { inOrder, type Targets, tasks } from './define';
import {
  breathPills,
  cores,
  herbs,
  iron,
  jade,
  lamps,
  lanterns,
  starSouls,
  stones,
  thresholdStones,
  travel,
} from './goods';

const id = idsOf('social');

/**
 * Each of the `targets`, written by the number of their tasks, pays `prize` times its place, and jade. "#" in the text
 * stands for the target.
 */
type Series = [subType: number, point: EPointKey, linkId: LinkId, targets: Targets, prize: Goods, desc: string];

const series: Series[] = [
  [1, 'actorLevel', 'lyXLMain', { 2000: 5, 2001: 10, 2002: 20, 2003: 30, 2004: 40, 2005: 50, 2006: 60, 2007: 80, 2008: 100, 2009: 120, 2010: 150 }, breathPills(1), t('修为达到#级', 'Reach level #')],
  [2, 'ce', 'lySMMain', { 2020: 10_000, 2021: 30_000, 2022: 100_000, 2023: 300_000, 2024: 1_000_000 }, stones(10000), t('战力达到#', 'Reach a power of #')],
  [3, 'loginDay', 'lyDFMain', { 2040: 2, 2041: 7, 2042: 14, 2043: 30, 2044: 60, 2045: 100, 2046: 365 }, lanterns(2), t('累计登录#天', 'Log in on # days')],
  [4, 'cardLevel', 'lySMMain', { 2060: 10, 2061: 20, 2062: 40, 2063: 60, 2064: 80, 2065: 100, 2066: 120, 2067: 140, 2068: 170 }, cores(200), t('一位神魔升至#级', 'Raise a card to level #')],
  [5, 'anyCard', 'lyDFRecruit', { 2080: 10, 2081: 50, 2082: 100, 2083: 300, 2084: 1000 }, lanterns(2), t('累计召唤#次', 'Summon # times')],
  [6, 'seniorCard', 7407, { 2100: 10, 2101: 30, 2102: 100, 2103: 300 }, lamps(1), t('高级召唤#次', 'Summon from the Nine Depths # times')],
  [7, 'campTower', 'lyLLClimbingTower', { 2120: 5, 2121: 10, 2122: 20, 2123: 30, 2124: 50 }, thresholdStones(15), t('通天塔通关第#层', 'Clear floor # of the Tower to heaven')],
  [8, 'xinMo', 'lyXinMoChallenge', { 2140: 3, 2141: 10, 2142: 20, 2143: 30 }, breathPills(1), t('战胜第#个心魔', 'Overcome heart demon #')],
  [9, 'lianDan', 'lyMakeMain', { 2160: 5, 2161: 20, 2162: 50, 2163: 200 }, herbs(10), t('累计炼丹#次', 'Brew # batches of pills')],
  [10, 'lianQi', 'lyMakeMain:1', { 2180: 5, 2181: 20, 2182: 50, 2183: 200 }, iron(10), t('累计炼器#次', 'Forge # pieces of gear')],
  [11, 'shenQiLevel', 'lySQMain', { 2200: 5, 2201: 10, 2202: 20, 2203: 30 }, starSouls(2), t('一件神器升至#级', 'Raise an artifact to level #')],
  [12, 'dispatchTaskNum', 'lyMissionsMain', { 2220: 5, 2221: 30, 2222: 100, 2223: 300 }, travel(1000), t('累计完成派遣#次', 'Complete # dispatches')],
  [13, 'shopBuy', 'lyShangHuiMain', { 2240: 5, 2241: 30, 2242: 100, 2243: 300 }, stones(10000), t('在商会累计购买#次', 'Buy # times in shops')],
  [14, 'xianYuSpend', 'lyShangHuiMain', { 2260: 1000, 2261: 5000, 2262: 20_000, 2263: 100_000 }, lamps(1), t('累计消耗#仙玉', 'Spend # immortal jade')],
  [15, 'payDay', 'lyCZMain', { 2280: 2, 2281: 7, 2282: 30 }, lamps(2), t('累计充值#天', 'Recharge on # days')],
]; // prettier-ignore

export default tasks(
  series.flatMap(([subType, key, linkId, targets, [item, num], desc]) =>
    inOrder(targets).map(([number, para], step) => ({
      id: id(number),
      type: ETaskType.ACHIEVE,
      subType,
      point: pointId(key),
      para,
      linkId,
      goods: [jade(20 * (step + 1)), [item, num * (step + 1)]],
      text: { desc: desc.replaceAll('#', para.toLocaleString('en')) },
    })),
  ),
);
