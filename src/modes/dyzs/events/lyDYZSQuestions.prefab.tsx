import { GoodsRow } from '@/items/kit';
import { ink, Layout, Rich, size, Text, TextButton } from '@/ui/kit';
import { HostedSheet } from './hostedSheet';
import { LyDYZSQuestions } from './lyDYZSQuestions';

export default (
  <node name="lyDYZSQuestions">
    <LyDYZSQuestions />
    <HostedSheet height={660}>
      <Text name="questionsNum" x={-280} y={286} color={ink.faint} />
      <Rich name="questions" y={190} width={600} height={100} size={size.large} />
      <node name="answers" y={-30}>
        <Layout type="column" spacingY={12} />
        {[1, 2, 3, 4].map((answer) => (
          <TextButton name={`answer${answer}`} metal="jade" width={520} />
        ))}
      </node>
      <TextButton name="btnNext" tid="DYZS_SEND_ANSWERS" width={300} />
      <GoodsRow name="panelReward" bottom={28} width={400} align="center" />
    </HostedSheet>
  </node>
);
