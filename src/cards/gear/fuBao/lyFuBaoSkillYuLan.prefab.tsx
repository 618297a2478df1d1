import { ETapButtonGroup, ETileListView, Grid, ink, Panel, ref, size, TabRow, Text } from '@/ui/kit';
import { SkillCard } from '../kit';
import { LyFuBaoSkillYuLan } from './lyFuBaoSkillYuLan';

export default (
  <node name="lyFuBaoSkillYuLan">
    <LyFuBaoSkillYuLan content={ref('content')} tabs={ref('tabs', ETapButtonGroup)} grid={ref('grid', ETileListView)} />
    <node name="content" width={620} height={510}>
      <Panel ground="dialog" top={64} width={620} height={372}>
        <TabRow tabWidth={148} />
        <Grid top={20} bottom={16} left={10} right={10} gap={4}>
          <SkillCard />
        </Grid>
      </Panel>
      <Text tid="GEAR_JADE_SKILLS_HINT" bottom={6} width={580} height={58} size={size.small} color={ink.dark} />
    </node>
  </node>
);
