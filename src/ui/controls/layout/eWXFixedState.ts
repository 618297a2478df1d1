/*
 * Changes the node's `Align` once, on load, and applies it. Without an `Align`, or on a host
 * without a menu button, the node stays where its prefab put it.
 */
import { env } from '@/core/start/env';
import { uiTopFixed, uiTopFixedHeight } from '@/core/start/view';
import { Component } from '@/engine/component';
import { Align } from '@/engine/widgets/align';
import { copyAlign, TopAlignType } from './eTopFixedState';

const MENU_BUTTON_HEIGHT = 100;

/** Moves a node down where the host draws its own menu button over the game. */
export class EWXFixedState extends Component {
  alignType: Exclude<TopAlignType, TopAlignType.MAX_ALIGN> = TopAlignType.ALIGN;
  alignOffset = 0;
  fixed: Align | null = null;

  override onLoad(): void {
    const align = this.getComponent(Align);
    if (!align || !env.MENU_BUTTON) return;
    // The button sits below any notch, so both heights add up: an inset of 80 and the default 100
    // give 180. An offset of 0 also selects the default.
    const height = (uiTopFixed() ? uiTopFixedHeight() : 0) + (env.MENU_BUTTON_OFFSET || MENU_BUTTON_HEIGHT);
    if (this.alignType === TopAlignType.WIDGET) copyAlign(align, this.fixed);
    else align.top = (this.alignType === TopAlignType.ALIGN ? height : (align.top ?? 0)) + this.alignOffset;
    align.apply();
  }
}
