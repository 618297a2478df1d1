import { Panel, ref } from '@/ui/kit';
import { Packs, PacksView } from '../../kit/packs';
import { LyActivityXiRangGift } from './lyActivityXiRangGift';

export default (
  <node name="lyActivityXiRangGift">
    <LyActivityXiRangGift content={ref('content')} packs={ref('packs', PacksView)} />
    <node name="content" width={620} height={800}>
      <Panel width={620} height={800}>
        <Packs width={592} height={776} />
      </Panel>
    </node>
  </node>
);
