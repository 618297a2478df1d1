import { BandRow, RankList, RewardRow } from '@/ranks/kit';
import { full } from '@/ui/kit';
import { PfJZJXRankReward } from './lyJZJXRank';

export default (
  <node name="pfJZJXRankReward" {...full}>
    <PfJZJXRankReward />
    <RankList top={16} bottom={12} row={<BandRow />} own={<RewardRow own />} />
  </node>
);
