import { ref } from '@/ui/kit';
import { LyGuildFightReward } from './lyGuildFightReward';

export default (
  <node name="lyGuildFightReward">
    <LyGuildFightReward
      content={ref('content')}
      tapInfos={[
        { layerName: 'lyGuildFightRewardSingle', tid: 'DUEL_PERSONAL' },
        { layerName: 'lyGuildFightRewardSingle', tid: 'DUEL_SECT' },
      ]}
    />
    <node name="content" width={600} height={850} />
  </node>
);
