/*
 * Sets an empty note above a panel with rewards, a tip and a button. PfLTDJWenGao calls the reward
 * row directly on `init`, so its reference must lead to a GoodsRowView.
 */
import { GoodsRow, GoodsRowView } from '@/items/kit';
import { EmptyNote, full, Panel, ref, Rich, TextButton } from '@/ui/kit';
import { PfLTDJWenGao } from './newsPages';

export default (
  <node name="pfLTDJWenGao" {...full}>
    <PfLTDJWenGao rewardPanel={ref('rewardPanel', GoodsRowView)} />
    <EmptyNote tid="LTDJ_NO_DATA" />
    <Panel ground="soft" y={-250} width={670} height={190}>
      <GoodsRow name="rewardPanel" y={36} width={630} align="center" />
      <Rich name="tip" x={-310} y={-56} align="left" width={420} height={36} />
      <TextButton small name="btnMore" tid="LTDJ_MORE" x={230} y={-56} width={170} />
    </Panel>
  </node>
);
