import { Component, copyNode, fill, ink, tween } from '@/ui';
import { shakeGain, type TreeTerms } from '../welfareRules';

const INTERVAL = 0.25;
const RATE_COLORS: Record<number, string | undefined> = { 2: ink.good, 5: '#ff9a5c' };

/** Lets the gains of the money tree's shakes rise one after another. The node's child is the template of a tip. */
export class GainTips extends Component {
  private _queue: ({ text: string; color: string } | null)[] = [];

  add(rates: readonly number[], terms: TreeTerms): void {
    if (!this._queue.length) this.schedule(this.showNext, INTERVAL);
    for (const rate of rates) {
      const { gain, extra } = shakeGain(terms, rate);
      this._queue.push({ text: rate > 1 ? `+${gain}  ×${rate}` : `+${gain}`, color: RATE_COLORS[rate] ?? ink.gold });
      // A subscriber's extra follows its gain, and a pause sets the pair apart from the next.
      if (extra) this._queue.push({ text: `+${extra}`, color: ink.text }, null);
    }
  }

  private showNext(): void {
    const next = this._queue.shift();
    if (!this._queue.length) this.unschedule(this.showNext);
    if (!next) return;
    const tip = copyNode(this.node.children[0]!);
    this.node.addChild(tip);
    fill(tip, { '.': { show: true, ...next } });
    tip.opacity = 0;
    tween(tip).to(1, { y: 100 }).start();
    tween(tip)
      .to(0.2, { opacity: 255 })
      .delay(0.6)
      .to(0.2, { opacity: 0 })
      .call(() => tip.destroy())
      .start();
  }
}
