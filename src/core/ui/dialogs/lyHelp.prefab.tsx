import { Mask } from '@/engine/draw/mask';
import { Sprite } from '@/engine/draw/sprite';
import { BlockInput } from '@/engine/input/blockInput';
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { RichText } from '@/engine/text/richText';
import { ScrollView } from '@/engine/widgets/scrollView';
import { TidLabel } from '@/ui/controls/tidLabel';
import { LyHelp } from './lyHelp';

export default (
  <node name="lyHelp">
    <LyHelp titleL={ref('title', Label)} desL={ref('text', RichText)} />
    <node name="sheet" width={640} height={900}>
      <Sprite frame="ui:dialog-paper" />
      <BlockInput />
      <node name="title" top={28}>
        <Label size={44} font="title" color="#6b4a1c" />
      </node>
      <node top={92} width={460} height={12}>
        <Sprite frame="ui:divider" />
      </node>
      <node name="view" top={122} bottom={36} left={44} right={44}>
        <ScrollView content={ref('text')} />
        <Mask />
        <node name="text" top={0} width={552} anchorY={1}>
          <RichText size={26} lineHeight={42} align="left" />
        </node>
      </node>
      <node bottom={-52}>
        <TidLabel tid="LYALERT_0" size={24} color="#a9c3b6" />
      </node>
    </node>
  </node>
);
