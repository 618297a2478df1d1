import { BandRow, RankList, RewardRow } from '@/ranks/kit';
import { full } from '@/ui/kit';
import { PfYFYKRankReward } from './lyYFYKRanking';

export default (
  <node name="pfYFYKRankReward" {...full}>
    <PfYFYKRankReward />
    <RankList top={16} bottom={12} row={<BandRow />} own={<RewardRow own />} />
  </node>
);
