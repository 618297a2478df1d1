import { PlayerPodium, RankList, RewardRow } from '@/ranks/kit';
import { Backdrop, full, TITLE_BAR, TitleBar } from '@/ui/kit';
import { LyActivityFestivalRank } from './lyActivityFestivalRank';

export default (
  <node name="lyActivityFestivalRank" {...full}>
    <LyActivityFestivalRank />
    <Backdrop scene="festival" />
    <RankList
      top={TITLE_BAR + 12}
      bottom={16}
      podium={<PlayerPodium />}
      row={<RewardRow />}
      own={<RewardRow own />}
      safe
    />
    <TitleBar tid="FESTIVAL_RANKING" />
  </node>
);
