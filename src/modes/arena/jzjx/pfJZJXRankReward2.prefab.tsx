import { BandRow, RankList, RewardRow } from '@/ranks/kit';
import { full } from '@/ui/kit';
import { PfJZJXRankReward2 } from './lyJZJXRank';

export default (
  <node name="pfJZJXRankReward2" {...full}>
    <PfJZJXRankReward2 />
    <RankList top={16} bottom={12} row={<BandRow />} own={<RewardRow own />} />
  </node>
);
