import { ETileListView, ink, List, ref, Sprite, Text } from '@/ui/kit';
import { LyWMZBDonateDetail } from './lyWMZBDonateDetail';

export default (
  <node name="lyWMZBDonateDetail">
    <LyWMZBDonateDetail content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={640}>
      <List top={6} bottom={6} width={592} layout={{ column: 2, gap_x: 8, gap_y: 8 }} empty="LYWMZB_NO_DONOR">
        <node name="donor" width={288} height={60}>
          <Sprite frame="ui:row-paper" />
          <Text name="lb_name" color={ink.dark} width={260} height={40} />
        </node>
      </List>
    </node>
  </node>
);
