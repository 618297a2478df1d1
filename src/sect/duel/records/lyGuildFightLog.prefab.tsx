import { EFormationType } from '@/cards/formation/formationTypes';
import { PlayerHead } from '@/player/head';
import { ETileListView, full, ink, List, Note, Panel, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyGuildFightLog } from './lyGuildFightLog';

const LogRow = () => (
  <Panel ground="rowPaper" name="log" width={580} height={128}>
    <PlayerHead canTouch formationType={EFormationType.PVP} x={-232} scale={0.8} />
    <node name="crest" x={-232} width={92} height={92}>
      <Sprite />
    </node>
    <Text name="name" x={-172} y={38} align="left" size={size.small} color={ink.darkTitle} width={320} height={30} />
    <Text name="who" x={-172} y={8} align="left" size={size.small} color={ink.dark} width={170} height={30} />
    <Text name="count" x={4} y={8} align="left" size={size.small} color={ink.darkBad} width={146} height={30} />
    <Text name="deed" x={-172} y={-20} align="left" size={size.note} color={ink.dark} width={320} height={28} />
    <Text name="note" x={-172} y={-44} align="left" size={size.note} color={ink.darkFaint} width={320} height={26} />
    <TextButton name="btnRevenge" small metal="red" right={14} width={126} height={56} />
  </Panel>
);

export default (
  <node name="lyGuildFightLog" {...full}>
    <LyGuildFightLog list={ref('list', ETileListView)} />
    <List top={8} bottom={48} width={580} gap={10} empty="LYGUILDFIGHT_80">
      <LogRow />
    </List>
    <Note name="tip" bottom={8} color={ink.darkFaint} width={560} height={32} />
  </node>
);
