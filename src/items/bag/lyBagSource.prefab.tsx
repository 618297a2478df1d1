import { ETileListView, ink, List, Panel, ref, size, Text, TextButton } from '@/ui/kit';
import { LyBagSource } from './lyBagSource';

export default (
  <node name="lyBagSource">
    <LyBagSource content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={440}>
      <Text name="lbTip" top={12} color={ink.dark} />
      <List top={64} bottom={16} left={12} right={12}>
        <Panel ground="rowPaper" name="row" width={576} height={104}>
          <Text name="des" x={-264} y={16} align="left" color={ink.dark} width={350} height={60} />
          <Text name="lock" x={-264} y={-28} align="left" size={size.note} color={ink.darkBad} />
          <TextButton name="btn" small metal="jade" right={20} />
        </Panel>
      </List>
    </node>
  </node>
);
