import { Emblem, ink, Mask, ref, Sprite, Text, TextButton } from '@/ui/kit';
import { LyXSRQTip } from './lyXSRQTip';

export default (
  <node name="lyXSRQTip">
    <LyXSRQTip content={ref('content')} />
    <node name="content" width={560} height={580}>
      <node y={120} width={540} height={330}>
        <Mask />
        <node y={-200} width={540} height={1080}>
          <Sprite frame="sprite/landscape/evilGod" />
        </node>
        <Emblem art="battlefield3" color="#ff7a5c" ring={false} width={300} />
      </node>
      <node y={120} width={552} height={342}>
        <Sprite frame="ui:panel-line" />
      </node>
      <Text tid="XSRQ_CALL" y={-116} width={500} height={90} color={ink.dark} />
      <TextButton name="btnGo" tid="sameless_46" y={-226} width={250} />
    </node>
  </node>
);
