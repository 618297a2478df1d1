import { full, Panel, ref } from '@/ui/kit';
import { Packs, PacksView } from '../../kit/packs';
import { LyActivityXiRangGift } from './lyActivityXiRangGift';

export default (
  <node name="lyActivityXiRangGift">
    <LyActivityXiRangGift content={ref('content')} packs={ref('packs', PacksView)} />
    <node name="content" width={620} height={800}>
      <Panel ground="inset" {...full}>
        <Packs width={596} top={12} bottom={12} />
      </Panel>
    </node>
  </node>
);
