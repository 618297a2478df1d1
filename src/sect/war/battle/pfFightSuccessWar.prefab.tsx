import { ref } from '@/ui/kit';
import { PfFightSuccessWar } from './pfFightSuccessWar';
import { WarResultSheet } from './warResultSheet';

export default (
  <node name="pfFightSuccessWar">
    <PfFightSuccessWar panelReward={ref('panelReward')} />
    <WarResultSheet />
  </node>
);
