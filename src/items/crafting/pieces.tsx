/** Prefab pieces that the crafting screens share. */
import { clamp } from '@/engine/math';
import { Component, fill, part } from '@/ui';
import { PfLongTouch } from '@/ui/controls/buttons/pfLongTouch';
import { full, ink, ItemCell, NumberSlider, PfSlider, type Place, ref, size, Sprite, Text, TextButton } from '@/ui/kit';

export class CountPickerView extends Component {
  slider!: PfSlider;
  /** The count runs from `least` to the maximum, and is 0 if the maximum is 0. */
  count = 0;
  least = 1;
  onChange: () => void = () => undefined;
  private max = 0;

  override onLoad(): void {
    for (const [name, by] of [
      ['sub', -1],
      ['add', 1],
    ] as const) {
      const button = part(this, name);
      button.addComponent(PfLongTouch).init(button, () => this.choose(this.count + by));
    }
  }

  /** Sets the range without calling `onChange`. */
  show(max: number, count = this.count): void {
    this.max = max;
    this.count = clamp(count, Math.min(this.least, max), max);
    this.slider.init({
      minNum: this.least,
      maxNum: max,
      defaule: this.count,
      cb: () => this.choose(this.slider.curNum),
    });
    fill(this, { count: this.count, sub: { grey: this.count <= this.least }, add: { grey: this.count >= max } });
  }

  private choose(count: number): void {
    this.show(this.max, count);
    this.onChange();
  }
}

/** A count with a slider between two step buttons. */
export const CountPicker = ({ onPaper = false, least, ...place }: Place & { onPaper?: boolean; least?: number }) => (
  <node name="picker" width={540} height={60} {...place}>
    <CountPickerView slider={ref('./pfSlider', PfSlider)} least={least} />
    <TextButton name="sub" text="−" small metal="jade" width={64} x={-236} />
    <NumberSlider width={290} x={-42} />
    <TextButton name="add" text="+" small metal="jade" width={64} x={152} />
    <Text
      name="count"
      x={232}
      width={84}
      height={44}
      size={size.heading}
      bold
      color={onPaper ? ink.darkTitle : ink.gold}
    />
  </node>
);

/** An item cell that can be picked: show "picked" while it is. */
export const PickableItem = (place: Place) => (
  <ItemCell {...place}>
    <node name="picked" {...full} active={false}>
      <Sprite frame="ui:cell-shade" />
      <node width={52} height={52}>
        <Sprite frame="ui:mark-picked" />
      </node>
    </node>
  </ItemCell>
);

/** The two buttons at the foot of a dialog. */
export const Answers = ({ ok = 'btnOK' }: { ok?: string }) => (
  <node bottom={16} height={68}>
    <TextButton name="btnCancel" tid="CANCLE" metal="jade" x={-120} />
    <TextButton name={ok} tid="OK" x={120} />
  </node>
);
