import { CostLine, GoodsRow } from '@/items/kit';
import { Enter, ink, Layout, type Metal, Panel, ref, size, Text, TextButton } from '@/ui/kit';
import { LyWJEventInfo } from './lyWJEventInfo';
import { Sheet } from './sheet';
import { Speaker } from './speaker';

const Answer = ({ metal }: { metal: Metal }) => (
  <Panel name="answer" ground="inset" width={600} height={132}>
    <GoodsRow left={20} width={280} />
    <TextButton name="btnAnswer" metal={metal} x={150} y={18} width={256} height={64} />
    <CostLine onPaper x={150} y={-38} />
    <Text name="power" x={150} y={-38} size={size.note} color={ink.dark} width={280} height={30} />
  </Panel>
);

export default (
  <node name="lyWJEventInfo">
    <LyWJEventInfo answers={ref('sheet/answers')} />
    <Speaker y={60} figureScale={0.56} />
    <Sheet y={-210} height={600} title="lbName">
      <Enter />
      <Text name="lbDesc" y={110} width={576} height={130} color={ink.dark} />
      <node name="answers" y={-116} width={600}>
        <Layout type="column" spacingY={12} />
        <Answer metal="gold" />
        <Answer metal="jade" />
      </node>
      <TextButton name="btnNpc" tid="WJ_VISIT" y={-116} width={300} />
    </Sheet>
  </node>
);
