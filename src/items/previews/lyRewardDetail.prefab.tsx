/*
 * Stacks a row of goods above a rich-text line that can show pictures from the `items` atlas. The
 * view fills `des` and `btnOK` by these names, and the button closes nothing until the view gives
 * it a handler.
 */
import { ink, Layout, Panel, ref, Rich, size, TextButton } from '@/ui/kit';
import { GoodsRow, GoodsRowView } from '../kit';
import { LyRewardDetail } from './lyRewardDetail';

export default (
  <node name="lyRewardDetail">
    <LyRewardDetail content={ref('content')} goods={ref('goods', GoodsRowView)} />
    <node name="content" width={600} height={340}>
      <Panel ground="inset" top={4} width={590} height={220}>
        <node>
          <Layout type="column" spacingY={8} />
          <GoodsRow width={570} cell={100} gap={40} align="center" />
          <Rich name="des" imageAtlas="items" width={550} height={64} size={size.small} color={ink.dark} />
        </node>
      </Panel>
      <TextButton name="btnOK" tid="OK" bottom={16} />
    </node>
  </node>
);
