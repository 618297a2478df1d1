import { Bar, full, ink, ProgressBar, ref, size, Sprite, Text } from '@/ui/kit';
import { LyCommonUIXiuWeiTip } from './lyCommonUIXiuWeiTip';

export default (
  <node name="lyCommonUIXiuWeiTip" {...full}>
    <LyCommonUIXiuWeiTip content={ref('content')} pro={ref('pro', ProgressBar)} />
    {/* Below the top notice, which may show at the same time. */}
    <node name="content" top={152} width={560} height={96} safe active={false}>
      <Sprite frame="ui:dialog" />
      <node x={-228} width={64} height={64}>
        <Sprite frame="ui:icon-meditation" />
      </node>
      <Text name="proNum" x={-180} y={16} align="left" size={size.small} width={280} height={32} />
      <Text name="maxTip" x={256} y={16} align="right" size={size.small} color={ink.gold} width={152} height={32} />
      <node name="upTip" x={140} y={16} width={24} height={24}>
        <Sprite frame="ui:sign-plus" color={ink.good} />
      </node>
      <Text name="upNum" x={158} y={16} align="left" bold color={ink.good} width={100} height={32} />
      <Bar look="gold" name="pro" x={38} y={-20} width={436} />
    </node>
  </node>
);
