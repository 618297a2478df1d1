import { Divider, ink, ref, SignButton, Text } from '@/ui/kit';
import { DuelCard } from './duelCard';
import { LyTDPDetail } from './lyTDPDetail';

export default (
  <node name="lyTDPDetail">
    <LyTDPDetail content={ref('content')} />
    <node name="content" width={620} height={800}>
      <DuelCard y={180} scale={0.68} />
      <SignButton name="btnLeft" sign="left" x={-250} y={180} color={ink.darkTitle} />
      <SignButton name="btnRight" sign="right" x={250} y={180} color={ink.darkTitle} />
      <Text name="camp" align="left" x={-280} y={-66} width={270} height={34} color={ink.darkFaint} />
      <Text name="num" align="right" x={280} y={-66} width={270} height={34} color={ink.darkFaint} />
      <Divider y={-100} width={560} />
      <Text name="desc" align="left" x={-280} y={-250} width={560} height={270} color={ink.dark} />
    </node>
  </node>
);
