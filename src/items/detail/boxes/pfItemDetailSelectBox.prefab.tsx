/*
 * Lays out the choices of a casket, with a title above them and the last tapped item and the count
 * picker below. `PfItemDetailBox` sets the section's height and shows or hides the parts.
 */
import { CountSliderView, ink, Note, ref, SignButton, size, Sprite, Text } from '@/ui/kit';
import { CountPicker } from '../../crafting/pieces';
import { GoodsRow, GoodsRowView } from '../../kit';
import { PfItemDetailBox } from './pfItemDetailBox';

/**
 * The goods' top of 44 matches `TITLE` in the class. The foot has no height and lies on the lower
 * edge, so its children are placed upwards from there: the class puts the line at 52 / 2 = 26, or
 * at 26 + 68 = 94 when the picker is below it.
 */
export default (
  <node name="pfItemDetailSelectBox" width={560} height={200}>
    <PfItemDetailBox goods={ref('./goods', GoodsRowView)} picker={ref('./foot/picker', CountSliderView)} />
    <Note name="title" top={0} left={12} align="left" />
    <Note name="none" tid="PFITEMDETAILBOX_2" active={false} />
    <GoodsRow top={44} width={560} cell={112} gap={32} align="center" wrap caption={56}>
      <node name="picked" width={126} height={126}>
        <Sprite frame="ui:select-frame" />
      </node>
      <Text name="taken" x={-54} y={48} align="left" bold size={size.large} color={ink.gold} outline={4} />
      <Note name="name" y={-90} size={size.note} width={140} height={48} lineHeight={23} verticalAlign="top" />
    </GoodsRow>
    <node name="foot" bottom={0} height={0}>
      <node name="line">
        <Text name="last" color={ink.gold} />
        <SignButton name="btnInfo" sign="help" scale={0.8} />
      </node>
      <CountPicker least={0} y={30} active={false} />
    </node>
  </node>
);
