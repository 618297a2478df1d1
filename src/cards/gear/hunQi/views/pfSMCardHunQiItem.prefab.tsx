import { GearSlot } from '../../kit';
import { PfSMCardHunQiItem } from './pfSMCardHunQiItem';

export default (
  <node name="pfSMCardHunQiItem" width={96} height={96}>
    <PfSMCardHunQiItem />
    <GearSlot hint="ui:icon-katana" scale={96 / 112} />
  </node>
);
