import { ETileListView, ink, List, Panel, ref, Rich, size, Text } from '@/ui/kit';
import { LyGuildFightExplain, SERVERS } from './lyGuildFightExplain';

export default (
  <node name="lyGuildFightExplain">
    <LyGuildFightExplain content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={800}>
      <Text name="time" top={6} bold color={ink.darkTitle} width={580} height={40} />
      <Panel ground="inset" name="sheet" top={56} bottom={SERVERS} width={580}>
        <Rich name="rules" size={size.small} color={ink.dark} align="left" left={20} top={16} width={540} anchorY={1} />
      </Panel>
      <Text tid="DUEL_SERVERS" bottom={110} bold color={ink.darkTitle} />
      <List bottom={6} width={580} height={92} gap={6}>
        <node name="servers" width={580} height={40}>
          <Text name="left" x={-140} color={ink.dark} width={260} height={36} />
          <Text name="right" x={140} color={ink.dark} width={260} height={36} />
        </node>
      </List>
    </node>
  </node>
);
