import {
  BlockInput,
  Divider,
  Enter,
  Glow,
  IconButton,
  Motes,
  Note,
  Panel,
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
    <Panel name="sheet" ground="dialog" width={704} height={920}>
      <BlockInput />
      <Glow color="#8fe0c0" width={700} y={40} />
      <Motes color="#c8ffe0" reach={320} />
      <Title tid="LYBUFFSELECT_TITLE" y={396} size={size.title} />
      <Divider y={350} />
      <Text name="tipTop" y={306} width={620} height={64} />
      <node name="deck" y={0} scale={1.04}>
        <Enter />
        <node name="buffBox">
          <BuffCard>
            <node name="camp" x={-68} y={188} width={44} height={44}>
              <Sprite />
            </node>
            <node name="marked" width={220} height={460}>
              <Sprite frame="ui:select-frame" />
            </node>
          </BuffCard>
        </node>
      </node>
      <Note name="countdown" y={-278} />
      <TextButton name="btnConfirm" tid="LYBUFFSELECT_CHOOSE" y={-360} width={260} />
      <IconButton name="btnFormation" icon="ui:icon-team-idea" tid="LYFIGHT_FORM" x={260} y={-346} />
    </Panel>
  </node>
);
