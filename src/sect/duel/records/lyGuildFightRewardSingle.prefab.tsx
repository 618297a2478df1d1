import { PrizeList } from '@/modes/bosses/kit/prizeRow';
import { ETileListView, full, ink, Panel, ref, Text } from '@/ui/kit';
import { LyGuildFightRewardSingle } from './lyGuildFightRewardSingle';

export default (
  <node name="lyGuildFightRewardSingle" {...full}>
    <LyGuildFightRewardSingle list={ref('list', ETileListView)} />
    <PrizeList top={8} bottom={84} />
    <Panel ground="inset" name="own" bottom={6} width={580} height={66}>
      <Text name="rank" x={-140} color={ink.darkTitle} bold width={270} height={40} />
      <Text name="score" x={140} color={ink.darkTitle} bold width={270} height={40} />
    </Panel>
  </node>
);
