import { Enter, ETileListView, full, ink, List, Note, Panel, ref, size } from '@/ui/kit';
import { PfXianLiangFuLi } from './pfXianLiangFuLi';
import { RankReward } from './pfRankReward';

export default (
  <node name="pfXianLiangFuLi" {...full}>
    <PfXianLiangFuLi list={ref('list', ETileListView)} />
    <Panel top={8} bottom={16} width={688}>
      <Enter />
      <Note tid="XFCB_STOCK" size={size.small} color={ink.gold} top={8} width={640} height={40} />
      <List top={52} bottom={16} left={16} right={16} empty="LYACTIVITYXFCB_1">
        <RankReward width={656} />
      </List>
    </Panel>
  </node>
);
