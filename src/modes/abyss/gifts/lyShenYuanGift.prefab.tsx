import { Packs, PacksView } from '@/activities/kit/packs';
import { ref } from '@/ui/kit';
import { LyShenYuanGift } from './lyShenYuanGift';

export default (
  <node name="lyShenYuanGift">
    <LyShenYuanGift content={ref('content')} packs={ref('packs', PacksView)} />
    <node name="content" width={620} height={860}>
      <Packs width={600} top={8} bottom={8} marksAffordable={false} />
    </node>
  </node>
);
