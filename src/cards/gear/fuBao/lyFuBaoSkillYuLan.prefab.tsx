import { ETapButtonGroup, ETileListView, Grid, Panel, ref, TabRow } from '@/ui/kit';
import { SkillCell } from '../kit';
import { LyFuBaoSkillYuLan } from './lyFuBaoSkillYuLan';

export default (
  <node name="lyFuBaoSkillYuLan">
    <LyFuBaoSkillYuLan content={ref('content')} tabs={ref('tabs', ETapButtonGroup)} grid={ref('grid', ETileListView)} />
    <node name="content" width={620} height={380}>
      <Panel ground="dialog" top={64} width={612} height={306}>
        <TabRow tabWidth={148} />
        <Grid top={24} bottom={16} left={16} right={16}>
          <SkillCell />
        </Grid>
      </Panel>
    </node>
  </node>
);
