import { CloseButton, ink, Label, ref, Text, TextButton } from '@/ui/kit';
import { GoodsRow, GoodsRowView } from '../kit';
import { LyCommonRewardPreview } from './lyCommonRewardPreview';

export default (
  <node name="lyCommonRewardPreview">
    <LyCommonRewardPreview content={ref('content')} goods={ref('goods', GoodsRowView)} lbTip={ref('lbTip', Label)} />
    <node name="content" width={600} height={320}>
      <Text name="lbTip" top={4} width={580} height={68} color={ink.dark} />
      <GoodsRow width={580} cell={100} gap={35} align="center" y={20} />
      <TextButton name="btnOK" tid="OK" bottom={16}>
        <CloseButton />
      </TextButton>
    </node>
  </node>
);
