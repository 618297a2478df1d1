import { CloseButton, ink, Panel, ref, size, Text, TextButton } from '@/ui/kit';
import { CostLine, GoodsRow } from '@/items/kit';
import { LyHunQiRecycle } from './lyHunQiRecycle';

export default (
  <node name="lyHunQiRecycle">
    <LyHunQiRecycle content={ref('content')} />
    <node name="content" width={600} height={480}>
      <Text name="desR" y={186} width={560} height={84} color={ink.dark} />
      <Panel ground="inset" y={54} width={570} height={150}>
        <GoodsRow width={540} align="center" />
      </Panel>
      <node name="fee" y={-58}>
        <Text name="recycleL" size={size.small} color={ink.darkFaint} />
        <CostLine onPaper y={-42} />
      </node>
      <TextButton name="btnCancel" tid="CANCLE" metal="jade" x={-140} y={-190} width={240}>
        <CloseButton />
      </TextButton>
      <TextButton name="btnGo" tid="OK" x={140} y={-190} width={240} />
    </node>
  </node>
);
