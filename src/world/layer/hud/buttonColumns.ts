import { assign } from '@/core/data/objects';
import { gd } from '@/game';
import { input } from '@/engine/input/input';
import { Button } from '@/engine/widgets/button';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { copyNode, fill, type Node, part, setNodeRedPoint, stopTweens, tween, UIBase } from '@/ui';
import { type WorldButton, worldButtons } from '../../worldHooks';

const STATE_KEY = 'WAN_JIE_BTNS_STATE_RIGHT';
const [COLLAPSED, EXPANDED] = [1, -1];
/** How many buttons a collapsed column shows. */
const ALWAYS_SHOWN = 2;
/** The distance from one button of the right column to the next. */
const BUTTON_PITCH = 116;

const dotOf = ({ layer, dot }: WorldButton) => dot ?? `lyWJMain_${layer}`;

/** Pops in `count` buttons from index `first` on. They can't be tapped until they have arrived. */
export function doBtnAnim(nodes: readonly Node[], first: number, count: number, done?: () => void): void {
  nodes.forEach((node, index) => {
    const button = node.getComponent(Button);
    const pops = index >= first && index < first + count;
    stopTweens(node);
    node.scale = count && index >= first ? 0 : 1;
    if (button) button.interactable = !pops;
    if (!pops) return;
    tween(node)
      .delay(0.03 * (index - first))
      .to(0.03, { scale: 1.2 })
      .to(0.02, { scale: 1 }, { easing: 'backIn' })
      .call(() => {
        if (button) button.interactable = true;
        if (index === first + count - 1) done?.();
      })
      .start();
  });
}

/** The two groups of `worldButtons`. A button shows once its link is open, and the right column can be collapsed. */
export class ButtonColumns extends UIBase {
  template!: Node;
  small_left!: Node;
  small_right!: Node;

  private readonly buttons: { node: Node; entry: WorldButton }[] = [];
  private isCollapsed = false;

  override onInit(): void {
    for (const entry of worldButtons) {
      const node = copyNode(this.template);
      node.name = entry.layer;
      node.parent = entry.side === 'left' ? this.small_left : part(this.small_right, 'content');
      fill(node, {
        '.': entry.open ?? (() => uiLink.open(entry.layer)),
        icon: { frame: entry.icon },
        txt: { tid: entry.tid },
      });
      redPointMgr.setRedPointNode(dotOf(entry), node, [28, 28]);
      this.buttons.push({ node, entry });
    }
    fill(this, { container: () => this.toggle() });
    this.isCollapsed = gd.user.get(STATE_KEY, EXPANDED) === COLLAPSED;
    this._refreshBtns();
    doBtnAnim(this.rightNodes(), 0, this.rightNodes().length);
    this.on([PointEvent.CHANGE, PointEvent.DATA], this._refreshBtns);
    this.schedule(this.showHiddenDots, 1);
  }

  private right() {
    return this.buttons.filter(({ node, entry }) => node.active && entry.side === 'right');
  }

  private rightNodes(): Node[] {
    return this.right().map(({ node }) => node);
  }

  private _refreshBtns(): void {
    for (const { node, entry } of this.buttons) node.active = uiLink.check(entry.layer);
    this.rightNodes().forEach((node, index) => node.setPosition(0, -BUTTON_PITCH * index));
    this.fitRight(0);
  }

  private toggle(): void {
    this.isCollapsed = !this.isCollapsed;
    gd.user.set(STATE_KEY, this.isCollapsed ? COLLAPSED : EXPANDED);
    this.fitRight(0.2);
    const nodes = this.rightNodes();
    // Another button comes under the finger, and the second click of a double click must not press it.
    input.cover();
    if (!this.isCollapsed) doBtnAnim(nodes, ALWAYS_SHOWN, nodes.length - ALWAYS_SHOWN);
    this.showHiddenDots();
  }

  private fitRight(seconds: number): void {
    const count = this.right().length;
    const height = BUTTON_PITCH * (this.isCollapsed ? Math.min(count, ALWAYS_SHOWN) : count);
    const mask = part(this.small_right, 'mask');
    const container = part(this, 'container');
    container.active = count > ALWAYS_SHOWN;
    part(container, 'tag').scaleY = this.isCollapsed ? COLLAPSED : EXPANDED;
    for (const [node, values] of [
      [mask, { height }],
      [container, { y: -height - 24 }],
    ] as const) {
      stopTweens(node);
      if (seconds) tween(node).to(seconds, values).start();
      else assign(node, values);
    }
  }

  /** The toggle shows the red dots of the buttons that it hides. */
  private showHiddenDots(): void {
    const hidden = this.isCollapsed ? this.right().slice(ALWAYS_SHOWN) : [];
    const hasDot = hidden.some(({ entry }) => redPointMgr.getIsShow(dotOf(entry)));
    setNodeRedPoint(part(this, 'container'), hasDot, 15, 10);
  }
}
