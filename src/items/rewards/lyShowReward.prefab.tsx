/*
 * Puts a four-column reward grid and a chest, hidden until the view turns it on, into the shared
 * band. The column count must match `COLUMNS` in the view, which derives the band's final height
 * from it.
 */
import { ETileListView, List, ref, Skeleton } from '@/ui/kit';
import { LyShowReward } from './lyShowReward';
import { RewardBand } from './rewardBand';

export default (
  <node name="lyShowReward">
    <LyShowReward grid={ref('grid', ETileListView)} kuang={ref('kuang')} />
    <RewardBand height={330}>
      <node name="chest" top={-130} height={0} scale={1.7} active={false}>
        <Skeleton path="spine/fx/chest.gold" />
      </node>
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
