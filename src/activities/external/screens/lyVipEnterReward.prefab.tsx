/*
 * Joins the layer's class to the shared `RewardSheet`, which supplies the nodes `btn` and
 * `layoutRewards` that the refs name.
 */
import { GoodsRowView } from '@/items/kit';
import { ref } from '@/ui/kit';
import { LyVipEnterReward } from './lyVipEnterReward';
import { RewardSheet } from './rewardSheet';

export default (
  <node name="lyVipEnterReward">
    <LyVipEnterReward btn={ref('btn')} layoutRewards={ref('layoutRewards', GoodsRowView)} />
    <RewardSheet title="LYVIPENTERREWARD_1" tip="LYVIPENTERREWARD_2" icon="ui:icon-present" button="sameless_21" />
  </node>
);
