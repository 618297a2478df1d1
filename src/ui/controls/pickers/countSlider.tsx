import { Component } from '@/engine/component';
import { clamp } from '@/engine/math';
import { type PrefabChildren, ref } from '@/engine/prefab/element';
import type { Label } from '@/engine/text/label';
import { fill, part } from '@/ui/frame/helpers/parts';
import { TextButton } from '@/ui/kit/buttons/button';
import type { Place } from '@/ui/kit/place';
import { PfLongTouch } from '../buttons/pfLongTouch';
import { NumberSlider } from './numberSlider';
import { PfSlider } from './pfSlider';

export class CountSliderView extends Component {
  slider!: PfSlider;
  /** Shows the count, unless the screen writes it itself. */
  label: Label | null = null;
  /** The count runs from `least` to the maximum, and is 0 if the maximum is 0. */
  count = 0;
  least = 1;
  /** Whether there are buttons for the lowest and the highest count. */
  ends = false;
  /** Called when the player has chosen a count. */
  onChange: () => void = () => undefined;
  private max = 0;
  private affordable = 0;

  override onLoad(): void {
    this.bindStep('sub', () => this.choose(this.count - 1));
    this.bindStep('add', () => {
      if (this.count < this.affordable) this.choose(this.count + 1);
    });
    if (this.ends) fill(this, { min: () => this.choose(this.least), max: () => this.choose(this.affordable) });
  }

  /** Sets the range without calling `onChange`. The slider reaches `max`, the buttons stop at `affordable`. */
  show(max: number, count = this.count, affordable = max): void {
    const { least, slider } = this;
    this.max = max;
    this.affordable = affordable;
    this.count = clamp(count, Math.min(least, max), max);
    slider.init({ minNum: least, maxNum: max, defaule: this.count, cb: () => this.choose(slider.curNum) });
    if (this.label) this.label.text = this.count;
    const [isLeast, isMost] = [this.count <= least, this.count >= affordable];
    fill(this, { sub: { grey: isLeast }, add: { grey: isMost } });
    if (this.ends) fill(this, { min: { disabled: isLeast }, max: { disabled: isMost } });
  }

  private bindStep(name: string, step: () => void): void {
    const button = part(this, name);
    button.addComponent(PfLongTouch).init(button, step);
  }

  private choose(count: number): void {
    this.show(this.max, count, this.affordable);
    this.onChange();
  }
}

interface CountSliderProps extends Place {
  label?: Label;
  least?: number;
  ends?: boolean;
  children?: PrefabChildren;
}

/** Picks a count with a slider between two step buttons. `width` is the slider's own. */
export const CountSlider = ({ width = 250, label, least, ends = false, children, ...place }: CountSliderProps) => (
  <node name="slider" width={width} height={60} {...place}>
    <CountSliderView slider={ref('./pfSlider', PfSlider)} label={label} least={least} ends={ends} />
    {ends && <TextButton name="min" tid="LYSHANGHUISELECT_23" small metal="plain" width={84} x={-width / 2 - 123} />}
    <TextButton name="sub" text="−" small metal="jade" width={64} x={-width / 2 - 43} />
    <NumberSlider width={width} />
    <TextButton name="add" text="+" small metal="jade" width={64} x={width / 2 + 43} />
    {ends && <TextButton name="max" tid="LYSHANGHUISELECT_24" small metal="plain" width={84} x={width / 2 + 123} />}
    {children}
  </node>
);
