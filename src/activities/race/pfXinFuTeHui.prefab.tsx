import { Enter, full, Panel } from '@/ui/kit';
import { Packs } from '../kit/packs';
import { PfXinFuTeHui } from './pfXinFuTeHui';

export default (
  <node name="pfXinFuTeHui" {...full}>
    <PfXinFuTeHui />
    <Panel top={8} bottom={16} width={688}>
      <Enter />
      <Packs top={16} bottom={16} />
    </Panel>
  </node>
);
