import { Backdrop, full } from '@/ui/kit';
import { PassSheet } from './passSheet';
import { PfBattlePass } from './pfBattlePass';

export default (
  <node name="pfBattlePass" {...full}>
    <PfBattlePass />
    <node name="towerScene" {...full}>
      <Backdrop scene="czPalace" />
    </node>
    <node name="peakScene" {...full}>
      <Backdrop scene="czMoonLake" />
    </node>
    <PassSheet art="flTower" />
  </node>
);
