import { Sprite } from '@/engine/draw/sprite';
import { ref } from '@/engine/prefab/element';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { Label } from '@/engine/text/label';
import { RichText } from '@/engine/text/richText';
import { Layout } from '@/engine/widgets/layout';
import { TITLE_BAR } from '@/ui/kit/frames/titleBar';
import { TidLabel } from '@/ui/kit/text/tidLabel';
import { PfTipsPanel } from './pfTipsPanel';

const BANNER_TOP = TITLE_BAR + 6;

export default (
  <node name="pfTipsPanel" top={0} bottom={0} left={0} right={0}>
    <PfTipsPanel tip={ref('tip')} panel={ref('tips')} tipSK2={ref('power', Skeleton)} tipSK3={ref('flash', Skeleton)} />
    <node name="tips" y={180} />
    <node name="tip" y={-90} width={720} height={46} active={false}>
      <Sprite frame="ui:tip-band" />
      <node name="txt" width={620}>
        <RichText size={26} />
      </node>
    </node>
    {/* Just below the title bar, above the titles of results and announcements. */}
    <node name="flash" top={BANNER_TOP} height={100} active={false} safe>
      <Skeleton path="spine/ui/powerFlash" />
    </node>
    <node name="power" top={BANNER_TOP} height={100} active={false} safe>
      <Skeleton path="spine/ui/powerBanner" />
      <node name="lb61a" x={-170}>
        <TidLabel tid="PFTIPSPANEL_0" size={50} font="title" color="#f3dca6" outline={3} outlineColor="#5d2a12" />
      </node>
      <node name="layout" x={-88} anchorX={0} height={60}>
        <Layout spacingX={14} />
        <node name="txt">
          <Label size={44} bold color="#fff3d6" outline={3} outlineColor="#5d2a12" />
        </node>
        <node name="txt2">
          <Label size={34} bold color="#7bea87" outline={2} outlineColor="#0f3a1c" />
        </node>
      </node>
    </node>
  </node>
);
