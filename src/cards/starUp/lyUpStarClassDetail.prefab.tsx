import { ETileListView, full, Grid, Panel, ref, size, Title } from '@/ui/kit';
import { LyUpStarClassDetail } from './lyUpStarClassDetail';
import { ClassAttrs, ClassStar } from './classStar';

export default (
  <node name="lyUpStarClassDetail">
    <LyUpStarClassDetail content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={680}>
      <Panel ground="dialog" {...full} />
      <Grid name="list" top={12} bottom={12} left={12} right={12} gap={8}>
        <Panel ground="row" width={290} height={322}>
          <ClassStar y={62} />
          <Title name="className" y={-48} width={260} height={44} size={size.heading} />
          <ClassAttrs y={-108} />
        </Panel>
      </Grid>
    </node>
  </node>
);
