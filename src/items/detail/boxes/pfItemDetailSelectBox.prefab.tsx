import { ink, Note, ref, SignButton, size, Sprite, Text } from '@/ui/kit';
import { GoodsRow, GoodsRowView } from '../../kit';
import { PfItemDetailBox } from './pfItemDetailBox';

export default (
  <node name="pfItemDetailSelectBox" width={560} height={200}>
    <PfItemDetailBox goods={ref('./goods', GoodsRowView)} />
    <Note tid="PFITEMDETAILBOX_1" top={0} left={12} align="left" />
    <Note name="none" tid="PFITEMDETAILBOX_2" active={false} />
    <GoodsRow top={44} width={560} cell={112} gap={32} align="center" wrap caption={42}>
      <node name="picked" width={126} height={126}>
        <Sprite frame="ui:select-frame" />
      </node>
      <Text name="taken" y={-78} size={size.small} color={ink.gold} />
      <SignButton name="less" sign="minus" x={46} y={-78} scale={0.7} />
    </GoodsRow>
  </node>
);
