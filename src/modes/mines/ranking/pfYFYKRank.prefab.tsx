import { PlayerPodium, RankList, ServerRow } from '@/ranks/kit';
import { full } from '@/ui/kit';
import { PfYFYKRank } from './lyYFYKRanking';

export default (
  <node name="pfYFYKRank" {...full}>
    <PfYFYKRank />
    <RankList top={16} bottom={12} podium={<PlayerPodium />} row={<ServerRow />} own={<ServerRow own />} />
  </node>
);
