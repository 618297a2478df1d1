/*
 * Wraps the random attribute list in the shared, self-sizing rule panel.
 */
import { LyNeiDanRandomAttrRule } from './lyNeiDanRandomAttrRule';
import { RulePanel } from './rulePanel';

export default (
  <node name="lyNeiDanRandomAttrRule">
    <LyNeiDanRandomAttrRule />
    <RulePanel tid="NEI_DAN_RANDOM" />
  </node>
);
