import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { Motes, type Place, Sprite } from '@/ui/kit';
import { part, tween } from '@/ui';

/** The boughs in the order in which they grow: frame, place above the root, and size. Odd ones stand behind the trunk. */
const BOUGHS: [frame: number, x: number, y: number, scale: number][] = [
  [0, -6, 470, 0.9],
  [1, -118, 428, 0.9],
  [1, 118, 424, 0.9],
  [1, -196, 356, 0.94],
  [1, 196, 356, 0.94],
  [2, 0, 498, 1],
  [0, -92, 524, 1],
  [0, 96, 520, 1],
];
const BEHIND = 5;
/** The number of boughs that the youngest tree already has. */
const FIRST = 3;
/** How large the youngest and the full-grown tree are drawn. */
const [YOUNG, GROWN] = [0.42, 0.57];

/** The ever tree as it has grown so far. */
export class GrowingTreeView extends UIComponentBase {
  private _growth = -1;

  /** `growth` goes from 0 to 1. The tree grows before the player's eyes if it was shown before. */
  show(growth: number): void {
    const from = this._growth;
    if (growth === from) return;
    this._growth = growth;
    if (from < 0) return this._draw(growth);
    const motion = { growth: from };
    const onUpdate = () => this.isValid && this._draw(motion.growth);
    tween(motion).to(0.9, { growth }, { easing: 'backOut', onUpdate }).start();
  }

  private _draw(growth: number): void {
    part(this, 'grown').scale = YOUNG + (GROWN - YOUNG) * growth;
    for (const [index, [, , , scale]] of BOUGHS.entries()) {
      const least = index < FIRST ? 0.7 : 0;
      const share = Math.min(1, Math.max(least, growth * BOUGHS.length - index + 0.4));
      const bough = part(this, `bough${index}`);
      bough.active = share > 0;
      bough.scale = scale * share;
    }
    part(this, 'bloom').opacity = Math.max(0, Math.min(255, 255 * growth));
  }
}

const Bough = ({ index }: { index: number }) => {
  const [frame, x, y] = BOUGHS[index]!;
  return (
    <node name={`bough${index}`} x={x} y={y}>
      <Sprite frame={`everTree:bough-${frame}`} />
    </node>
  );
};

/** Its root is at the node's position. */
export const GrowingTree = (place: Place) => (
  <node name="growing" {...place}>
    <GrowingTreeView />
    <node name="grown">
      {BOUGHS.map((_, index) => index === BEHIND && <Bough index={index} />)}
      <node name="trunk" anchorY={0} y={-8} width={400} height={490}>
        <Sprite frame="everTree:trunk" />
      </node>
      {BOUGHS.map((_, index) => index !== BEHIND && <Bough index={index} />)}
    </node>
    <node name="bloom" y={230}>
      <Motes color="#ffd9e0" reach={240} direction={-90} />
    </node>
  </node>
);
