/*
 * Lays out a random box's contents: the description and a note on top, and below them a masked
 * window in which the goods scroll, each with its chance and name. The heights here are only a
 * start, as `PfItemDetailRandomBox` sets them from the goods.
 */
import { ink, Mask, Note, ref, Rich, ScrollFade, ScrollView, size, Text } from '@/ui/kit';
import { GoodsRow, GoodsRowView } from '../../kit';
import { PfItemDetailRandomBox } from './pfItemDetailRandomBox';

/**
 * The window's top of 108 must match `HEAD` in the class, which adds it to the window's height.
 */
export default (
  <node name="pfItemDetailRandomBox" width={560} height={180}>
    <PfItemDetailRandomBox goods={ref('./window/goods', GoodsRowView)} />
    <Rich name="des" top={0} left={12} width={536} height={60} align="left" />
    <Note tid="PFITEMDETAILBOX_0" top={66} left={12} align="left" />
    <node name="window" top={108} width={580} height={72}>
      <Mask />
      <ScrollView vertical horizontal={false} content={ref('./goods')} />
      <ScrollFade />
      <GoodsRow anchorY={1} width={560} cell={112} gap={32} align="center" wrap caption={88}>
        <Text name="randomNum" y={-74} size={size.small} color={ink.gold} />
        <Note name="name" y={-112} size={size.note} width={140} height={48} lineHeight={23} verticalAlign="top" />
      </GoodsRow>
    </node>
  </node>
);
