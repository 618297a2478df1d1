import { Mask, ref, Rich, size, Sprite } from '@/ui/kit';
import { PfMarquee } from './pfMarquee';

export default (
  <node name="pfMarquee" top={128} width={680} height={44} safe>
    <PfMarquee strip={ref('strip')} content={ref('content')} txtP={ref('txtP')} />
    <Rich name="txtP" align="left" size={size.small} wrap={false} active={false} />
    <node name="strip" width={680} height={44} active={false}>
      <Sprite frame="ui:tip" />
      <node left={14} width={30} height={30}>
        <Sprite frame="ui:icon-ringing-bell" />
      </node>
      <node name="content" x={18} width={608} height={44}>
        <Mask />
      </node>
    </node>
  </node>
);
