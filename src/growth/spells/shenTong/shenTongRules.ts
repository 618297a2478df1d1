/** The steps of divine powers. The realm shares these rules. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { composeNeed } from '../../treasures/treasureRules';
import { type ShenTongRow, ShenTongStatus } from '../spellTypes';

export const ShenTongProto = {
  GET_INFO: 'main.shenTongHandler.getInfo',
  LV_UP: 'main.shenTongHandler.lvlUp',
} as const;

/** The type of the powers that rise by level; all others rise by star. */
export const BY_LEVEL = 1;

export const powerRow = (id: number | undefined): ShenTongRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.SHEN_TONG, id);

export const topLevelOf = ({ type, maxLevel = 0, maxStar = 0 }: ShenTongRow): number =>
  type === BY_LEVEL ? maxLevel : maxStar;

export function statusOf(row: ShenTongRow, lv: number): ShenTongStatus {
  if (!lv) return ShenTongStatus.WEILINGWU;
  return lv < topLevelOf(row) ? ShenTongStatus.LINGWU : ShenTongStatus.YUANMAN;
}

/**
 * Returns the cost and reward of the step from this level, or undefined at the top. The first step costs the power's
 * fragments.
 */
export function nextStep(row: ShenTongRow, lv: number): { costs: Goods[]; reward: Goods } | undefined {
  const reward = row.rewards[lv];
  const cost: Goods | undefined = lv ? row.levelSpend[lv - 1] : [row.fragmentId, composeNeed(row.fragmentId)];
  return reward && cost && { costs: [cost], reward };
}
