import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { ink, size } from '@/ui/kit/ink';
import { Text } from '@/ui/kit/text/text';
import { ScBegin } from './scBegin';

/**
 * The page's own picture stays behind this scene. Uploading another would delay the next one, which looks the same.
 */
export default (
  <node name="scbegin">
    <ScBegin note={ref('note', Label)} />
    <Text name="note" bottom={140} size={size.small} color={ink.faint} outline={2} outlineColor={ink.rim} />
  </node>
);
