/*
 * Holds the log's empty note, while LtdjDialog adds the dialog and its title.
 */
import { EmptyNote, ref } from '@/ui/kit';
import { LtdjDialog } from './ltdjDialogs';

export default (
  <node name="lyLTDJLog">
    <LtdjDialog content={ref('content')} tid="LTDJ_LOG" />
    <node name="content" width={560} height={420}>
      <EmptyNote tid="LTDJ_NO_DATA" />
    </node>
  </node>
);
