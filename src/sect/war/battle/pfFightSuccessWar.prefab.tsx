import { ref } from '@/ui/kit';
import { WarResultPanel } from './warResultPanel';
import { WarResultSheet } from './warResultSheet';

export default (
  <node name="pfFightSuccessWar">
    <WarResultPanel panelReward={ref('panelReward')} />
    <WarResultSheet />
  </node>
);
