import { ResultLine, ResultSheet } from '../../resultSheet';
import { PfFightSuccessCampTower } from './pfFightSuccessCampTower';

export default (
  <node name="pfFightSuccessCampTower">
    <PfFightSuccessCampTower />
    <ResultSheet tid="LYFIGHTSUCCESS_DONE" other={{ name: 'btnContinue', tid: 'LYFIGHTSUCCESS_NEXT' }}>
      <ResultLine name="des3" />
    </ResultSheet>
  </node>
);
