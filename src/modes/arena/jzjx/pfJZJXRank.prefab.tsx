import { PlayerPodium, RankList, ScoreRow } from '@/ranks/kit';
import { full } from '@/ui/kit';
import { PfJZJXRank } from './lyJZJXRank';

export default (
  <node name="pfJZJXRank" {...full}>
    <PfJZJXRank />
    <RankList top={16} bottom={12} podium={<PlayerPodium />} row={<ScoreRow />} own={<ScoreRow own />} />
  </node>
);
