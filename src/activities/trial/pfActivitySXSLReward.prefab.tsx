import { Enter, full, Panel, TextButton } from '@/ui/kit';
import { PassTrack } from '@/recharge/kit/passTrack';
import { PfActivitySXSLReward } from './pfActivitySXSLReward';

export default (
  <node name="pfActivitySXSLReward" {...full}>
    <PfActivitySXSLReward />
    <Panel {...full} left={16} right={16}>
      <Enter />
      <PassTrack top={12} bottom={84} />
      <TextButton name="btnUnlock" tid="SXSL_UNLOCK" bottom={10} width={340} />
      <TextButton name="btnClaimAll" tid="GETALL" bottom={10} width={340} />
    </Panel>
  </node>
);
