// What a donation costs and brings, for both sides.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import '../betweenFightsRows';
import '../warRows';
import { EPrepareWarType } from '../wmzbTypes';

export interface Donation {
  type: EPrepareWarType;
  cost: Goods;
  /** How often a player may make it in a day; 0 for no limit. */
  limit: number;
  /** How much the city grows. */
  exp: number;
  reward: readonly Goods[];
}

/** The order in which the parameters list the kinds. */
const KINDS = [EPrepareWarType.LOWER, EPrepareWarType.HIGHER];

/** The kinds of donations that can be made. */
export function donations(): Donation[] {
  const { wmzbDonateReward, wmzbDonateScore, wmzbDonateTime, wmzbDonateExp } = gxls.getter.getYyzcBaseConfig();
  return (wmzbDonateReward?.[0] ?? []).flatMap((type) => {
    const place = KINDS.indexOf(type);
    const cost = wmzbDonateScore?.[place];
    if (!cost?.[0]) return [];
    const { reward = [] } = gxls.getter.getByIdAndName(EXlsName.WMZB_REWARD, type) ?? {};
    return [{ type, cost, limit: wmzbDonateTime?.[0]?.[place] ?? 0, exp: wmzbDonateExp?.[0]?.[place] ?? 0, reward }];
  });
}
