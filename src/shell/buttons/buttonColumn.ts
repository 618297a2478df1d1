import { gd, gui } from '@/game';
import { type Node, part, setNodeRedPoint, stopTweens, tween } from '@/ui';
import { redPointMgr } from '../redPoints/redPointMgr';
import { redPointOf } from './mainButtons';

/** The number of buttons in a folded column, and the most per stack in an open one. */
const FOLDED = 4;
const OPEN = 8;
const CELL_WIDTH = 100;
const PADDING = 4;
const GAP = 4;
/** How close together buttons may stand, as a share of their height, before another stack begins. */
const SQUEEZE = 0.94;
const MOVE = 0.2;
/** How far down an extra stack begins: below the notices at the top of the home tab. */
const UNDER_NOTICES = 106;
/** How much less height an extra stack has than the first, so that it ends above the home tab's buildings. */
const EXTRA_MARGIN = 430;

const heightOf = (buttons: readonly Node[]) => buttons.reduce((sum, { height }) => sum + height, 0);

/** The folded or open state, as stored and as shown by the arrow. */
type State = 1 | -1;

/**
 * A foldable column of buttons at an edge of the screen. Its content sits in a clipping view, next to the toggle
 * "container" with the arrow "tag".
 */
export class ButtonColumn {
  private readonly view: Node;
  private readonly toggle: Node | null;
  private tab = 0;
  private state: State = -1;

  constructor(
    private readonly content: Node,
    private readonly index: number,
    /** Whether the column is at the right edge, so that extra stacks extend to the left. */
    private readonly isRight: boolean,
    /** Returns the available height. On a short screen, an open column wraps earlier. */
    private readonly room: () => number,
  ) {
    this.view = content.parent!;
    this.toggle = this.view.parent!.childByName('container');
    if (this.toggle) setNodeRedPoint(this.toggle, false, 20, 10);
    gui.onclick(this.toggle, () => this.set(this.state === 1 ? -1 : 1, true), true);
  }

  private get key(): string {
    return `SCMAIN_BTNS_STATE_${this.tab}${this.index}`;
  }
  private get shown(): Node[] {
    return this.content.children.filter(({ active }) => active);
  }

  /** Applies the fold state stored for the new main tab. */
  showTab(tab: number, isShown: boolean): void {
    this.tab = tab;
    this.view.parent!.active = isShown;
    if (!isShown) return;
    this.set(gd.user.get<number>(this.key, -1) === 1 ? 1 : -1, false);
  }

  private set(state: State, byHand: boolean): void {
    this.state = state;
    gd.user.set(this.key, state);
    this.arrange(byHand);
    if (state < 0) this.check();
    if (byHand && state < 0) this.shown.slice(FOLDED).forEach(appear);
  }

  /** Stacks the visible buttons and sizes the view for the fold state. */
  arrange(moves = false): void {
    const { shown, view, toggle, state } = this;
    const stacks = this.stacks();
    const squeezeOf = (stack: Node[]) =>
      Math.max(SQUEEZE, Math.min(1, this.roomIn(stacks.indexOf(stack)) / heightOf(stack)));
    const heightIn = (stack: Node[]) => squeezeOf(stack) * heightOf(stack);
    const folded = stacks[0] ? squeezeOf(stacks[0]) * heightOf(shown.slice(0, FOLDED)) : 0;
    // An extra column leaves room for decorations that stick out sideways.
    const columns = state === 1 ? 1 : stacks.length + 1;
    const size = {
      width: 2 * PADDING + CELL_WIDTH * columns + GAP * (columns - 1),
      height: 2 * PADDING + (state === 1 ? folded : Math.max(0, ...stacks.map(heightIn))),
    };
    const way = this.isRight ? -1 : 1;
    stacks.forEach((stack, column) => {
      const x = way * (PADDING + CELL_WIDTH / 2 + column * (CELL_WIDTH + GAP));
      const top = PADDING + (column ? UNDER_NOTICES : 0);
      const squeeze = squeezeOf(stack);
      stack.forEach((button, row) =>
        button.setPosition(x, 0 - top - squeeze * (heightOf(stack.slice(0, row)) + button.height / 2)),
      );
    });
    if (toggle) {
      toggle.active = shown.length > FOLDED;
      part(toggle, 'tag').scaleY = state;
    }
    stopTweens(view);
    if (moves)
      tween(view)
        .to(MOVE, size, { easing: 'quadOut', onUpdate: () => this.placeToggle() })
        .start();
    else {
      view.setSize(size.width, size.height);
      this.placeToggle();
    }
  }

  /** Divides the visible buttons into stacks that stand side by side. */
  private stacks(): Node[][] {
    const stacks: Node[][] = [];
    for (const button of this.shown) {
      const last = stacks.at(-1);
      const room = this.roomIn(stacks.length - 1);
      if (last && last.length < OPEN && SQUEEZE * (heightOf(last) + button.height) <= room) last.push(button);
      else stacks.push([button]);
    }
    return stacks;
  }

  private roomIn(stack: number): number {
    return this.room() - (stack > 0 ? EXTRA_MARGIN : 0);
  }

  private placeToggle(): void {
    if (this.toggle) this.toggle.y = this.view.y - this.view.height - 14;
  }

  /** Updates the red dot that stands for the folded-away buttons. */
  check(): void {
    if (!this.toggle) return;
    const waits =
      this.state === 1 && this.shown.slice(FOLDED).some(({ name }) => redPointMgr.getIsShow(redPointOf(name)));
    setNodeRedPoint(this.toggle, waits);
  }
}

function appear(button: Node, index: number): void {
  stopTweens(button);
  button.scale = 0.4;
  button.opacity = 0;
  tween(button)
    .delay(0.04 * index)
    .to(0.2, { scale: 1, opacity: 255 }, { easing: 'backOut' })
    .start();
}
