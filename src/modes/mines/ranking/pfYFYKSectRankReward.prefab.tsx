import { BandRow, RankList } from '@/ranks/kit';
import { full } from '@/ui/kit';
import { PfYFYKSectRankReward } from './lyYFYKRanking';
import { OwnSectPrizes } from './sectPrizes';

export default (
  <node name="pfYFYKSectRankReward" {...full}>
    <PfYFYKSectRankReward />
    <RankList top={16} bottom={12} row={<BandRow />} own={<OwnSectPrizes />} />
  </node>
);
