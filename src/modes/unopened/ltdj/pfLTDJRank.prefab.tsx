/*
 * Lays the ranking with its podium above the reward button; PfLTDJRank sets the ranking's type and
 * tips.
 */
import { PlayerPodium, RankList } from '@/ranks/kit';
import { full, TextButton } from '@/ui/kit';
import { PfLTDJRank } from './lyLTDJRank';

export default (
  <node name="pfLTDJRank" {...full}>
    <PfLTDJRank />
    <RankList top={16} bottom={110} podium={<PlayerPodium />} />
    <TextButton name="btnReward" tid="BOSS_RANK_REWARDS" bottom={20} width={280} />
  </node>
);
