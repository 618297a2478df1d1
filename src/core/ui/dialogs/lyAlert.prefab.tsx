import { Sprite } from '@/engine/draw/sprite';
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { RichText } from '@/engine/text/richText';
import { TidLabel } from '@/ui/controls/tidLabel';
import { LyAlert } from './lyAlert';

/** A sheet of paper that grows with its text. */
export default (
  <node name="lyAlert">
    <LyAlert
      btnPre={ref('btnPre')}
      noTip={ref('noTip')}
      selectNode={ref('selectNode')}
      selectBG={ref('selectBG')}
      lbContent={ref('lbContent', RichText)}
      lbTitle={ref('lbTitle', Label)}
      lbTs={ref('lbTs', Label)}
      spriteFrames={['ui:button-gold', 'ui:button-pale']}
    />
    <node name="content" width={600} height={360}>
      <Sprite frame="ui:dialog-paper" />
      <node name="lbTitle" top={26}>
        <Label size={44} font="title" color="#6b4a1c" />
      </node>
      <node top={88} width={440} height={12}>
        <Sprite frame="ui:divider" />
      </node>
      <node name="lbContent" top={118} width={500}>
        <RichText size={28} lineHeight={40} />
      </node>
      <node name="noTip" bottom={128} height={40}>
        <node name="selectBG" x={-118} width={36} height={36}>
          <Sprite frame="ui:check" />
          <node name="selectNode" width={36} height={36}>
            <Sprite frame="ui:check-on" />
          </node>
        </node>
        <node x={-90} anchorX={0}>
          <TidLabel tid="LYALERT_1" size={24} color="#867263" />
        </node>
      </node>
      <node name="lbTs">
        <Label size={22} color="#a2552f" />
      </node>
      <node name="btnPre" bottom={34} width={200} height={68}>
        <Sprite frame="ui:button-pale" />
        <node name="txt" width={176} height={48}>
          <Label size={30} bold />
        </node>
      </node>
      <node name="lb441a" bottom={-52}>
        <TidLabel tid="LYALERT_0" size={24} color="#a9c3b6" />
      </node>
    </node>
  </node>
);
