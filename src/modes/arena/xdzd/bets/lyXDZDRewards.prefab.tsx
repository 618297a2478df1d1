import { RewardBand } from '@/items/rewards/rewardBand';
import { ETileListView, List, ref } from '@/ui/kit';
import { LyXDZDRewards } from './lyXDZDRewards';

export default (
  <node name="lyXDZDRewards">
    <LyXDZDRewards grid={ref('grid', ETileListView)} />
    <RewardBand height={330}>
      <List
        name="grid"
        cell="prefab/node/pfRewardItem"
        top={56}
        bottom={24}
        left={80}
        right={80}
        layout={{ column: 4, gap_x: 22, gap_y: 54, padding_begin: 4, padding_end: 54 }}
      />
    </RewardBand>
  </node>
);
