/*
 * Lays out the grid of gathered relics, with one tile as the pattern. Its sprites have no frames
 * until drawRelic sets them by node name.
 */
import { ETileListView, Grid, ink, Panel, ref, Rich, size, Sprite, Text } from '@/ui/kit';
import { LyQXShengYiWu } from './lyQXShengYiWu';

/**
 * The icon shares its centre with the ground and leaves 6 of it visible on each side.
 */
const Relic = () => (
  <node name="relic" width={200} height={250}>
    <Panel ground="rowPaper" width={198} height={248} />
    <node name="ground" y={62} width={96} height={96}>
      <Sprite />
    </node>
    <node name="icon" y={62} width={84} height={84}>
      <Sprite />
    </node>
    <node name="camp" x={72} y={98} width={34} height={34}>
      <Sprite />
    </node>
    <Text name="name" y={-8} width={184} height={34} size={size.small} bold />
    <Rich name="desc" y={-70} width={178} height={84} size={size.note} color={ink.dark} verticalAlign="top" />
  </node>
);

/**
 * The content's height of 820 is an upper limit; the dialog shrinks it when there are few relics.
 */
export default (
  <node name="lyQXShengYiWu">
    <LyQXShengYiWu content={ref('content')} grid={ref('grid', ETileListView)} />
    <node name="content" width={648} height={820}>
      <Panel ground="inset" top={4} bottom={4} left={0} right={0} />
      <Grid top={12} bottom={12} left={6} right={6} gap={8}>
        <Relic />
      </Grid>
    </node>
  </node>
);
