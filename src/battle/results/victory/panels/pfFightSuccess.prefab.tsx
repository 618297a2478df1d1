import { ResultSheet } from '../../resultSheet';
import { PfFightSuccess } from './pfFightSuccess';

export default (
  <node name="pfFightSuccess">
    <PfFightSuccess />
    <ResultSheet />
  </node>
);
