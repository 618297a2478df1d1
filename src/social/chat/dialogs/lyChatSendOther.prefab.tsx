import { ETapButtonGroup, ETileListView, Grid, ItemCell, Panel, ref, TabRow } from '@/ui/kit';
import { LyChatSendOther } from './lyChatSendOther';

export default (
  <node name="lyChatSendOther">
    <LyChatSendOther tabSV={ref('tabs', ETapButtonGroup)} itemSV={ref('grid', ETileListView)} />
    <node name="content" width={620} height={640}>
      <Panel ground="inset" top={66} bottom={8} left={4} right={4}>
        <TabRow left={12} tabWidth={150} />
        <Grid top={12} bottom={12} left={8} right={8} gap={24} empty="LYCHATSENDOTHER_2">
          <ItemCell />
        </Grid>
      </Panel>
    </node>
  </node>
);
