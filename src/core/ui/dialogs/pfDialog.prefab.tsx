import { Sprite } from '@/engine/draw/sprite';
import { BlockInput } from '@/engine/input/blockInput';
import { ref } from '@/engine/prefab/element';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { TidLabel } from '@/ui/controls/tidLabel';
import { PfDialog } from './pfDialog';
import { PfLayerOther } from './pfLayerOther';

export default (
  <node name="pfDialog" width={680} height={900}>
    <PfDialog btnClose={ref('btnClose')} titleSkeN={ref('titleSkeN')} />
    <PfLayerOther titleL={ref('title', TidLabel)} btnHelp={ref('btnHelp')} />
    <node name="sheet" top={0} bottom={0} left={24} right={0}>
      <Sprite frame="ui:dialog-paper" />
      <BlockInput />
    </node>
    <node name="titleBar" top={8} left={0} width={680} height={84}>
      <node x={-196} width={290} height={84}>
        <Sprite frame="ui:ink-stroke" />
      </node>
      <node name="titleSkeN" x={-209} active={false}>
        <Skeleton path="spine/ui/titleGleam" animation="animation" />
      </node>
      <node name="title" x={-209} y={2}>
        <TidLabel size={40} font="title" color="#e9d3a0" />
      </node>
    </node>
    <node name="btnHelp" top={22} right={94} width={48} height={48}>
      <Sprite frame="ui:sign-help" />
    </node>
    <node name="btnClose" top={12} right={18} width={64} height={64}>
      <Sprite frame="ui:sign-close" color="#8a6a34" />
    </node>
  </node>
);
