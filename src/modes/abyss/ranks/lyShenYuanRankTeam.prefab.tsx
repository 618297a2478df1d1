/*
 * Lays out a dialog that is filled by a single list of team members, with a text for the empty
 * list.
 */
import { ETileListView, ink, List, Panel, ref, size, Text } from '@/ui/kit';
import { PlayerHead } from '@/player/head';
import { LyShenYuanRankTeam } from './lyShenYuanRankTeam';

/**
 * Name and server stand beside the head, the two results at the right edge. The server's text ends
 * at 342 and the results begin at 592 - 20 - 220 = 352, so wider texts would soon overlap.
 */
const Member = () => (
  <Panel ground="rowPaper" name="row" width={592} height={118}>
    <PlayerHead canTouch left={12} scale={0.8} />
    <Text name="lb_name" align="left" left={112} y={22} width={220} height={36} bold color={ink.dark} />
    <Text
      name="lb_server"
      align="left"
      left={112}
      y={-20}
      size={size.note}
      color={ink.darkFaint}
      width={230}
      height={28}
    />
    <Text
      name="lb_score"
      align="right"
      right={20}
      y={22}
      size={size.small}
      color={ink.darkTitle}
      width={220}
      height={32}
    />
    <Text
      name="lb_prop"
      align="right"
      right={20}
      y={-20}
      size={size.small}
      color={ink.darkFaint}
      width={220}
      height={32}
    />
  </Panel>
);

/**
 * The list's child is the pattern for its cells.
 */
export default (
  <node name="lyShenYuanRankTeam">
    <LyShenYuanRankTeam content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={560}>
      <List top={8} bottom={8} width={600} gap={10} empty="LYSJRANKING_5">
        <Member />
      </List>
    </node>
  </node>
);
