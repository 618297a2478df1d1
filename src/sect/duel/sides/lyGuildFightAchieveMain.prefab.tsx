import { ref } from '@/ui/kit';
import { LyGuildFightAchieveMain } from './lyGuildFightAchieveMain';

export default (
  <node name="lyGuildFightAchieveMain">
    <LyGuildFightAchieveMain
      content={ref('content')}
      tapInfos={[
        { layerName: 'lyGuildFightAchieve', tid: 'DUEL_PERSONAL' },
        { layerName: 'lyGuildFightAchieve', tid: 'DUEL_SECT' },
      ]}
    />
    <node name="content" width={600} height={850} />
  </node>
);
