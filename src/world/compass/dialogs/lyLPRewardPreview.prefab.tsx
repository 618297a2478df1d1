import { ETileListView, Glow, Grid, ink, ItemCell, Panel, ref, size, Sprite, Text } from '@/ui/kit';
import { LyLPRewardPreview } from './lyLPRewardPreview';

export default (
  <node name="lyLPRewardPreview">
    <LyLPRewardPreview content={ref('content')} grid={ref('grid', ETileListView)} />
    <node name="content" width={600} height={400}>
      <Glow y={126} width={280} />
      <node name="medal" y={126} width={130} height={130}>
        <Sprite />
      </node>
      <Text name="lbName" font="title" size={size.heading} color={ink.darkTitle} y={26} />
      <Panel ground="inset" bottom={20} width={600} height={160}>
        <Grid gap={26} top={20} bottom={12} left={12} right={12}>
          <ItemCell>
            <node name="tag" y={-40} width={112} height={28}>
              <Sprite frame="ui:white" color="#8a2e24" />
              <Text tid="LP_EVENTS" size={size.note} />
            </node>
          </ItemCell>
        </Grid>
      </Panel>
    </node>
  </node>
);
