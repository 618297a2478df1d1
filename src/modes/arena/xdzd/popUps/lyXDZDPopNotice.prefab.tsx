/*
 * Lays out the announcement of a contest: a large card figure in a glow, the starting time below
 * it and a row of goods. The script fills the figure, "lb_time" and the goods.
 */
import { Figure } from '@/cards/kit';
import { GoodsRow } from '@/items/kit';
import { Glow, ink, Note, Text, size } from '@/ui/kit';
import { LyXDZDPopNotice } from './lyXDZDPopNotice';
import { PopUpSheet } from './popUpSheet';

export default (
  <node name="lyXDZDPopNotice">
    <LyXDZDPopNotice />
    <PopUpSheet tid="LYXDZDPOP_2" height={780}>
      <Glow color="#ffeab8" y={130} width={620} />
      <Figure y={-60} scale={0.62} />
      <Text name="lb_time" y={-110} size={size.heading} bold color={ink.gold} width={600} height={50} />
      <Note tid="LYXDZDPOP_3" y={-156} color={ink.text} width={600} height={36} />
      <GoodsRow y={-260} align="center" />
    </PopUpSheet>
  </node>
);
