import { Enter, full, Panel, ref } from '@/ui/kit';
import { Packs } from '../kit/packs';
import { PfXinFuTeHui } from './pfXinFuTeHui';
import { RACE_HEAD, RaceHead, RaceLampsView } from './raceLamps';

export default (
  <node name="pfXinFuTeHui" {...full}>
    <PfXinFuTeHui lamps={ref('head/lamps', RaceLampsView)} />
    <RaceHead art="racePacks" />
    <Panel top={RACE_HEAD} bottom={16} width={688}>
      <Enter />
      <Packs top={16} bottom={16} />
    </Panel>
  </node>
);
