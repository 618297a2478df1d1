import { Emblem, ink, ref, Text, TextButton } from '@/ui/kit';
import { LyXSRQTip } from './lyXSRQTip';

export default (
  <node name="lyXSRQTip">
    <LyXSRQTip content={ref('content')} />
    <node name="content" width={560} height={580}>
      <Emblem art="battlefield3" color="#ff7a5c" y={120} width={260} />
      <Text tid="XSRQ_CALL" y={-110} width={500} height={90} color={ink.dark} />
      <TextButton name="btnGo" tid="sameless_46" y={-226} width={250} />
    </node>
  </node>
);
