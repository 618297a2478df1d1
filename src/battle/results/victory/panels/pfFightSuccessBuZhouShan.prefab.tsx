import { Bar, Note } from '@/ui/kit';
import { ResultSheet } from '../../resultSheet';
import { PfFightSuccessBuZhouShan } from './pfFightSuccessBuZhouShan';

export default (
  <node name="pfFightSuccessBuZhouShan">
    <PfFightSuccessBuZhouShan />
    <ResultSheet tid="LYFIGHTSUCCESS_BOUTS">
      <Bar name="progressN" look="gold" width={480} text="" />
      <Note name="noReward" tid="LYFIGHTSUCCESS_NO_REWARD" active={false} />
    </ResultSheet>
  </node>
);
