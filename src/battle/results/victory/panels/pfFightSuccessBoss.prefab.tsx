import { ResultLine, ResultSheet } from '../../resultSheet';
import { PfFightSuccessBoss } from './pfFightSuccessBoss';

export default (
  <node name="pfFightSuccessBoss">
    <PfFightSuccessBoss />
    <ResultSheet tid="LYFIGHTSUCCESS_DONE">
      <ResultLine name="lbTipTxt" />
    </ResultSheet>
  </node>
);
