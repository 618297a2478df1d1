/*
 * Lays out the window in which players hand out a packet of their own: the reward's icon before a
 * glow, its number, the number of shares and the button. The script fills the icon and the texts
 * by node name and attaches the tap to `btnSend`.
 */
import { Float, Glow, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { Letter } from './letter';
import { LyJMHongBaoSendDetail } from './lyJMHongBaoSendDetail';

export default (
  <node name="lyJMHongBaoSendDetail">
    <LyJMHongBaoSendDetail />
    <Letter canTouch>
      <Glow y={-50} width={460} />
      <node name="icon" y={-16} width={150} height={150}>
        <Sprite />
        <Float reach={5} />
      </node>
      <Title name="num" y={-130} size={size.title} width={300} height={70} />
      <Text name="amount" y={-186} color="#f6dcc0" width={400} height={38} />
      <TextButton name="btnSend" tid="LYJMHONGBAOSENDDETAIL_0" bottom={60} width={280} />
    </Letter>
  </node>
);
