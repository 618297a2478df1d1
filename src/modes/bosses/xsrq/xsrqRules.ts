import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';

/** The MONSTER_TEAM id of the evil god. */
export const xsrqTeam = (): number => gxls.getter.getShangGuPara().xsrqChallenge?.[0]?.[1] ?? 0;

/** The tiers of the server's damage, without the entry that marks 0. A tier reaches up to its threshold. */
export const harmTiers = (): [reward: number, threshold: number, ...rest: number[]][] =>
  gxls.getter.getByIdAndName(EXlsName.TXT_LOG, ELogId.MAIL_XSRQ_HARM)?.rankingReward?.filter(([, to]) => to) ?? [];

/**
 * Returns the reward that every participant gets for the server's total damage. Damage beyond the last tier counts as
 * that tier.
 */
export function tierRewardOf(harm: number): Goods[] {
  const tiers = harmTiers();
  return gxls.getter.getRewardByRank(tiers, Math.min(harm, tiers.at(-1)?.[1] ?? 0)) ?? [];
}
