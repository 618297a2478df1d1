import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { Backdrop } from '@/ui/kit/scenery/backdrop';
import { ink, size } from '@/ui/kit/ink';
import { Text } from '@/ui/kit/text/text';
import { ScBegin } from './scBegin';

export default (
  <node name="scbegin">
    <ScBegin note={ref('note', Label)} />
    <Backdrop scene="moonrise" />
    <Text name="note" bottom={140} size={size.small} color={ink.faint} outline={2} outlineColor={ink.rim} />
  </node>
);
