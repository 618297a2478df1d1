import { PlayerPodium, RankList, RewardRow } from '@/ranks/kit';
import { Backdrop, Countdown, full, TITLE_BAR, TitleBar } from '@/ui/kit';
import { LyActivitySYXSRank } from './lyActivitySYXSRank';

export default (
  <node name="lyActivitySYXSRank" {...full}>
    <LyActivitySYXSRank />
    <Backdrop scene="changyang" />
    <Countdown name="timeDesc" left={24} top={TITLE_BAR + 12} anchorX={0} safe />
    <RankList
      top={TITLE_BAR + 44}
      bottom={16}
      podium={<PlayerPodium />}
      row={<RewardRow />}
      own={<RewardRow own />}
      safe
    />
    <TitleBar />
  </node>
);
