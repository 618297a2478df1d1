import { ink, Mask, ref, Rich, RichText, ScrollFade, ScrollView } from '@/ui/kit';
import { LyAgeLimit } from './lyAgeLimit';

export default (
  <node name="lyAgeLimit">
    <LyAgeLimit content={ref('content')} desc={ref('desc', RichText)} />
    <node name="content" width={600} height={640}>
      <node name="view" top={16} bottom={12} left={16} right={16}>
        <ScrollView content={ref('desc')} />
        <ScrollFade />
        <Mask />
        <Rich name="desc" top={0} width={560} anchorX={0.5} anchorY={1} lineHeight={40} align="left" color={ink.dark} />
      </node>
    </node>
  </node>
);
