import { ResultLine, ResultSheet } from '../../resultSheet';
import { PfFightSuccessXinMo } from './pfFightSuccessXinMo';

export default (
  <node name="pfFightSuccessXinMo">
    <PfFightSuccessXinMo />
    <ResultSheet tid="LYFIGHTSUCCESSTOWER_1" other={{ name: 'btnBack', tid: 'LYFIGHTSUCCESS_BACK' }}>
      <node height={32}>
        <ResultLine name="curMaxFloorL" x={-165} width={330} />
        <ResultLine name="oldMaxFloorL" x={165} width={330} />
      </node>
      <ResultLine name="tipsL" />
    </ResultSheet>
  </node>
);
