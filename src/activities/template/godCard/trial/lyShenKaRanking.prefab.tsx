import { Backdrop, full, TitleBar } from '@/ui/kit';
import { TurnRankingBody, turnRankingParts } from '../../../kit/turnRanking';
import { LyShenKaRanking } from './lyShenKaRanking';

export default (
  <node name="lyShenKaRanking" {...full}>
    <LyShenKaRanking {...turnRankingParts} />
    <Backdrop scene="godCard2" />
    <TurnRankingBody />
    <TitleBar />
  </node>
);
