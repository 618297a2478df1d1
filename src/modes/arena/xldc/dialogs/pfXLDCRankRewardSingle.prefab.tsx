/*
 * Lays out the rewards tab: the settlement time, the prizes by place and the player's own row. The
 * list ends 130 above the bottom, which leaves a gap of 10 over the own panel, whose top is at
 * 120.
 */
import { GoodsRow } from '@/items/kit';
import { PrizeList } from '@/modes/bosses/kit/prizeRow';
import { ETileListView, full, ink, Note, Panel, ref, Text } from '@/ui/kit';
import { PfXLDCRankRewardSingle } from './pfXLDCRankRewardSingle';

export default (
  <node name="pfXLDCRankRewardSingle" {...full}>
    <PfXLDCRankRewardSingle list={ref('list', ETileListView)} />
    <Note name="settlement" top={4} color={ink.darkFaint} width={570} height={32} />
    <PrizeList top={44} bottom={130} />
    <Panel ground="inset" name="own" bottom={8} width={584} height={112}>
      <Text name="rank" x={-166} color={ink.darkTitle} bold width={236} height={70} />
      <GoodsRow name="items" x={116} width={320} align="center" />
    </Panel>
  </node>
);
