import { Bar, full, ink, ProgressBar, ref, size, Sprite, Text } from '@/ui/kit';
import { LyCommonUIXiuWeiTip } from './lyCommonUIXiuWeiTip';

export default (
  <node name="lyCommonUIXiuWeiTip" {...full}>
    <LyCommonUIXiuWeiTip content={ref('content')} pro={ref('pro', ProgressBar)} />
    {/* Below the top notice, which may show at the same time, and clear of the meditation screen's tasks and button. */}
    <node name="content" top={150} width={520} height={68} safe active={false}>
      <Sprite frame="ui:dialog" />
      <node x={-212} width={52} height={52}>
        <Sprite frame="ui:icon-meditation" />
      </node>
      <Text name="proNum" x={-160} y={12} align="left" size={size.small} width={240} height={32} />
      <Text name="maxTip" x={236} y={12} align="right" size={size.small} color={ink.gold} width={152} height={32} />
      <node name="upTip" x={120} y={12} width={24} height={24}>
        <Sprite frame="ui:sign-plus" color={ink.good} />
      </node>
      <Text name="upNum" x={138} y={12} align="left" bold color={ink.good} width={100} height={32} />
      <Bar look="gold" name="pro" x={38} y={-17} width={396} />
    </node>
  </node>
);
