import { PlayerHead } from '@/player/head';
import { ETileListView, ink, List, Panel, ref, Rich, size, Text, TextButton } from '@/ui/kit';
import { LyDTLog } from './lyDTLog';

export default (
  <node name="lyDTLog">
    <LyDTLog content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={760}>
      <List width={604} top={8} bottom={8} gap={12} empty="DONGTIAN_20">
        <Panel name="report" ground="rowPaper" width={600} height={120}>
          <PlayerHead x={-250} y={8} scale={0.62} />
          <Text name="time" x={-250} y={-42} size={size.note} color={ink.darkFaint} width={96} height={28} />
          <Rich name="line" x={-192} align="left" width={344} height={96} size={size.small} color={ink.dark} />
          <TextButton name="btnJump" small metal="jade" tid="DONGTIAN_19" x={226} width={124} />
        </Panel>
      </List>
    </node>
  </node>
);
