import { ResultLine, ResultSheet } from '../../resultSheet';
import { PfFightSuccessDesc3 } from './pfFightSuccessDesc3';

export default (
  <node name="pfFightSuccessDesc3">
    <PfFightSuccessDesc3 />
    <ResultSheet tid="LYFIGHTSUCCESS_DONE">
      <ResultLine name="desc3" />
      <ResultLine name="desc" />
    </ResultSheet>
  </node>
);
