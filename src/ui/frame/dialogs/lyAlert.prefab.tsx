import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { RichText } from '@/engine/text/richText';
import { metals, TextButton } from '@/ui/kit/buttons/button';
import { ink, size } from '@/ui/kit/ink';
import { Divider, Panel } from '@/ui/kit/frames/panel';
import { CheckBox } from '@/ui/kit/marks/marks';
import { Rich, Text, Title } from '@/ui/kit/text/text';
import { OutsideNote } from './outsideNote';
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
      spriteFrames={[metals.gold.frame, 'ui:button-pale']}
    />
    <Panel name="content" ground="paper" width={600} height={360}>
      <Title name="lbTitle" top={26} color={ink.darkTitle} shadow="" />
      <Divider top={88} />
      <Rich name="lbContent" top={118} width={500} size={28} lineHeight={40} />
      <node name="noTip" bottom={128} height={40}>
        <CheckBox name="selectBG" x={-118} mark="selectNode" width={36} />
        <Text tid="LYALERT_1" x={-90} align="left" size={size.small} color={ink.darkFaint} />
      </node>
      <Text name="lbTs" size={size.small} color={ink.darkBad} />
      <TextButton name="btnPre" bottom={34} />
      <OutsideNote name="lb441a" />
    </Panel>
  </node>
);
