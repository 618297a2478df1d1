import { GoodsRowView } from '@/items/kit';
import { metals, ref, RichText } from '@/ui/kit';
import { LyDropDownReward } from './lyDropDownReward';
import { RewardSheet } from './rewardSheet';

export default (
  <node name="lyDropDownReward">
    <LyDropDownReward
      btn={ref('btn')}
      layoutRewards={ref('layoutRewards', GoodsRowView)}
      tipTxt={ref('tipTxt', RichText)}
      spfs={[metals.gold.frame, 'ui:button-pale', metals.gold.frame]}
    />
    <RewardSheet title="LYDROPDOWNREWARD_4" icon="ui:icon-heaven-gate" />
  </node>
);
