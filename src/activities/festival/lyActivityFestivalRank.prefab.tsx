import { Backdrop, full, TitleBar } from '@/ui/kit';
import { TurnRankingBody, turnRankingParts } from '../kit/turnRanking';
import { LyActivityFestivalRank } from './lyActivityFestivalRank';

export default (
  <node name="lyActivityFestivalRank" {...full}>
    <LyActivityFestivalRank {...turnRankingParts} />
    <Backdrop scene="festival" />
    <TurnRankingBody />
    <TitleBar tid="FESTIVAL_RANKING" />
  </node>
);
