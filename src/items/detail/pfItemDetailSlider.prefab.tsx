/*
 * Lays out the count above a slider that stands between a minus and a plus button.
 */
import { Bar, Label, ProgressBar, ref, SignButton, Slider, Sprite, Text } from '@/ui/kit';
import { PfItemDetailSlider } from './pfItemDetailSlider';

/**
 * The slider moves the knob and the bar draws the gold fill. PfItemDetailSlider gives both the
 * same progress, which keeps them in step.
 */
export default (
  <node name="pfItemDetailSlider" width={560} height={108}>
    <PfItemDetailSlider
      slider={ref('./slider', Slider)}
      bar={ref('./slider/bar', ProgressBar)}
      sub={ref('./sub')}
      add={ref('./add')}
      numL={ref('./rich_num', Label)}
    />
    <Text name="rich_num" y={34} />
    <SignButton name="sub" sign="minus" x={-216} y={-20} />
    <node name="slider" width={320} height={48} y={-20}>
      <Slider handle={ref('./knob')} />
      <Bar look="gold" width={320} />
      <node name="knob" width={48} height={48}>
        <Sprite frame="ui:knob" />
      </node>
    </node>
    <SignButton name="add" sign="plus" x={216} y={-20} />
  </node>
);
