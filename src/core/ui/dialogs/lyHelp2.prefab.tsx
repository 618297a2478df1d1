import { Mask } from '@/engine/draw/mask';
import { Sprite } from '@/engine/draw/sprite';
import { BlockInput } from '@/engine/input/blockInput';
import { ref } from '@/engine/prefab/element';
import { RichText } from '@/engine/text/richText';
import { ScrollView } from '@/engine/widgets/scrollView';
import { TidLabel } from '@/ui/controls/tidLabel';
import { LyHelp2 } from './lyHelp';

export default (
  <node name="lyHelp2">
    <LyHelp2 desL={ref('text', RichText)} />
    <node name="sheet" width={620} height={620}>
      <Sprite frame="ui:dialog" />
      <BlockInput />
      <node name="view" top={36} bottom={36} left={40} right={40}>
        <ScrollView content={ref('text')} />
        <Mask />
        <node name="text" top={0} width={540} anchorY={1}>
          <RichText size={26} lineHeight={42} align="left" />
        </node>
      </node>
      <node bottom={-52}>
        <TidLabel tid="LYALERT_0" size={24} color="#a9c3b6" />
      </node>
    </node>
  </node>
);
