/*
 * Puts one backdrop for each trial type beneath the shared sheet. `PfBattlePass` activates the
 * scene whose node name equals the type's look, so these names must match its `LOOKS`.
 */
import { Backdrop, full } from '@/ui/kit';
import { PassSheet } from './passSheet';
import { PfBattlePass } from './pfBattlePass';

export default (
  <node name="pfBattlePass" {...full}>
    <PfBattlePass />
    <node name="scenes" {...full}>
      <node name="flTower" {...full}>
        <Backdrop scene="czPalace" />
      </node>
      <node name="flMountain" {...full}>
        <Backdrop scene="czMoonLake" />
      </node>
      <node name="flWave" {...full}>
        <Backdrop scene="flood" />
      </node>
    </node>
    <PassSheet art="flTower" ring="waves" />
  </node>
);
