import { ETileListView, ink, List, Panel, ref, Text } from '@/ui/kit';
import { LyWMZBHelpDetail } from './lyWMZBHelpDetail';

export default (
  <node name="lyWMZBHelpDetail">
    <LyWMZBHelpDetail content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={640}>
      <List top={6} bottom={6} width={592} gap={8} empty="LYWMZB_NO_DONOR">
        <Panel ground="rowPaper" name="donor" width={584} height={64}>
          <Text name="lb_name" left={24} align="left" color={ink.dark} width={340} height={40} />
          <Text name="lb_num" right={24} align="right" bold color={ink.darkTitle} width={180} height={40} />
        </Panel>
      </List>
    </node>
  </node>
);
