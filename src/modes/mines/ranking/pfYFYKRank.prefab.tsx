import { PlayerPodium, RankList, ServerRow } from '@/ranks/kit';
import { full } from '@/ui/kit';
import { PfYFYKRank } from './lyYFYKRanking';
import { PfMinerRow } from './minerRows';

export default (
  <node name="pfYFYKRank" {...full}>
    <PfYFYKRank />
    <RankList
      top={16}
      bottom={12}
      podium={<PlayerPodium />}
      row={
        <ServerRow>
          <PfMinerRow />
        </ServerRow>
      }
      own={
        <ServerRow own>
          <PfMinerRow />
        </ServerRow>
      }
    />
  </node>
);
