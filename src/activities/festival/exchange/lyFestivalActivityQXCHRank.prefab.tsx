import { PlayerPodium, RankList, RewardRow } from '@/ranks/kit';
import { Backdrop, full, TITLE_BAR, TitleBar } from '@/ui/kit';
import { LyFestivalActivityQXCHRank } from './lyFestivalActivityQXCHRank';

export default (
  <node name="lyFestivalActivityQXCHRank" {...full}>
    <LyFestivalActivityQXCHRank />
    <Backdrop scene="exorcism" />
    <RankList
      top={TITLE_BAR + 12}
      bottom={16}
      podium={<PlayerPodium />}
      row={<RewardRow />}
      own={<RewardRow own />}
      safe
    />
    <TitleBar tid="QXCH_RANK" />
  </node>
);
