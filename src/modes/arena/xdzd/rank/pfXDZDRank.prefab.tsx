/*
 * Lays out the ranking page: a podium above the list, and the player's own row, all with likes.
 */
import { PlayerPodium, RankList, ScoreRow } from '@/ranks/kit';
import { full } from '@/ui/kit';
import { PfXDZDRank } from './lyXDZDRank';

export default (
  <node name="pfXDZDRank" {...full}>
    <PfXDZDRank />
    <RankList
      top={16}
      bottom={12}
      podium={<PlayerPodium likes />}
      row={<ScoreRow likes="count" />}
      own={<ScoreRow own likes="count" />}
    />
  </node>
);
