import { Component, fill, type Node, tween } from '@/ui';
import { Glow, Mask, type Place, ref, Sprite } from '@/ui/kit';

const [WIDTH, HEIGHT] = [680, 260];
/** The part that stands before anything has been done. */
const BASE = 0.12;

/** The hall that the sect builds during the week. What is still missing shows as a shadow. */
export class RisingHallView extends Component {
  built!: Node;
  private _share = -1;

  /** `share` is what has been done, from 0 to 1. */
  show(share: number): void {
    if (share === this._share) return;
    const height = HEIGHT * (BASE + (1 - BASE) * share);
    if (this._share < 0) this.built.height = height;
    else tween(this.built).to(0.8, { height }).start();
    this._share = share;
    fill(this, { glow: share >= 1 });
  }
}

export const RisingHall = (place: Place) => (
  <node name="risingHall" width={WIDTH} height={HEIGHT} {...place}>
    <RisingHallView built={ref('./built')} />
    <Glow width={760} height={420} color="#ffdc92" />
    <node width={WIDTH} height={HEIGHT} opacity={110}>
      <Sprite frame="sprite/sect/hall" color="#0b1014" />
    </node>
    <node name="built" y={-HEIGHT / 2} anchorY={0} width={WIDTH} height={0}>
      <Mask />
      <node y={HEIGHT / 2} width={WIDTH} height={HEIGHT}>
        <Sprite frame="sprite/sect/hall" />
      </node>
    </node>
  </node>
);
