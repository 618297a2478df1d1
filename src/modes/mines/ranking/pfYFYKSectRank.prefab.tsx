import { RankList, SectPodium, SectRow } from '@/ranks/kit';
import { full } from '@/ui/kit';
import { PfYFYKSectRank } from './lyYFYKRanking';
import { PfMinerSectRow } from './minerRows';

export default (
  <node name="pfYFYKSectRank" {...full}>
    <PfYFYKSectRank />
    <RankList
      top={16}
      bottom={12}
      podium={<SectPodium />}
      row={
        <SectRow>
          <PfMinerSectRow />
        </SectRow>
      }
      own={
        <SectRow own>
          <PfMinerSectRow />
        </SectRow>
      }
    />
  </node>
);
