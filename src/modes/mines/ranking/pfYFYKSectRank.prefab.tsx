import { RankList, SectPodium, SectRow } from '@/ranks/kit';
import { full } from '@/ui/kit';
import { PfYFYKSectRank } from './lyYFYKRanking';

export default (
  <node name="pfYFYKSectRank" {...full}>
    <PfYFYKSectRank />
    <RankList top={16} bottom={12} podium={<SectPodium />} row={<SectRow />} own={<SectRow own />} />
  </node>
);
