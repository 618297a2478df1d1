import { ink, Label, ProgressBar, ref, size, Sprite, Text } from '@/ui/kit';
import { LyDownloadSubPackage } from './lyDownloadSubPackage';

const LENGTH = 500;

export default (
  <node name="lyDownloadSubPackage">
    <LyDownloadSubPackage
      content={ref('content')}
      lbNet={ref('lbNet', Label)}
      progress={ref('progress', ProgressBar)}
      lbSpeed={ref('lbSpeed', Label)}
      lbTime={ref('lbTime', Label)}
      lbTips={ref('lbTips', Label)}
    />
    <node name="content" width={560} height={250}>
      <Text name="lbNet" top={16} size={size.small} color={ink.darkFaint} />
      <node name="progress" top={70} width={LENGTH} height={30}>
        <Sprite frame="ui:track" />
        <ProgressBar bar={ref('./fill')} totalLength={LENGTH - 4} />
        <node name="fill" anchorX={0} left={2} top={2} bottom={2}>
          <Sprite frame="ui:bar-jade" color="#8fa8a0" />
        </node>
        <Text name="label" size={size.note} bold outline={2} outlineColor={ink.rim} y={1} />
      </node>
      <Text name="lbSpeed" top={126} x={-LENGTH / 2} align="left" color={ink.dark} />
      <Text name="lbTime" top={126} x={LENGTH / 2} align="right" color={ink.dark} />
      <Text name="lbTips" top={180} color={ink.darkTitle} />
    </node>
  </node>
);
