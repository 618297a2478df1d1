/*
 * Places `PfActivityBattlePass` on a full-size node with its backdrop and the shared `PassSheet`.
 */
import { Backdrop, full } from '@/ui/kit';
import { PassSheet } from './passSheet';
import { PfActivityBattlePass } from './pfActivityBattlePass';

export default (
  <node name="pfActivityBattlePass" {...full}>
    <PfActivityBattlePass />
    <Backdrop scene="czSeals" />
    <PassSheet art="czLaurel" />
  </node>
);
