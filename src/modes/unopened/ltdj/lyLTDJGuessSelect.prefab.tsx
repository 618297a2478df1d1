/*
 * Shows only an empty note, inside the dialog that LtdjDialog builds around it.
 */
import { EmptyNote, ref } from '@/ui/kit';
import { LtdjDialog } from './ltdjDialogs';

export default (
  <node name="lyLTDJGuessSelect">
    <LtdjDialog content={ref('content')} tid="LYLTDJGUESS_1" />
    <node name="content" width={560} height={420}>
      <EmptyNote tid="LTDJ_NO_DATA" />
    </node>
  </node>
);
