import { Sprite } from '@/engine/draw/sprite';
import { ref } from '@/engine/prefab/element';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { Label } from '@/engine/text/label';
import { RichText } from '@/engine/text/richText';
import { Layout } from '@/engine/widgets/layout';
import { TidLabel } from '@/ui/kit/text/tidLabel';
import { PfTipsPanel } from './pfTipsPanel';

export default (
  <node name="pfTipsPanel">
    <PfTipsPanel tip={ref('tip')} panel={ref('tips')} tipSK2={ref('power', Skeleton)} tipSK3={ref('flash', Skeleton)} />
    <node name="tips" y={180} />
    <node name="tip" y={-90} width={720} height={46} active={false}>
      <Sprite frame="ui:tip-band" />
      <node name="txt" width={620}>
        <RichText size={26} />
      </node>
    </node>
    <node name="flash" y={360} active={false}>
      <Skeleton path="spine/ui/powerFlash" />
    </node>
    <node name="power" y={360} active={false}>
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
