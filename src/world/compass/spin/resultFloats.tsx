/*
 * Animates what a spin yields on its way to the place that collects it. Reward icons scatter
 * around a start node and then curve to a target node, while an event token grows and then sinks
 * into the side list's entry. Icons come from a node pool and return to it on landing, but a token
 * is copied for one flight and then destroyed. Both fly as children of this component's node, so
 * `placeOf` converts other nodes' positions into its space.
 */
import { getItemIconByID, gui } from '@/game';
import type { Point } from '@/engine/math';
import { NodePool } from '@/engine/nodePool';
import type { RewardItem } from '@/net/proto/messages';
import { Component, copyNode, ETw, fill, type Node, tween } from '@/ui';
import { Glow, IconButton, ref, Sprite } from '@/ui/kit';
import { cellFrame } from './wheel';

const FLYING_ICONS = 5;
const SCATTER = 50;

/** Flies a result's goods to the bag button, or its event token to the side list. */
export class ResultFloats extends Component {
  rewardItem!: Node;
  eventItem!: Node;
  /** The side list's entry. It collects all events of a visit. */
  entry!: Node;

  private readonly _eventList: number[] = [];
  private readonly _nodepool = new NodePool(() => copyNode(this.rewardItem));

  override onLoad(): void {
    fill(this.entry, { '.': () => gui.openLayer('lyLPEvent', { ids: [...this._eventList], ishover: false }) });
  }

  override onDestroy(): void {
    this._nodepool.clear();
  }

  floatReward(goods: readonly RewardItem[], from: Node, to: Node, isFast: boolean): void {
    const [start, end] = [this.placeOf(from), this.placeOf(to)];
    const pace = isFast ? 0.5 : 1;
    // A list with goods launches five icons whatever its length: with two goods, icons 0 and 1
    // show their own picture and icons 2 to 4 repeat the first. Goods after the fifth are not
    // shown, and an empty list launches nothing.
    for (let index = 0; goods.length && index < FLYING_ICONS; index++) {
      const icon = this._nodepool.take();
      // A pooled icon still has the place, scale and opacity in which its last flight ended, so
      // they are all reset here.
      Object.assign(icon, { parent: this.node, active: true, position: start, scale: 0, opacity: 0 });
      fill(icon, { '.': { frame: getItemIconByID((goods[index] ?? goods[0]!).id!) } });

      // The square root spreads the rest points evenly over the disc instead of crowding them at
      // its centre: a random 0.25 gives a reach of 25, not 12.5.
      const [angle, reach] = [2 * Math.PI * Math.random(), SCATTER * Math.sqrt(Math.random())];
      const rest = { x: start.x + reach * Math.cos(angle), y: start.y + reach * Math.sin(angle) };
      // The flight takes half a second at both speeds. `pace` shortens only the fade, the random
      // delay and the scatter before it.
      const flight = ETw.bezierTo(
        icon,
        0.5,
        { x: rest.x + 60, y: rest.y + 80 },
        { x: end.x - 80, y: end.y + 240 },
        end,
      );
      tween(icon)
        .to(0.5 * pace, { opacity: 255 })
        .start();
      tween(icon)
        .delay(0.2 * pace * Math.random())
        .to(pace, { ...rest, scale: 1 }, { easing: 'cubicOut' })
        .parallel(flight, tween(icon).to(0.5, { scale: 0.2 }))
        .call(() => {
          this._nodepool.give(icon);
          pulse(to);
        })
        .start();
    }
  }

  floatEvent(cell: number, isFast: boolean): void {
    // The count is fixed at take-off, so a token that lands while a later one is still in the air
    // shows its own number on the dot.
    const count = this._eventList.push(cell);
    const seconds = isFast ? 0.3 : 0.5;
    const token = copyNode(this.eventItem);
    Object.assign(token, { parent: this.node, active: true, scale: 0 });
    fill(token, { icon: { frame: cellFrame(cell) } });
    tween(token)
      .to(seconds, { scale: 1 }, { easing: 'backOut' })
      .to(seconds, { ...this.placeOf(this.entry), scale: 0.4 }, { easing: 'cubicIn' })
      .call(() => {
        fill(this.entry, { '.': { show: true, dot: count } });
        pulse(this.entry);
        token.destroy();
      })
      .start();
  }

  private placeOf(node: Node): Point {
    return this.node.toLocal(node.toWorld({ x: 0, y: 0 }));
  }
}

const pulse = (node: Node) => tween(node).to(0, { scale: 1.2 }).to(0.2, { scale: 1 }).start();

/** Event tokens start at the height `y`, and the side list stands at `listY`. */
export const Floats = ({ y, listY }: { y: number; listY: number }) => (
  <node name="floats">
    <ResultFloats rewardItem={ref('./rewardItem')} eventItem={ref('./eventItem')} entry={ref('./panelEvent')} />
    <IconButton name="panelEvent" icon="ui:icon-sparkles" tid="LP_EVENTS" x={296} y={listY} active={false} />
    <node name="rewardItem" width={76} height={76} active={false}>
      <Sprite />
    </node>
    <node name="eventItem" y={y} active={false}>
      <Glow width={620} />
      <node width={460} height={460}>
        <Sprite frame="ui:rays" color="#ffe6a8" blend="add" />
      </node>
      <node name="icon" width={180} height={180}>
        <Sprite />
      </node>
    </node>
  </node>
);
