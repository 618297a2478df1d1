import { ETilePanel, metals, ref, RichText } from '@/ui/kit';
import { LyDropDownReward } from './lyDropDownReward';
import { RewardSheet } from './rewardSheet';

export default (
  <node name="lyDropDownReward">
    <LyDropDownReward
      btn={ref('btn')}
      pfItem={ref('pfItem')}
      layoutRewards={ref('layoutRewards', ETilePanel)}
      tipTxt={ref('tipTxt', RichText)}
      spfs={[metals.gold.frame, 'ui:button-pale', metals.gold.frame]}
    />
    <RewardSheet title="LYDROPDOWNREWARD_4" icon="ui:icon-heaven-gate" />
  </node>
);
