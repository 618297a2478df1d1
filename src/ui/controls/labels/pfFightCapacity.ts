import { convertIntNum, convertNum } from '@/core/text/shortNumber';
import { Component } from '@/engine/component';
import type { Label } from '@/engine/text/label';
import { stopTweens, tween } from '@/engine/tween';

/** The tag of the counting tween. */
const FIGHT_CAPACITY_TAG = 12345;

const GAP = 9;

/** Shows how combat power changes: the old value with the gain or loss beside it, then the count to the new value. */
export class PfFightCapacity extends Component {
  curFC!: Label;
  addFC: Label | null = null;
  subFC: Label | null = null;

  /** The change that is being shown, and at most one that waits. */
  private readonly _queue: [before: number, after: number][] = [];
  private readonly _count = { value: 0 };
  private _final = 0;
  private _hides = true;

  /** With `hides`, the node is hidden when the animation ends. */
  init(before: number, after: number, hides = true): void {
    stopTweens(this.node);
    this._final = after;
    this._hides = hides;
    this._queue.splice(1, 1, [before, after]);
    if (this._queue.length === 1) this.showNext();
  }

  private showNext(): void {
    const change = this._queue[0];
    if (change) this.showChange(...change);
    else this.showFinal();
  }

  private showChange(before: number, after: number): void {
    const { curFC, addFC, subFC, node } = this;
    const gain = after - before;
    node.active = true;
    curFC.text = convertIntNum(before);
    addFC!.node.active = gain > 0;
    subFC!.node.active = gain < 0;
    const label = gain > 0 ? addFC! : subFC!;
    const { x, y, width, anchorX } = curFC.node;
    label.text = (gain > 0 ? '+' : '') + convertIntNum(gain);
    label.node.setPosition(x + width * (1 - anchorX) + GAP, y + 2);

    const count = this._count;
    count.value = before;
    tween(count)
      .tag(FIGHT_CAPACITY_TAG)
      .delay(0.8)
      .call(() => (label.node.active = false))
      .to(0.5, { value: after }, { onUpdate: () => (curFC.text = Math.floor(count.value)) })
      .delay(0.5)
      .call(() => {
        this._queue.shift();
        this.showNext();
      })
      .start();
  }

  private showFinal(): void {
    this.curFC.text = convertNum(this._final);
    const { node } = this;
    if (this._hides)
      tween(node)
        .delay(0.3)
        .call(() => (node.active = false))
        .start();
  }

  override onDestroy(): void {
    stopTweens(this._count);
  }
}
