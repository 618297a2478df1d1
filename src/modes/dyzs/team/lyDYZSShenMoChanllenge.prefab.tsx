import { Divider, ink, Panel, ref, size, Text, TextButton, Title } from '@/ui/kit';
import { LyDYZSShenMoChanllenge } from './lyDYZSShenMoChanllenge';
import { RunCard, RunCards } from './runCards';

const Duellist = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x}>
    <RunCard y={36} scale={1.3} />
    <Text name="tPower" y={-96} bold color={ink.dark} />
  </node>
);

export default (
  <node name="lyDYZSShenMoChanllenge">
    <LyDYZSShenMoChanllenge content={ref('content')} />
    <node name="content" width={624} height={600}>
      <Panel ground="inset" top={8} width={612} height={280}>
        <Duellist name="myCard" x={-170} />
        <Title tid="DYZS_VERSUS" y={30} size={size.title} color={ink.darkBad} />
        <Duellist name="enemyCard" x={170} />
      </Panel>
      <Divider y={-14} />
      <RunCards y={-100} />
      <TextButton name="btnFight" tid="sameless_20" bottom={12} width={240} height={76} />
    </node>
  </node>
);
