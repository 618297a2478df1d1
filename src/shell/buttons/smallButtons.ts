import { gd, gui } from '@/game';
import { fill, grayNodeState, Layout, type Node, part, setNodeRedPoint, stopTweens, tween } from '@/ui';
import type { SpriteFrame } from '@/engine/assets/spriteFrame';
import type { FrameAddress } from '@/engine/assets/frameSource';
import { linkOf, linkRowOf } from '../links/linkTexts';
import { pointMgr } from '../points/pointMgr';
import { redPointMgr } from '../redPoints/redPointMgr';

const MOVE = 0.2;
const GAP = 8;
/** When folded, the buttons overlap. */
const FOLDED = { row: -70, col: -66 };
const OPEN_KEY = 'mainUIBtnMore';

/** The small buttons in the corner of the home tab: a row upwards and one sideways, folded by the button "btnMore". */
export class SmallButtons {
  private readonly more: Node;
  private readonly content: Node;
  private readonly col: Node;

  constructor(
    panel: Node,
    /** The folded and open frames of the sign on "btnMore". */
    private readonly signs: readonly (FrameAddress | SpriteFrame)[],
    /** Decides whether a button shows. */
    private readonly refresh: (button: Node) => void,
  ) {
    this.more = part(panel, 'btnMore');
    this.content = part(panel, 'row/content');
    this.col = part(panel, 'col');
    gd.user.set(OPEN_KEY, this.isOpen);
    gui.onclick(this.more, () => this.setOpen(!this.isOpen), true);
  }

  get isOpen(): boolean {
    return this.col.active;
  }
  get buttons(): readonly Node[] {
    return [...this.content.children, ...this.col.children];
  }

  /** When the row is folded, only its last button stays visible. */
  isFolded(button: Node): boolean {
    return !this.isOpen && this.content.children.slice(0, -1).includes(button);
  }

  private setOpen(isOpen: boolean): void {
    const { content, col, more } = this;
    fill(more, { tag: { frame: this.signs[isOpen ? 1 : 0] as FrameAddress } });
    const refreshRow = () => content.children.forEach((button) => this.refresh(button));
    if (isOpen) {
      setNodeRedPoint(more, false);
      col.active = true;
      refreshRow();
    }
    const rows = content.getComponent(Layout)!;
    const columns = col.getComponent(Layout)!;
    stopTweens(rows);
    stopTweens(columns);
    tween(rows)
      .to(MOVE, { spacingY: isOpen ? GAP : FOLDED.row })
      .start();
    tween(columns)
      .to(MOVE, { spacingX: isOpen ? GAP : FOLDED.col })
      .call(() => {
        col.active = isOpen;
        refreshRow();
        gd.user.set(OPEN_KEY, isOpen);
      })
      .start();
  }

  /** Updates the red dot that stands for the folded-away buttons. */
  check(): void {
    if (!this.isOpen)
      setNodeRedPoint(
        this.more,
        this.buttons.some(({ name }) => redPointMgr.getIsShow(name)),
      );
  }

  /**
   * Greys out locked buttons, which show the reason when tapped. `all` also rechecks those whose point didn't change.
   */
  checkLocks(all = false): void {
    for (const button of this.buttons) {
      const { point, para = 0 } = linkRowOf(linkOf(button.name)) ?? {};
      if (point && (all || pointMgr.isChanged(point)))
        grayNodeState(button, !pointMgr.check(point, Number(para)), true, false);
    }
  }
}
