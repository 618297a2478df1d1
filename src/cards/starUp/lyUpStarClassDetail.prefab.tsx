import { ETileListView, full, Grid, Panel, ref, size, Text, Title } from '@/ui/kit';
import { LyUpStarClassDetail } from './lyUpStarClassDetail';
import { ClassStar } from './classStar';

export default (
  <node name="lyUpStarClassDetail">
    <LyUpStarClassDetail content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={680}>
      <Grid name="list" {...full}>
        <Panel ground="dialog" width={298} height={326}>
          <ClassStar y={62} />
          <Title name="className" y={-48} width={260} height={44} size={size.heading} />
          <Text name="gains" y={-106} width={266} height={72} />
        </Panel>
      </Grid>
    </node>
  </node>
);
