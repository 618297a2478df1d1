import { Enter, ink, Layout, ref, Text, TextButton } from '@/ui/kit';
import { LyWJNPCInfo } from './lyWJNPCInfo';
import { Sheet } from './sheet';
import { Speaker } from './speaker';

export default (
  <node name="lyWJNPCInfo">
    <LyWJNPCInfo panel_btns={ref('sheet/panel_btns')} btnPre={ref('btnPre')} />
    <Speaker y={60} figureScale={0.56} />
    <Sheet y={-215} height={610} title="lbNpcName">
      <Enter />
      <Text name="lbdesc" y={139} width={576} height={100} color={ink.dark} />
      <node name="panel_btns" y={-100} width={600}>
        <Layout type="grid" columns={2} align="center" spacingX={24} spacingY={16} resize />
      </node>
    </Sheet>
    <TextButton name="btnPre" metal="jade" width={280} active={false} />
  </node>
);
