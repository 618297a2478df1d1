import { Backdrop, full, TitleBar } from '@/ui/kit';
import { TurnRankingBody, turnRankingParts } from '../../kit/turnRanking';
import { LyIPLinkRank } from './lyIPLinkRank';

export default (
  <node name="lyIPLinkRank" {...full}>
    <LyIPLinkRank {...turnRankingParts} />
    <Backdrop scene="guestGate" />
    <TurnRankingBody />
    <TitleBar tid="IPLINK_RANKS" />
  </node>
);
