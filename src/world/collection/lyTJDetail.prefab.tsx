import { CloseButton, Divider, Glow, ink, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyTJDetail } from './lyTJDetail';

export default (
  <node name="lyTJDetail">
    <LyTJDetail content={ref('content')} />
    <node name="content" width={600} height={500}>
      <Glow y={160} width={320} />
      <node name="bgIcon" y={160} width={140} height={140}>
        <Sprite />
      </node>
      <node name="sIcon" y={160} width={120} height={120}>
        <Sprite />
      </node>
      <Text name="lbName" font="title" size={size.heading} color={ink.darkTitle} y={52} width={540} height={48} />
      <Divider y={14} />
      <Text name="lbDesc" color={ink.dark} y={-70} width={540} height={140} />
      <TextButton name="btnOk" tid="OK" bottom={16} width={240}>
        <CloseButton />
      </TextButton>
    </node>
  </node>
);
