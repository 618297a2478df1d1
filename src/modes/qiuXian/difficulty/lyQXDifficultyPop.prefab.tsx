import { ink, Panel, ref, size, Text, TextButton } from '@/ui/kit';
import { LyQXDifficultyPop } from './lyQXDifficultyPop';

const Line = ({ name, tid, y }: { name: string; tid: string; y: number }) => (
  <node y={y}>
    <Text tid={tid} x={-180} align="left" color={ink.dark} />
    <Text name={name} x={180} align="right" size={size.large} bold color={ink.darkTitle} />
  </node>
);

export default (
  <node name="lyQXDifficultyPop">
    <LyQXDifficultyPop content={ref('content')} />
    <node name="content" width={560} height={260}>
      <Panel ground="inset" top={4} width={560} height={150}>
        <Line name="reward" tid="QX_REWARDS" y={28} />
        <Line name="strength" tid="QX_ENEMIES" y={-28} />
      </Panel>
      <TextButton name="btnCancel" tid="CANCLE" metal="jade" x={-130} bottom={8} />
      <TextButton name="btnOk" tid="OK" x={130} bottom={8} />
    </node>
  </node>
);
