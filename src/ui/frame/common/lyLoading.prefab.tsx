import { BlockInput } from '@/engine/input/blockInput';
import { ref } from '@/engine/prefab/element';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { LyLoading } from './lyLoading';

export default (
  <node name="lyLoading" top={0} bottom={0} left={0} right={0}>
    <LyLoading skt={ref('spinner', Skeleton)} />
    <BlockInput />
    <node name="spinner" active={false}>
      <Skeleton path="spine/ui/loading" />
    </node>
  </node>
);
