import { Sprite } from '@/engine/draw/sprite';
import { ref } from '@/engine/prefab/element';
import { Slider } from '@/engine/widgets/slider';
import type { Place } from '@/ui/kit/place';
import { PfSlider } from './pfSlider';

const KNOB = 44;

/** Picks a whole number: `ref('count', PfSlider)`, then `count.init({ minNum: 1, maxNum: 20, cb })`. */
export const NumberSlider = ({ width = 282, ...place }: Place) => (
  <node name="pfSlider" {...place} width={width} height={60}>
    <PfSlider numSlider={ref('./way', Slider)} bar={ref('./fill')} maxWidth={width} />
    <node name="bg" width={width} height={22}>
      <Sprite frame="ui:track" />
    </node>
    <node name="fill" anchorX={0} height={22}>
      <Sprite frame="ui:bar-gold" />
    </node>
    <node name="way" width={width - KNOB} height={60}>
      <Slider handle={ref('./knob')} />
      <node name="knob" width={KNOB} height={KNOB}>
        <Sprite frame="ui:knob" />
      </node>
    </node>
  </node>
);
