import { full, Panel, ref } from '@/ui/kit';
import { Packs, PacksView } from '../../kit/packs';
import { TURN_STRIP } from '../turnFrame';
import { PfYunShiShop } from './pfYunShiShop';

export default (
  <node name="pfYunShiShop" {...full}>
    <PfYunShiShop packs={ref('packs', PacksView)} />
    <Panel top={TURN_STRIP + 6} bottom={14} left={16} right={16}>
      <Packs top={14} bottom={14} />
    </Panel>
  </node>
);
