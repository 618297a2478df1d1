/*
 * Lays out the run's bag as a grid of item cells on an inset panel, with a text for an empty bag,
 * and hands the component its content and grid.
 */
import { ETileListView, Grid, ItemCell, Panel, ref } from '@/ui/kit';
import { LyBuildingEventBag } from './lyBuildingEventBag';

export default (
  <node name="lyBuildingEventBag">
    <LyBuildingEventBag content={ref('content')} grid={ref('grid', ETileListView)} />
    <Panel name="content" ground="inset" width={600} height={310}>
      <Grid top={15} bottom={15} left={12} right={12} gap={24} empty="sameless_33">
        <ItemCell />
      </Grid>
    </Panel>
  </node>
);
