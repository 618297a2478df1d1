import { GoodsRow } from '@/items/kit';
import { ETileListView, ink, List, Panel, ref, size, Text } from '@/ui/kit';
import { LyWMZBYPTRewardYuLan } from './lyWMZBYPTRewardYuLan';

/** The hearts of all floors, and the fruit above them. */
export default (
  <node name="lyWMZBYPTRewardYuLan">
    <LyWMZBYPTRewardYuLan content={ref('content')} list={ref('tabSV', ETileListView)} />
    <node name="content" width={600} height={880}>
      <Panel ground="inset" top={6} width={592} height={296}>
        <Text name="desc2" top={10} bold color={ink.darkBad} width={566} height={36} />
        <GoodsRow name="sv" top={52} width={560} cell={80} align="center" />
        <Text name="desc1" top={156} size={size.small} color={ink.darkTitle} width={566} height={32} />
        <GoodsRow name="rewardPanel" top={194} width={560} cell={80} align="center" />
      </Panel>
      <List name="tabSV" top={314} bottom={6} width={592} gap={8}>
        <Panel ground="rowPaper" name="floor" width={584} height={104}>
          <Text name="desc" left={18} align="left" bold color={ink.dark} width={214} height={64} />
          <GoodsRow name="rewards" right={12} width={330} cell={76} />
        </Panel>
      </List>
    </node>
  </node>
);
