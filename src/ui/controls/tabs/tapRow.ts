import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { ScrollView } from '@/engine/widgets/scrollView';

/** The layout of a row's buttons. */
export interface TapRowStyle {
  tapWidth: number;
  spacex: number;
  /** The padding at both ends. */
  padding: number;
}

const ARROW_WAY = 5;

/** A row of tab buttons that is centred if it fits. A longer row scrolls and shows an arrow at its end. */
export class TapRow extends Component {
  /** The scroll view whose content holds the buttons. */
  sv: ScrollView | null = null;
  /** Covers the end of the row while there are more tabs. Its child is the animated arrow. */
  arrow: Node | null = null;
  style: TapRowStyle = { tapWidth: 140, spacex: 0, padding: 25 };

  override onEnable(): void {
    this.node.on('size-changed', this.arrange, this);
    this.sv?.node.on('scrolling', this.showArrow, this);
  }

  override onDisable(): void {
    this.node.off('size-changed', this.arrange, this);
    this.sv?.node.off('scrolling', this.showArrow, this);
  }

  /** Puts the buttons that are shown side by side. */
  arrange(): void {
    const { sv, style } = this;
    const row = sv?.content;
    if (!row) return;
    const buttons = row.children.filter((button) => button.active);
    const step = style.tapWidth + style.spacex;
    const length = buttons.length * step - style.spacex;
    const free = sv.view.width - length;
    // Shrink the padding rather than scroll, unless the buttons themselves don't fit.
    const padding = free < 0 ? style.padding : Math.min(style.padding, free / 2);
    row.width = length + 2 * padding;
    const first = padding + style.tapWidth / 2 - row.width * row.anchorX;
    buttons.forEach((button, index) => (button.x = first + index * step));
    sv.horizontal = free < 0;
    if (sv.horizontal) sv.scrollTo({ x: sv.offset.x });
    else row.x = (row.anchorX - 0.5) * row.width;
    this.showArrow();
  }

  /** Scrolls to a button that is out of sight, once the row has its final size. */
  reveal(button: Node): void {
    this.scheduleOnce(() => {
      const { sv } = this;
      if (!sv?.horizontal || !button.active) return;
      const { x, width } = button.worldBounds();
      const view = sv.view.worldBounds();
      const covered = this.arrow?.active ? this.arrow.width : 0;
      if (x >= view.x && x + width <= view.x + view.width - covered) return;
      sv.scrollTo({ x: sv.offset.x + x + width / 2 - view.x - view.width / 2 }, 0.08);
    });
  }

  private showArrow(): void {
    const { arrow, sv } = this;
    if (!arrow || !sv) return;
    const hasMore = sv.horizontal && sv.offset.x < sv.maxOffset.x - 1;
    if (hasMore === arrow.active) return;
    arrow.active = hasMore;
    const sign = arrow.children[0]!;
    stopTweens(sign);
    if (!hasMore) return;
    tween(sign)
      .delay(0.12)
      .to(0.45, { x: ARROW_WAY, opacity: 255 }, { easing: 'smooth' })
      .to(0.45, { x: 0, opacity: 175 }, { easing: 'smooth' })
      .repeatForever()
      .start();
  }
}
