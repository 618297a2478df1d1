/*
 * Draws the money tree and lets its coins fall and grow back. FruitTree hangs one fruit for each
 * entry of PLACES, in order, and Fruits relies on that order to send a fallen coin back to its own
 * place.
 */
import { Component, tween } from '@/ui';
import { type Place, Sprite } from '@/ui/kit';

/** Where the fruits hang, from the middle of the tree. */
const PLACES = [
  [-4, 70], [-118, 108], [104, 96], [-196, 6], [196, 2], [-62, 168], [70, 176], [-138, -16], [146, -24], [22, 118],
  [-84, 44], [84, 36],
] as const; // prettier-ignore
const GROUND = -244;

/** The coins that hang in the money tree. Those that fall grow again. */
export class Fruits extends Component {
  /**
   * It runs on between calls, so the next drop starts with the fruit after the last one.
   */
  private _next = 0;

  /**
   * At most one fall per fruit starts in a call. With 12 fruits, a drop of 5 and then one of 10
   * takes places 0 to 4, then 5 to 11 and 0 to 2.
   */
  drop(count: number): void {
    const { children } = this.node;
    for (let at = 0; at < Math.min(count, children.length); at++) {
      const place = this._next++ % children.length;
      const fruit = children[place]!;
      const [x, y] = PLACES[place]!;
      tween(fruit)
        .delay(0.12 + at * 0.07)
        .to(0.42, { x: x + (place % 3) * 12 - 12, y: GROUND, angle: 160 }, { easing: 'quadIn' })
        .by(0.1, { y: 22 }, { easing: 'quadOut' })
        .by(0.1, { y: -22 }, { easing: 'quadIn' })
        .delay(0.25)
        .to(0.2, { opacity: 0 })
        .set({ x, y, angle: 0, scaleX: 0, scaleY: 0, opacity: 255 })
        .delay(0.3)
        .to(0.5, { scaleX: 1, scaleY: 1 }, { easing: 'backOut' })
        .start();
    }
  }
}

export const FruitTree = (place: Place) => (
  <node name="tree" width={520} height={537} anchorY={0} {...place}>
    <node width={520} height={537} y={268}>
      <Sprite frame="sprite/welfare/moneyTree" />
    </node>
    <node name="fruits" y={268}>
      <Fruits />
      {PLACES.map(([x, y]) => (
        <node x={x} y={y} width={44} height={53}>
          <Sprite frame="sprite/welfare/moneyFruit" />
        </node>
      ))}
    </node>
  </node>
);
