import { PlayerPodium, RankList } from '@/ranks/kit';
import { Backdrop, full, TextButton, TITLE_BAR, TitleBar } from '@/ui/kit';
import { LyActivityXSRQRank } from './lyActivityXSRQRank';

export default (
  <node name="lyActivityXSRQRank" {...full}>
    <LyActivityXSRQRank />
    <Backdrop scene="evilGod" />
    <RankList top={TITLE_BAR + 32} bottom={110} podium={<PlayerPodium />} safe />
    <TextButton name="btnRewards" tid="BOSS_RANK_REWARDS" bottom={16} width={280} safe />
    <TitleBar />
  </node>
);
