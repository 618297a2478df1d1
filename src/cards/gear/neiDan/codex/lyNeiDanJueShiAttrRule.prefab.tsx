/*
 * Wraps the peerless skill list in the shared, self-sizing rule panel.
 */
import { LyNeiDanJueShiAttrRule } from './lyNeiDanJueShiAttrRule';
import { RulePanel } from './rulePanel';

export default (
  <node name="lyNeiDanJueShiAttrRule">
    <LyNeiDanJueShiAttrRule />
    <RulePanel tid="NEI_DAN_PEERLESS" />
  </node>
);
