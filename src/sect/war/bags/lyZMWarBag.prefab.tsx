import { ETileListView, Grid, ink, ItemCell, Panel, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyZMWarBag } from './lyZMWarBag';

export default (
  <node name="lyZMWarBag">
    <LyZMWarBag content={ref('content')} svList={ref('grid', ETileListView)} />
    <node name="content" width={600} height={760}>
      <Panel ground="inset" top={4} width={592} height={300}>
        <Grid top={14} bottom={10} left={12} right={12} gap={18}>
          <node name="cell" width={120} height={126}>
            <node name="select" width={126} height={126}>
              <Sprite frame="ui:select-frame" />
            </node>
            <ItemCell />
          </node>
        </Grid>
      </Panel>
      <node name="detail" top={320} width={592} height={430}>
        <Text name="name" top={6} size={size.heading} bold color={ink.darkTitle} width={560} height={48} />
        <Text name="num" top={58} size={size.small} color={ink.darkFaint} width={560} height={32} />
        <Text name="desc" top={104} color={ink.dark} width={540} height={180} />
        <node name="Node" bottom={20} width={560} height={90}>
          <TextButton name="btn1" x={-140} width={240} height={84} />
          <TextButton name="btn2" metal="jade" x={140} width={240} height={84} />
        </node>
      </node>
    </node>
  </node>
);
