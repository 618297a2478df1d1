import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { VipKey } from '@/recharge/rechargeTypes';
import { idsOf } from '../ids';
import { t, table, texts } from '../table';
import { CASKET, CHOICE, CORE, ELIXIR, JADE, LAMP, LANTERN, PILL, ROOT_PILL, SAND, STAR_SOUL, STONES } from './goods';
import { rewards } from './sale';

const id = idsOf('recharge');
/** The VIP points that each level needs. */
const POINTS = [0, 60, 300, 1000, 2000, 5000, 10000, 15000, 20000, 30000, 50000, 80000, 120000, 200000, 300000, 500000];
const TOP_LEVEL = POINTS.length - 1;
const PRIZES = [LANTERN, LAMP, CASKET, SAND, ELIXIR, STAR_SOUL, CHOICE];

const PERCENT = 1;
const HOURS = 2;
/** Each bonus by level, with its line on the VIP page. */
const bonuses: Record<VipKey, { at(level: number): number; line: string; type?: number }> = {
  xianShiIncrease: { at: (level) => 500 * level, type: PERCENT, line: t('神游仙石收益 +%s', 'God travel: +%s stones') },
  xiuWeiIncrease: { at: (level) => 300 * level, type: PERCENT, line: t('神游修为收益 +%s', 'God travel: +%s cultivation') },
  lingQiIncrease: { at: (level) => 300 * level, type: PERCENT, line: t('神游灵气收益 +%s', 'God travel: +%s spirit') },
  timeLimitIncrease: { at: (level) => 1800 * level, type: HOURS, line: t('神游时长上限 +%s小时', 'God travel lasts %s h longer') },
  cardBagIncrease: { at: (level) => 10 * level, line: t('神魔容量 +%s', 'Room for %s more cards') },
  resScriptBuy: { at: (level) => Math.floor(level / 2), line: t('资源幻境购买次数 +%s', 'Resource mirages: tries to buy +%s') },
  hunQiBuy: { at: (level) => Math.floor(level / 3), line: t('奇珍阁魂器刷新次数 +%s', 'Weapon refreshes a day: +%s') },
  xiRangBuy: { at: (level) => Math.floor(level / 4), line: t('奇珍阁息壤刷新次数 +%s', 'Soil refreshes a day: +%s') },
  langXuanIncrease: { at: (level) => 200 * level, type: PERCENT, line: t('玉树收益 +%s', 'Jade tree: +%s yield') },
  xingXiuDiscount: { at: (level) => 200 * level, type: PERCENT, line: t('星宿祈福折扣 %s', 'Star prayers cost %s less') },
}; // prettier-ignore
const keys = Object.keys(bonuses) as VipKey[];

const prizeOf = (level: number): Goods => [PRIZES[level % PRIZES.length]!, 2 + level];

export default table(
  EXlsName.VIP_BASE,
  POINTS.map((vipIntegral, level) => ({
    id: level,
    level,
    vipIntegral,
    previewLevel: Math.min(TOP_LEVEL, level + 5),
    icon: Math.floor(level / 4),
    ...(Object.fromEntries(keys.map((key) => [key, bonuses[key].at(level)])) as Record<VipKey, number>),
    gift: id(3000 + level),
    show: [prizeOf(level)],
    price: [[JADE, 100 * level]] as Goods[],
    originalPrice: [[JADE, 300 * (level + 1)]] as Goods[],
    monthCardReward: id(3100 + level),
  })),
  { gift: EXlsName.GLOBAL_REWARD, price: EXlsName.GLOBAL_ITEM },
);

export const gifts = rewards(
  POINTS.flatMap((_, level) => [
    { id: id(3000 + level), goods: [prizeOf(level), [CORE, 1000 * (level + 1)], level ? [PILL, 2 * level] : [ROOT_PILL, 5]] },
    { id: id(3100 + level), goods: [[JADE, 10 + 5 * level], [STONES, 10_000 * (level + 1)]] },
  ]),
); // prettier-ignore

export const lines = table(
  EXlsName.VIP_TXT,
  POINTS.flatMap((_, level) =>
    keys.flatMap((vipBase, index) => {
      const { at, type = 0 } = bonuses[vipBase];
      const isNew = Number(!at(level - 1));
      return at(level) ? { id: 100 * level + index, level, txt: `VIP_${vipBase}`, vipBase, type, isNew } : [];
    }),
  ),
);

export const lineTexts = texts(Object.fromEntries(keys.map((key) => [`VIP_${key}`, bonuses[key].line])));
