import { ref } from '@/ui/kit';
import { LyGuildFightRankMain } from './lyGuildFightRankMain';

export default (
  <node name="lyGuildFightRankMain">
    <LyGuildFightRankMain
      content={ref('content')}
      tapInfos={[
        { layerName: 'pfGuildFightRank', tid: 'DUEL_PERSONAL' },
        { layerName: 'pfGuildFightRank', tid: 'DUEL_SECT' },
      ]}
    />
    <node name="content" width={600} height={850} />
  </node>
);
