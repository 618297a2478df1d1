import { Sprite } from '@/engine/draw/sprite';
import { input } from '@/engine/input/input';
import type { Point } from '@/engine/math';
import type { Node } from '@/engine/node';
import { Button } from '@/engine/widgets/button';
import { EditBox } from '@/engine/widgets/editBox';
import * as nodes from './nodes';
import { step, wait } from './time';

/** One of several nodes with the same name: its index in reading order, or a text that it shows. */
export type Which = number | string | RegExp;

const DRAG_FRAMES = 10;
const MOST_DRAGS = 60;

/** Presses on what the player has seen there, unlike the second press of a double click. */
export function press(point: Point): void {
  input.coveredAt = -Infinity;
  input.press(point);
}

/** Taps a place on the screen, or holds it, and lets the screen settle. */
export async function tapAt(point: Point, seconds = 0): Promise<void> {
  press(point);
  step();
  if (seconds) await wait(seconds);
  input.release();
  await wait();
}

/**
 * A layer or a part of it, as the player sees it: hidden nodes don't exist for a view. Parts are found by node name at
 * any depth, and "row btnBuy" is a `btnBuy` somewhere in a `row`. A view looks its node up anew at each use.
 */
export class View {
  constructor(
    private readonly title: string,
    private readonly locate: () => Node | null | undefined,
    private readonly outer?: View,
  ) {}

  get isShown(): boolean {
    return !!this.locate()?.activeInHierarchy;
  }

  /** Throws when the node is not shown, and says what is there instead. */
  get node(): Node {
    const node = this.locate();
    if (node?.activeInHierarchy) return node;
    const others = new Set(nodes.shownIn(this.outer?.node).map(({ name }) => name));
    const hint = this.outer ? `. Names: ${[...others].join(' ')}. Texts: ${this.outer.texts.join(' | ')}` : '';
    throw new Error(`${this.title} is not shown${hint}`);
  }

  /** The texts of all its labels in reading order, without markup. */
  get texts(): string[] {
    return nodes.textsIn(this.node);
  }

  get text(): string {
    return this.texts.join(' ');
  }

  /** False for a button that is switched off or greyed out. */
  get isEnabled(): boolean {
    return this.node.getComponent(Button)?.interactable !== false && !this.node.getComponent(Sprite)?.grey;
  }

  part(names: string, which: Which = 0): View {
    const locate = () => {
      const found = this.named(names);
      return typeof which === 'number' ? found.at(which) : found.find((node) => shows(node, which));
    };
    return new View(`${this.title} > ${names}${which ? ` (${which})` : ''}`, locate, this);
  }

  /** All parts of that name. A list has only the cells that are in sight. */
  parts(names: string): View[] {
    return this.named(names).map((_node, index) => this.part(names, index));
  }

  has(names: string, which?: Which): boolean {
    return this.part(names, which).isShown;
  }

  textOf(names: string, which?: Which): string {
    return this.part(names, which).text;
  }

  /** Taps a part, or the view itself, and lets the screen settle. Throws when a finger can't get there. */
  tap(names?: string, which?: Which): Promise<void> {
    return (names ? this.part(names, which) : this).hold(0);
  }

  /** Taps the label with exactly this text; one on a button goes before a heading that reads the same. */
  tapText(text: string | RegExp, index = 0): Promise<void> {
    const locate = () => {
      const labels = nodes.shownIn(this.node).filter((node) => matches(nodes.ownText(node), text));
      const onButtons = labels.filter(isOnButton);
      return nodes.inReadingOrder(onButtons.length ? onButtons : labels).at(index);
    };
    return new View(`${this.title} > "${text}"`, locate, this).tap();
  }

  /** Clicks a part twice at the same place, whatever the first click has brought there. */
  async doubleClick(names: string, which?: Which): Promise<void> {
    const point = this.part(names, which).touchPoint();
    for (const pause of [0.15, undefined]) {
      input.press(point);
      input.release();
      await wait(pause);
    }
  }

  async hold(seconds: number): Promise<void> {
    await tapAt(this.touchPoint(), seconds);
  }

  /** Drags from the view's middle by so many units, y upwards, and stops before lifting the finger. */
  async drag({ x = 0, y = 0 }: Partial<Point>): Promise<void> {
    const from = this.touchPoint();
    press(from);
    for (let frame = 1; frame <= DRAG_FRAMES; frame++) {
      input.move({ x: from.x + (x * frame) / DRAG_FRAMES, y: from.y + (y * frame) / DRAG_FRAMES });
      step();
    }
    await wait(0.2);
    input.release();
    await wait();
  }

  /** Drags this list upwards, or leftwards, until a part is in sight, and returns that part. */
  async scrollTo(names: string, which?: Which, direction: 'down' | 'right' = 'down'): Promise<View> {
    const part = this.part(names, which);
    const { width, height } = this.node.worldBounds();
    for (let left = MOST_DRAGS; left > 0 && !(part.isShown && nodes.visiblePart(part.node, centreOf(part))); left--)
      await this.drag(direction === 'down' ? { y: height / 3 } : { x: -width / 3 });
    part.touchPoint();
    return part;
  }

  /** Replaces the text of the first edit box in the view, and ends editing. */
  async type(text: string, { enter = false } = {}): Promise<void> {
    const box = nodes.shownIn(this.node).flatMap((node) => node.getComponents(EditBox))[0];
    if (!box?.editable) throw new Error(`${this.title} has no edit box to write in`);
    new View(this.title, () => box.node, this).touchPoint();
    box.node.emit('editing-began', box);
    box.text = text;
    box.node.emit('text-changed', box);
    if (enter) box.node.emit('editing-return', box);
    box.node.emit('editing-ended', box);
    await wait();
  }

  private named(names: string): Node[] {
    const root = this.locate();
    let found = root ? [root] : [];
    for (const name of names.split(' ')) {
      const below = found.flatMap((outer) => nodes.shownIn(outer).slice(1));
      found = [...new Set(below.filter((node) => node.name === name))];
    }
    return nodes.inReadingOrder(found);
  }

  private touchPoint(): Point {
    const { node } = this;
    const area = nodes.visiblePart(node);
    if (!area) throw new Error(`${this.title} is out of sight`);
    const point = nodes.middleOf(area);
    const cover = nodes.listenersAt(point).find(nodes.stopsTouches);
    // The cells of a tiled list are drawn apart from their buttons, so only another layer counts as a cover.
    if (cover && nodes.liesOver(cover, node) && !this.root.node.isAncestorOf(cover))
      throw new Error(`${this.title} is covered by ${nodes.pathOf(cover.parent!.children.at(-1)!)}`);
    return point;
  }

  private get root(): View {
    return this.outer?.root ?? this;
  }
}

const matches = (text: string, wanted: string | RegExp) =>
  typeof wanted === 'string' ? text === wanted : wanted.test(text);
const shows = (node: Node, wanted: string | RegExp) => nodes.textsIn(node).some((text) => matches(text, wanted));
const isOnButton = (node: Node) => [node, node.parent, node.parent?.parent].some((one) => one?.hears('click'));
const centreOf = ({ node }: View) => ({ ...nodes.middleOf(node.worldBounds()), width: 0, height: 0 });
