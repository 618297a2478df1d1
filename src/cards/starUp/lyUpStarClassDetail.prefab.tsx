import { ETileListView, full, Grid, Layout, Panel, ref, size, Sprite, Text, Title } from '@/ui/kit';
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
          <node name="attrs" y={-108}>
            <Layout type="column" />
            <node width={262} height={36}>
              <node name="icon" left={0} width={28} height={28}>
                <Sprite />
              </node>
              <Text name="txt" left={36} align="left" width={156} height={34} size={size.small} />
              <Text name="num" right={0} align="right" width={66} height={34} size={size.small} />
            </node>
          </node>
        </Panel>
      </Grid>
    </node>
  </node>
);
