import { Component, type Node } from '@/ui';
import { type Place, ref, Sprite } from '@/ui/kit';

const REST = 2;
const GUST = 26;

/** A banner that sways in the wind, and flaps when a blow lands. */
export class BannerView extends Component {
  cloth!: Node;
  private _reach = REST;
  private _time = 0;

  flap(): void {
    this._reach = GUST;
  }

  override update(dt: number): void {
    this._time += dt * (1.6 + this._reach / 3);
    this._reach += (REST - this._reach) * Math.min(1, dt * 1.4);
    const sway = Math.sin(this._time);
    this.cloth.angle = sway * this._reach * 0.4;
    this.cloth.scaleX = 1 - Math.abs(sway) * this._reach * 0.012;
  }
}

/** `flip` lets it fly to the left. */
export const Banner = ({ flip = false, ...place }: Place & { flip?: boolean }) => (
  <node name="banner" width={110} height={420} {...place} scaleX={flip ? -1 : 1}>
    <BannerView cloth={ref('./cloth')} />
    <node x={-58} width={14} height={420}>
      <Sprite frame="sprite/sect/banner-pole" />
    </node>
    <node name="cloth" x={-54} y={190} anchorX={0} anchorY={1} width={110} height={250}>
      <Sprite frame="sprite/sect/banner" />
    </node>
  </node>
);
