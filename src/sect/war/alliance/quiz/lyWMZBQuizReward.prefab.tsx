import { GoodsRow } from '@/items/kit';
import { ClaimButton, ETileListView, ink, List, Panel, ref, Text } from '@/ui/kit';
import { LyWMZBQuizReward } from './lyWMZBQuizReward';

export default (
  <node name="lyWMZBQuizReward">
    <LyWMZBQuizReward content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={800}>
      <List top={6} bottom={6} width={592} gap={10} empty="sameless_33">
        <Panel ground="rowPaper" name="tier" width={584} height={122}>
          <Text name="lb" left={18} top={8} align="left" bold color={ink.darkTitle} width={390} height={36} />
          <GoodsRow name="rewards" left={18} bottom={8} width={390} cell={66} />
          <ClaimButton right={16} />
        </Panel>
      </List>
    </node>
  </node>
);
