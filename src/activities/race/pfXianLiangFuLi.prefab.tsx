import { Enter, ETileListView, full, ink, List, Note, Panel, ref, size } from '@/ui/kit';
import { PfXianLiangFuLi } from './pfXianLiangFuLi';
import { RankReward } from './pfRankReward';
import { RACE_HEAD, RaceHead, RaceLampsView } from './raceLamps';

export default (
  <node name="pfXianLiangFuLi" {...full}>
    <PfXianLiangFuLi lamps={ref('head/lamps', RaceLampsView)} list={ref('list', ETileListView)} />
    <RaceHead art="raceStock" />
    <Panel top={RACE_HEAD} bottom={16} width={688}>
      <Enter />
      <Note tid="XFCB_STOCK" size={size.small} color={ink.gold} top={8} width={640} height={40} />
      <List top={52} bottom={16} left={16} right={16} empty="LYACTIVITYXFCB_1">
        <RankReward width={656} />
      </List>
    </Panel>
  </node>
);
