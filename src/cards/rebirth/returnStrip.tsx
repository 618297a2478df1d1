import { Component, type Node } from '@/ui';
import { type Place, ref, Sprite } from '@/ui/kit';
import { GoodsRow } from '@/items/kit';

/** Blinks an arrow on each side of a row where more of it lies out of sight. */
class ScrollHints extends Component {
  cells!: Node;
  lTip!: Node;
  rTip!: Node;

  private _time = 0;

  override update(dt: number): void {
    const { cells, lTip, rTip } = this;
    const edge = cells.parent!.width / 2 + 1;
    this._time = (this._time + dt) % 2;
    lTip.active = cells.x < -edge;
    rTip.active = cells.x + cells.width * cells.scaleX > edge;
    lTip.opacity = rTip.opacity = 255 * Math.abs(1 - this._time);
  }
}

/** A `GoodsRow` named "goods" between two scroll hints. */
export const ReturnStrip = ({ width = 600, ...place }: Place) => (
  <node name="returns" {...place}>
    <ScrollHints cells={ref('./goods/cells')} lTip={ref('./lTip')} rTip={ref('./rTip')} />
    <GoodsRow width={width} align="center" />
    <node name="lTip" x={-width / 2 - 20} width={36} height={36}>
      <Sprite frame="ui:sign-left" />
    </node>
    <node name="rTip" x={width / 2 + 20} width={36} height={36}>
      <Sprite frame="ui:sign-right" />
    </node>
  </node>
);
