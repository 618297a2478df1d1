import { assign } from '@/core/data/objects';
import { uiTopFixed, uiTopFixedHeight } from '@/core/start/view';
import { Component } from '@/engine/component';
import { Align } from '@/engine/widgets/align';

/** How a node avoids the top inset of the screen. */
export enum TopAlignType {
  /** Sets the top distance to the inset plus `alignOffset`. */
  ALIGN,
  /** Adds the inset to the top distance. */
  ADD,
  /** Switches to another alignment. */
  WIDGET,
  /** Uses the larger of the top distance and the inset. */
  MAX_ALIGN,
}

/** Moves a node down below a notch. Most nodes need no more than `safe` in their prefab; this is for other distances. */
export class ETopFixedState extends Component {
  alignType = TopAlignType.ALIGN;
  alignOffset = 0;
  fixed: Align | null = null;

  override onLoad(): void {
    const align = this.getComponent(Align);
    if (!align || !uiTopFixed()) return;
    const height = uiTopFixedHeight();
    const { top = 0 } = align;
    if (this.alignType === TopAlignType.WIDGET) copyAlign(align, this.fixed);
    else
      align.top = {
        [TopAlignType.ALIGN]: height + this.alignOffset,
        [TopAlignType.ADD]: height + top,
        [TopAlignType.MAX_ALIGN]: Math.max(height, top),
      }[this.alignType];
    align.apply();
  }
}

export function copyAlign(align: Align, from: Align | null): void {
  if (!from) return;
  const { top, bottom, left, right } = from;
  assign(align, { top, bottom, left, right });
}
