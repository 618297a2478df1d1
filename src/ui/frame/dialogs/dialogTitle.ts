import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { Label } from '@/engine/text/label';

/** A title longer than this is left-aligned; a shorter one is centred on its brush stroke. */
const SHORT = 4;
const LEFT = -294;
const MIDDLE = -209;

/** The start and minimum length of the brush stroke. Its frayed end can't carry legible text. */
const STROKE_START = -341;
const LEAST_STROKE = 300;
const FULL_PART = 0.62;
/** The stroke ends before the close button, so a title that needs more is drawn smaller. */
const LONGEST_STROKE = 604;
const WIDEST = STROKE_START + LONGEST_STROKE * FULL_PART - LEFT;

/** Positions a dialog's title and stretches the brush stroke to fit it. */
export class DialogTitle extends Component {
  title!: Label;
  stroke!: Node;

  override onEnable(): void {
    this.title.node.on('size-changed', this.place, this);
    this.place();
  }

  override onDisable(): void {
    this.title.node.off('size-changed', this.place, this);
  }

  private place(): void {
    const { node, text } = this.title;
    const isLong = text.length > SHORT;
    node.anchorX = isLong ? 0 : 0.5;
    node.x = isLong ? LEFT : MIDDLE;
    node.scale = Math.min(1, WIDEST / node.width);
    const end = node.x + node.width * node.scaleX * (1 - node.anchorX);
    this.stroke.x = STROKE_START;
    this.stroke.width = Math.max(LEAST_STROKE, (end - STROKE_START) / FULL_PART);
  }
}
