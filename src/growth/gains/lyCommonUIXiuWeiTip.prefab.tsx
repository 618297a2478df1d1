import { Bar, full, ink, ProgressBar, ref, size, Sprite, Text } from '@/ui/kit';
import { LyCommonUIXiuWeiTip } from './lyCommonUIXiuWeiTip';

export default (
  <node name="lyCommonUIXiuWeiTip" {...full}>
    <LyCommonUIXiuWeiTip content={ref('content')} pro={ref('pro', ProgressBar)} />
    {/* Below the top notice, which may show at the same time, and above the tasks of the meditation screen. */}
    <node name="content" top={150} width={560} height={68} safe active={false}>
      <Sprite frame="ui:dialog" />
      <node x={-232} width={52} height={52}>
        <Sprite frame="ui:icon-meditation" />
      </node>
      <Text name="proNum" x={-180} y={12} align="left" size={size.small} width={280} height={32} />
      <Text name="maxTip" x={256} y={12} align="right" size={size.small} color={ink.gold} width={152} height={32} />
      <node name="upTip" x={140} y={12} width={24} height={24}>
        <Sprite frame="ui:sign-plus" color={ink.good} />
      </node>
      <Text name="upNum" x={158} y={12} align="left" bold color={ink.good} width={100} height={32} />
      <Bar look="gold" name="pro" x={38} y={-17} width={436} />
    </node>
  </node>
);
