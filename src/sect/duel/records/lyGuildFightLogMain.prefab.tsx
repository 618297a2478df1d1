import { ref } from '@/ui/kit';
import { LyGuildFightLogMain } from './lyGuildFightLogMain';

export default (
  <node name="lyGuildFightLogMain">
    <LyGuildFightLogMain
      content={ref('content')}
      tapInfos={[
        { layerName: 'lyGuildFightLog', tid: 'DUEL_PERSONAL' },
        { layerName: 'lyGuildFightLog', tid: 'DUEL_SECT' },
      ]}
    />
    <node name="content" width={600} height={850} />
  </node>
);
