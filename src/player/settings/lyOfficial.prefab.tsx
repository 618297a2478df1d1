import { CloseButton, Glow, Panel, ref, SignButton, size, Skeleton, Text, TextButton, Title } from '@/ui/kit';
import { LyOfficial } from './lyOfficial';

export default (
  <node name="lyOfficial">
    <LyOfficial btnGoto={ref('btnGoto')} />
    <Panel ground="dialog" width={600} height={640}>
      <SignButton name="btnClose" sign="close" top={8} right={8}>
        <CloseButton />
      </SignButton>
      <Title tid="LYOFFICIAL_TITLE" top={36} size={size.title} />
      <Glow width={460} y={60} />
      <node y={-60} scale={0.42}>
        <Skeleton path="spine/liHui/fox" animation="Relax" />
      </node>
      <Text tid="ActivityGZH_0" y={-140} width={480} lineHeight={38} />
      <TextButton name="btnGoto" tid="LYOFFICIAL_GO" bottom={40} width={260} />
    </Panel>
  </node>
);
