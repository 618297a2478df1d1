import { GoodsRowView } from '@/items/kit';
import { ink, metals, ref, Rich, RichText, size } from '@/ui/kit';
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
    <RewardSheet title="LYDROPDOWNREWARD_4" tip="LYDROPDOWNREWARD_5" icon="ui:icon-heaven-gate">
      <Rich name="tipTxt" top={240} size={size.small} color={ink.gold} width={500} height={80} />
    </RewardSheet>
  </node>
);
