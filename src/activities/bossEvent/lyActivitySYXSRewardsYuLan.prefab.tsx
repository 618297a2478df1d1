import { GoodsRow } from '@/items/kit';
import { ETileListView, ink, List, Panel, type Place, ref, size, Sprite, Text } from '@/ui/kit';
import { LyActivitySYXSRewardsYuLan } from './lyActivitySYXSRewardsYuLan';

const TierRow = ({ own, ...place }: Place & { own?: boolean }) => (
  <Panel ground={own ? 'inset' : 'rowPaper'} width={590} height={116} {...place}>
    <node name="lvBg" x={-248} width={74} height={83}>
      <Sprite />
    </node>
    <Text name="lv" x={-200} y={20} align="left" bold color={ink.darkTitle} width={136} height={40} />
    <Text name="attack" x={-200} y={-20} align="left" size={size.small} color={ink.darkFaint} width={136} height={32} />
    <GoodsRow name="rewardPanel" x={116} width={348} cell={76} />
    <Text name="noTips" tid="SYXS_NO_TIER" x={116} size={size.small} color={ink.darkFaint} width={344} height={72} />
  </Panel>
);

export default (
  <node name="lyActivitySYXSRewardsYuLan">
    <LyActivitySYXSRewardsYuLan content={ref('content')} sv={ref('list', ETileListView)} />
    <node name="content" width={610} height={800}>
      <List top={8} bottom={172} width={590} gap={8}>
        <TierRow />
      </List>
      <Text tid="SYXS_YOUR_TIER" x={-286} bottom={132} align="left" size={size.small} color={ink.darkFaint} />
      <TierRow own name="myItem" bottom={8} />
    </node>
  </node>
);
