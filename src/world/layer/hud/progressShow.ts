import { convertNum } from '@/game';
import { fill, type Node, part, stopTweens, tween } from '@/ui';

const MARQUEE_SPEED = 50;

/** Fills the bar of a button, and its caption "num". */
export function updateProgressShow(button: Node, done: number, total: number): void {
  fill(button, {
    bar: { progress: total ? Math.min(1, done / total) : 0 },
    num: `${convertNum(done)}/${convertNum(total)}`,
  });
  marquee(part(button, 'num'));
}

/** Centres a label in its parent, or scrolls it if it is too wide. */
export function marquee(label: Node): void {
  const { width } = label.parent!;
  const over = label.width - width;
  stopTweens(label);
  label.anchorX = over > 0 ? 0 : 0.5;
  label.setPosition(over > 0 ? -width / 2 : 0, 0);
  if (over <= 0) return;
  tween(label)
    .delay(1.5)
    .by(over / MARQUEE_SPEED, { x: -over })
    .delay(0.5)
    .set({ x: -width / 2 })
    .repeatForever()
    .start();
}
