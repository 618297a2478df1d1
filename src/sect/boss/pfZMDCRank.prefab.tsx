import { PfPaiHangBang, PlayerPodium, RankList, ScoreRow } from '@/ranks/kit';
import { full, ref } from '@/ui/kit';
import { PfZMDCRank } from './pfZMDCRank';

export default (
  <node name="pfZMDCRank" {...full}>
    <PfZMDCRank ranking={ref('pfPaiHangBang', PfPaiHangBang)} />
    <RankList top={12} bottom={12} podium={<PlayerPodium />} row={<ScoreRow />} own={<ScoreRow own />} />
  </node>
);
