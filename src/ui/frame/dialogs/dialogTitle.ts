import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { Label } from '@/engine/text/label';

/** A title of more characters begins at the left; a shorter one stands in the middle of its brush stroke. */
const SHORT = 4;
const LEFT = -294;
const MIDDLE = -209;

/** The brush stroke begins here and is never shorter than this. Its end runs out into dry hairs, where no title can be read. */
const STROKE_START = -341;
const LEAST_STROKE = 300;
const FULL_PART = 0.62;

/** Keeps a dialog's title in its place on a stroke that is long enough. */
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
    const end = node.x + node.width * (1 - node.anchorX);
    this.stroke.x = STROKE_START;
    this.stroke.width = Math.max(LEAST_STROKE, (end - STROKE_START) / FULL_PART);
  }
}
