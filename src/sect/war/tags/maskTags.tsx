import { ref, Sprite } from '@/ui/kit';
import { PfZMWarMaskTag } from './pfZMWarMaskTag';
import { PfZMWarMaskTagContent } from './pfZMWarMaskTagContent';

/** The markers over the fog, in the coordinates of the map's content. */
export const MaskTags = () => (
  <node name="pfZMWarMaskTagContent">
    <PfZMWarMaskTagContent pfMaskTag={ref('pfZMWarMaskTag')} />
    <node name="pfZMWarMaskTag" width={80} height={80}>
      <PfZMWarMaskTag bg={ref('bg', Sprite)} bgs={['ui:icon-watchtower.gold', 'ui:icon-temple-gate.cinnabar']} />
      <node name="ring" width={84} height={84}>
        <Sprite frame="ui:round" />
      </node>
      <node name="bg" width={54} height={54}>
        <Sprite />
      </node>
    </node>
  </node>
);
