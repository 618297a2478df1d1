/*
 * Lays out the list of relics on offer, with one row as the pattern for the rest. LyQXBuffXuanZe
 * fills icon, name, desc and btnChoose by these names.
 */
import { ETileListView, ink, List, Panel, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyQXBuffXuanZe } from './lyQXBuffXuanZe';

/**
 * The sprite has no frame of its own; each row gets one when it is drawn.
 */
const Relic = () => (
  <node name="relic" width={624} height={130}>
    <Panel ground="rowPaper" width={624} height={126} />
    <node name="icon" x={-248} width={88} height={88}>
      <Sprite />
    </node>
    <Text name="name" x={-188} y={32} align="left" width={250} height={36} bold color={ink.darkTitle} />
    <Rich name="desc" x={-188} y={-18} align="left" width={300} height={60} size={size.small} color={ink.dark} />
    <TextButton name="btnChoose" tid="LYBUFFSELECT_CHOOSE" small x={228} />
  </node>
);

export default (
  <node name="lyQXBuffXuanZe">
    <LyQXBuffXuanZe content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={648} height={440}>
      <List top={4} bottom={4} width={632} gap={8}>
        <Relic />
      </List>
    </node>
  </node>
);
