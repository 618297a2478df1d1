/*
 * Gives the ranking's reward button a dialog to open, with just an empty note.
 */
import { EmptyNote, ref } from '@/ui/kit';
import { LtdjDialog } from './ltdjDialogs';

export default (
  <node name="lyLTDJRankReward">
    <LtdjDialog content={ref('content')} tid="BOSS_RANK_REWARDS" />
    <node name="content" width={560} height={420}>
      <EmptyNote tid="LTDJ_NO_DATA" />
    </node>
  </node>
);
