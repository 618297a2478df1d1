/*
 * Lays out the bag dialog: a grid of item cells with its own text for an empty bag, then the count
 * and the claim button. The inset's bottom of 152 leaves room for those two.
 */
import { ETileListView, Grid, ink, ItemCell, Panel, ref, Rich, size, TextButton } from '@/ui/kit';
import { LyLPBag } from './lyLPBag';

export default (
  <node name="lyLPBag">
    <LyLPBag content={ref('content')} grid={ref('grid', ETileListView)} />
    <node name="content" width={600} height={600}>
      <Panel ground="inset" top={8} bottom={152} width={600}>
        <Grid gap={28} empty="LP_BAG_EMPTY" top={12} bottom={12} left={6} right={6}>
          <ItemCell />
        </Grid>
      </Panel>
      <Rich name="lbSize" bottom={106} size={size.small} color={ink.dark} />
      <TextButton name="btn" tid="sameless_2" bottom={16} width={260} />
    </node>
  </node>
);
