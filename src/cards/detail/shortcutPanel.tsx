import { isShowActiv } from '@/game';
import { fill, type Node, showRows, tween, UIBase } from '@/ui';
import { IconButton, type Place, ref } from '@/ui/kit';
import { uiLink } from '@/shell/links/uiLink';
import type { SMCard } from '../store/smCard';
import { detailShortcuts } from './detailPages';

const STEP = 80;
const SLIDE = 0.5;

export class ShortcutPanelView extends UIBase {
  btnShrink!: Node;
  btnShrinkPanle!: Node;

  private _isSliding = false;

  override onInit(): void {
    fill(this, { btnShrink: () => this.toggle() });
  }

  /** `carduids` is the list that the player browses. */
  show(card: SMCard, carduids: readonly string[], isWanted: boolean): void {
    const { btnShrinkPanle: panel } = this;
    const shown = detailShortcuts.filter(
      ({ layer, isShown }) => isShowActiv(layer) && uiLink.check(layer) && (isShown?.(card) ?? true),
    );
    this.node.active = isWanted && shown.length > 0 && !card.resonateCard;
    showRows(panel, shown, (button, { layer, icon, tid, isRed }, index) => {
      const data = { cardUid: card.uniqueId, carduids: [...carduids] };
      button.name = layer;
      button.x = -STEP * (index + 1);
      fill(button, {
        '.': { tid, dot: !!isRed?.(card), click: () => void uiLink.open(layer, undefined, { idx: 0, data }) },
        icon: { frame: icon },
      });
    });
    fill(this, { btnShrink: { dot: shown.some(({ isRed }) => isRed?.(card)) } });
  }

  private toggle(): void {
    if (this._isSliding) return;
    const { btnShrinkPanle: panel } = this;
    panel.active = this._isSliding = !panel.active;
    tween(this.btnShrink.childByName('icon')!)
      .to(SLIDE, { angle: panel.active ? 180 : 0 })
      .start();
    if (!panel.active) return;
    panel.x = STEP;
    panel.opacity = 0;
    tween(panel)
      .to(SLIDE, { x: 0, opacity: 255 }, { easing: 'smooth' })
      .call(() => (this._isSliding = false))
      .start();
  }
}

/** A toggle that folds out the buttons of `detailShortcuts` to its left. */
export const ShortcutPanel = (place: Place) => (
  <node name="nRightParent" width={76} height={76} {...place}>
    <ShortcutPanelView btnShrink={ref('./btnShrink')} btnShrinkPanle={ref('./btnShrinkPanle')} />
    <node name="btnShrinkPanle" active={false}>
      <IconButton icon="ui:sign-plus" text=" " />
    </node>
    <IconButton name="btnShrink" icon="ui:sign-left" />
  </node>
);
