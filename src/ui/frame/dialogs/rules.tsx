import { Mask } from '@/engine/draw/mask';
import { ref } from '@/engine/prefab/element';
import { ScrollFade } from '@/engine/widgets/scrollFade';
import { ScrollView } from '@/engine/widgets/scrollView';
import type { Place } from '@/ui/kit/place';
import { Rich } from '@/ui/kit/text/text';

/** A scrollable text, in the node "rules". */
export const Rules = ({ width, ...place }: Place) => (
  <node name="view" {...place}>
    <ScrollView content={ref('rules')} />
    <ScrollFade />
    <Mask />
    <Rich name="rules" top={0} width={width} anchorX={0.5} anchorY={1} lineHeight={42} align="left" />
  </node>
);
