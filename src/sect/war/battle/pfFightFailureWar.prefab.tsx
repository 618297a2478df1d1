import { ref } from '@/ui/kit';
import { PfFightFailureWar } from './pfFightFailureWar';
import { WarResultSheet } from './warResultSheet';

export default (
  <node name="pfFightFailureWar">
    <PfFightFailureWar panelReward={ref('panelReward')} />
    <WarResultSheet />
  </node>
);
