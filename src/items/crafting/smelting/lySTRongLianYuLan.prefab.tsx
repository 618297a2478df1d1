/*
 * Lays out a list of items without buttons of its own: a line of text on top, and below it a grid
 * that starts 12 under the upper edge of its inset panel.
 */
import { ETileListView, Grid, ink, ItemCell, Panel, ref, Text } from '@/ui/kit';
import { LySTRongLianYuLan } from './lySTRongLianYuLan';

export default (
  <node name="lySTRongLianYuLan">
    <LySTRongLianYuLan content={ref('content')} grid={ref('grid', ETileListView)} />
    <node name="content" width={620} height={440}>
      <Text name="tip" top={8} width={560} height={44} color={ink.dark} />
      <Panel ground="inset" top={60} bottom={0} left={0} right={0} />
      <Grid top={72} bottom={8} left={4} right={4} gap={8}>
        <ItemCell />
      </Grid>
    </node>
  </node>
);
