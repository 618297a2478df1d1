import { ink, ref, Rich, size, TextButton } from '@/ui/kit';
import { LyBuyTips } from './lyBuyTips';

export default (
  <node name="lyBuyTips">
    <LyBuyTips content={ref('content')} />
    <node name="content" width={560} height={300}>
      <Rich name="question" y={84} width={520} color={ink.dark} imageAtlas="items" />
      <Rich name="tips" y={10} size={size.small} color={ink.darkFaint} />
      <TextButton name="btnCancel" metal="jade" tid="CANCLE" x={-130} y={-90} width={220} />
      <TextButton name="btnOk" tid="OK" x={130} y={-90} width={220} />
    </node>
  </node>
);
