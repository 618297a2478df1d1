import { fill, type Label, type Node, stopTweens, tween, UIBase } from '@/ui';
import { oneOf } from '@/core/math/random';

export interface BarrageOptions {
  /** The strip of paper: 2 is the player's own. */
  type?: number;
  msg: string;
  /** Seconds from one edge of the screen to the other. */
  moveTime?: number;
  /** A longer text scrolls within this width. */
  maxWidth?: number;
  finishCb?: () => void;
}

const COLORS = ['#ff6e42', '#64e4ff', '#5dff70'];
const OWN_COLOR = '#fff0c0';
const EDGE = 56;
const SCREEN_WIDTH = 720;
const REACH = 400;
/** Units a second, and the seconds in which a long text shows its beginning. */
const [SCROLL_SPEED, READING] = [50, 2];

/** A strip of paper with a player's blessing, which drifts across the screen. */
export class PfBarrage extends UIBase {
  mask!: Node;
  lbBarrage!: Label;
  spfs: string[] = [];

  private options!: BarrageOptions;

  override init(options: BarrageOptions): void {
    this.options = options;
    const { type = 0, msg, maxWidth = 560 } = options;
    const { node: label } = this.lbBarrage;
    stopTweens(label);
    this.lbBarrage.text = msg;
    this.lbBarrage.color = type === this.spfs.length - 1 ? OWN_COLOR : oneOf(COLORS)!;
    const shown = Math.min(maxWidth, label.width);
    fill(this, { '.': { frame: this.spfs[type] } });
    this.node.width = shown + EDGE;
    this.mask.width = shown;
    label.x = -shown / 2;
    if (label.width > maxWidth) this.scrollText(-shown / 2);
  }

  private scrollText(from: number): void {
    const { node: label } = this.lbBarrage;
    tween(label)
      .delay(READING)
      .to(label.width / SCROLL_SPEED, { x: from - label.width })
      .call(() => {
        label.x = from;
        this.scrollText(from);
      })
      .start();
  }

  moveToRight(): void {
    const { node } = this;
    const beyond = (SCREEN_WIDTH + node.width) / 2;
    node.setPosition(beyond, Math.floor(Math.random() * (2 * REACH + 1)) - REACH);
    tween(node)
      .to(this.options.moveTime ?? 5, { x: -beyond })
      .call(() => this.options.finishCb?.())
      .start();
  }
}
