/*
 * Lays out the rewards page, with bands as rows and the player's own reward row.
 */
import { BandRow, RankList, RewardRow } from '@/ranks/kit';
import { full } from '@/ui/kit';
import { PfXDZDRankReward } from './lyXDZDRank';

export default (
  <node name="pfXDZDRankReward" {...full}>
    <PfXDZDRankReward />
    <RankList top={16} bottom={12} row={<BandRow />} own={<RewardRow own />} />
  </node>
);
