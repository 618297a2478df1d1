import { ETileListView, full, Grid, Panel, ref, size, Title } from '@/ui/kit';
import { LyUpStarClassDetail } from './lyUpStarClassDetail';
import { ClassAttrs, ClassStar } from './classStar';

export default (
  <node name="lyUpStarClassDetail">
    <LyUpStarClassDetail content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={680}>
      <Grid name="list" {...full}>
        <Panel ground="dialog" width={298} height={326}>
          <ClassStar y={62} />
          <Title name="className" y={-48} width={260} height={44} size={size.heading} />
          <ClassAttrs y={-108} />
        </Panel>
      </Grid>
    </node>
  </node>
);
