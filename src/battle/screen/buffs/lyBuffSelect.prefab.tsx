import {
  BlockInput,
  Divider,
  Enter,
  Glow,
  IconButton,
  Motes,
  Note,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { BuffCard } from './buffCard';
import { LyBuffSelect } from './lyBuffSelect';

export default (
  <node name="lyBuffSelect">
    <LyBuffSelect />
    <node name="sheet" width={720} height={860}>
      <BlockInput />
      <Glow color="#8fe0c0" width={1000} y={40} />
      <Motes color="#c8ffe0" reach={320} />
      <Title tid="LYBUFFSELECT_TITLE" y={380} size={size.title} />
      <Divider y={334} />
      <Text name="tipTop" y={290} width={620} height={64} />
      <node name="deck" y={10} scale={1.08}>
        <Enter />
        <node name="buffBox">
          <BuffCard>
            <node name="camp" x={-68} y={168} width={44} height={44}>
              <Sprite />
            </node>
            <node name="marked" width={220} height={420}>
              <Sprite frame="ui:select-frame" />
            </node>
          </BuffCard>
        </node>
      </node>
      <Note name="countdown" y={-254} />
      <TextButton name="btnConfirm" tid="LYBUFFSELECT_CHOOSE" y={-330} width={260} />
      <IconButton name="btnFormation" icon="ui:icon-team-idea" tid="LYFIGHT_FORM" x={260} y={-320} />
    </node>
  </node>
);
