import { BandRow, RankList, SectRow } from '@/ranks/kit';
import { full } from '@/ui/kit';
import { PfYFYKSectRankReward } from './lyYFYKRanking';

export default (
  <node name="pfYFYKSectRankReward" {...full}>
    <PfYFYKSectRankReward />
    <RankList top={16} bottom={12} row={<BandRow />} own={<SectRow own />} />
  </node>
);
