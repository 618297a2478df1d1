import { PrizeList } from '@/modes/bosses/kit/prizeRow';
import { ETileListView, full, ink, Panel, ref, Text } from '@/ui/kit';
import { PfWMZBRankRewardSingle } from './pfWMZBRankRewardSingle';

export default (
  <node name="pfWMZBRankRewardSingle" {...full}>
    <PfWMZBRankRewardSingle list={ref('list', ETileListView)} />
    <PrizeList top={8} bottom={84} />
    <Panel ground="inset" name="selfRank" bottom={6} width={580} height={66}>
      <Text name="lbRank" x={-140} color={ink.darkTitle} bold width={270} height={40} />
      <Text name="lbDamage" x={140} color={ink.darkTitle} bold width={270} height={40} />
    </Panel>
  </node>
);
