import { Component, fill } from '@/ui';
import { Sprite } from '@/ui/kit';

const MOST = 8;
const SECONDS = 26;
/** The foot and the head of the stair. */
const [FOOT, HEAD] = [
  { x: 128, y: -430, scale: 1 },
  { x: 36, y: 176, scale: 0.4 },
];
const FADE = 0.08;

const between = (from: number, to: number, share: number) => from + (to - from) * share;

/** A lantern that somebody carries up the stair, again and again. */
class StairLight extends Component {
  side = 1;
  /** How far up it is, from 0 to 1. */
  way = 0;

  override update(dt: number): void {
    this.way = (this.way + dt / SECONDS) % 1;
    const { node, way, side } = this;
    // What is farther away seems slower.
    const share = 1 - (1 - way) ** 1.6;
    const sway = 5 * Math.sin(way * 70);
    node.setPosition(side * between(FOOT.x, HEAD.x, share) + sway, between(FOOT.y, HEAD.y, share));
    node.scale = between(FOOT.scale, HEAD.scale, share);
    node.opacity = Math.round(255 * Math.min(1, way / FADE, (1 - way) / FADE));
  }
}

/** The members who are online, on their way up to the hall. */
export class StairLightsView extends Component {
  show(online: number): void {
    for (let at = 0; at < MOST; at++) fill(this, { [`light${at}`]: at < online });
  }
}

export const StairLights = () => (
  <node name="stairLights">
    <StairLightsView />
    {Array.from({ length: MOST }, (_, at) => (
      <node name={`light${at}`} width={54} height={54} active={false}>
        <StairLight side={at % 2 ? 1 : -1} way={(at * 0.618) % 1} />
        <Sprite frame="ui:glow" color="#ffb85c" blend="add" />
        <node width={9} height={12}>
          <Sprite frame="ui:white" color="#fff0c4" />
        </node>
      </node>
    ))}
  </node>
);
