/*
 * Lays out the ranking screen: the shared ranking body and its parts before the exorcism backdrop,
 * with a title bar.
 */
import { Backdrop, full, TitleBar } from '@/ui/kit';
import { TurnRankingBody, turnRankingParts } from '../../kit/turnRanking';
import { LyFestivalActivityQXCHRank } from './lyFestivalActivityQXCHRank';

export default (
  <node name="lyFestivalActivityQXCHRank" {...full}>
    <LyFestivalActivityQXCHRank {...turnRankingParts} />
    <Backdrop scene="exorcism" />
    <TurnRankingBody />
    <TitleBar tid="QXCH_RANK" />
  </node>
);
