/*
 * Lays out a dialog body in which an inset panel stacks a row of goods above a small tip line,
 * with an OK button underneath. The button holds its own `CloseButton`, so the view class attaches
 * no tap handler to it.
 */
import { CloseButton, ink, Label, Layout, Panel, ref, size, Text, TextButton } from '@/ui/kit';
import { GoodsRow, GoodsRowView } from '../kit';
import { LyCommonRewardPreview } from './lyCommonRewardPreview';

export default (
  <node name="lyCommonRewardPreview">
    <LyCommonRewardPreview content={ref('content')} goods={ref('goods', GoodsRowView)} lbTip={ref('lbTip', Label)} />
    <node name="content" width={600} height={340}>
      <Panel ground="inset" top={4} width={590} height={220}>
        <node>
          <Layout type="column" spacingY={8} />
          <GoodsRow width={570} cell={100} gap={35} align="center" />
          <Text name="lbTip" width={550} height={64} size={size.small} color={ink.dark} />
        </node>
      </Panel>
      <TextButton name="btnOK" tid="OK" bottom={16}>
        <CloseButton />
      </TextButton>
    </node>
  </node>
);
