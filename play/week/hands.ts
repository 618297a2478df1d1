/** The scripted player's taps within a screen. */
import { game } from '@/engine/game';
import { clamp, distance, type Point, type Rect } from '@/engine/math';
import type { Node } from '@/engine/node';
import { ScrollView } from '@/engine/widgets/scrollView';
import { BUILDER } from '@/core/constants/assetNames';
import { replyCount } from '../line';
import { ancestry, listenersAt, middleOf, pathOf, shownIn, visiblePart } from '../nodes';
import { takeTips, tipCount } from '../screens';
import { until, wait } from '../time';
import { View, type Which } from '../view';
import { backTo, isLayer, topLayer } from './overlays';

/** A loop that still finds work after so many rounds has met a button that does nothing. */
export const MOST_REPEATS = 80;
const MOST_DRAGS = 20;

export const viewOf = (node: Node, outer?: View): View => new View(node.name, () => node, outer);

/** The red dots of the kit, of card cells and of chapters, and the ring around a chest that can be opened. */
export const isDot = ({ name }: Node): boolean =>
  [BUILDER.PFREDPOINT, BUILDER.PFNUMREDPOINT, 'nRedNode', 'dot', 'nAnim5', 'redMark'].includes(name);

/** Whether a red dot shows on the part. */
export const isDotted = (view: View): boolean => view.isShown && shownIn(view.node).some(isDot);

export const isInSight = (node: Node): boolean =>
  !!visiblePart(node, { ...middleOf(node.worldBounds()), width: 0, height: 0 });

/** Drags a surface until a point of it lies within an area, or until the surface ends. */
export async function dragInto(area: Rect, surface: View, locate: () => Point): Promise<void> {
  const goal = middleOf(area);
  for (let drags = 0; drags < MOST_DRAGS; drags++) {
    const point = locate();
    const [x, y] = [goal.x - point.x, goal.y - point.y];
    if (Math.abs(x) < area.width / 2 && Math.abs(y) < area.height / 2) return;
    await surface.drag({ x: clamp(x, -250, 250), y: clamp(y, -300, 300) });
    if (distance(locate(), point) < 5) return;
  }
}

/** Drags a scroll view until a point of its content is well in sight, or the content ends. */
export async function scrollTo(frame: Node, locate: () => Point): Promise<void> {
  const { horizontal, vertical } = frame.getComponent(ScrollView)!;
  const sight = visiblePart(frame)!;
  const middle = middleOf(sight);
  const [width, height] = [0.3 * sight.width, 0.6 * sight.height];
  const area = { x: middle.x - width / 2, y: middle.y - height / 2, width, height };
  const surface = new View(frame.name, () => frame, viewOf(game.root));
  // A list that only scrolls along one axis can't bring the point closer along the other.
  await dragInto(area, surface, () => {
    const { x, y } = locate();
    return { x: horizontal ? x : middle.x, y: vertical ? y : middle.y };
  });
}

const layerOf = (node: Node) => ancestry(node).findLast(isLayer)?.name;

/** They take the taps where they show for a few seconds. */
const NOTICES = ['lyCommonUITopNotice', 'lyCommonUIHongBaoTip'];
const isUnderNotice = (point: Point) =>
  listenersAt(point).some((node) => ancestry(node).some(({ name }) => NOTICES.includes(name)));

/** Closes what has popped up over a part, and scrolls to it if its middle is out of sight. */
async function reach(part: View): Promise<void> {
  await backTo(layerOf(part.node));
  const { node } = part;
  const centre = () => middleOf(node.worldBounds());
  const frame = ancestry(node).findLast((one) => one.getComponent(ScrollView));
  // At home, the columns of buttons cover the buildings near the screen's edges.
  if (frame && (layerOf(node) === 'lyDFMain' || !isInSight(node))) await scrollTo(frame, centre);
  await until(() => !isUnderNotice(centre()), 60);
  await backTo(layerOf(node));
}

export async function tap(view: View, names?: string, which?: Which): Promise<void> {
  const part = names ? view.part(names, which) : view;
  await reach(part);
  await part.tap();
}

const reactions = () => [replyCount(), tipCount(), topLayer()?.name].join();

/**
 * Taps a part that must send a request, open a layer or show a tip. It goes through whatever that brings up, and ends on
 * the part's screen again.
 */
export async function use(part: View): Promise<void> {
  const owner = layerOf(part.node);
  await reach(part);
  const [path, before] = [pathOf(part.node), reactions()];
  await part.tap();
  if (reactions() === before) await wait(1.5);
  if (reactions() === before) throw new Error(`The button ${path} does nothing`);
  await backTo(owner);
}

/** Uses the part if it is there and not greyed out, and tells whether it was. */
export async function useIfThere(view: View, names: string, which?: Which): Promise<boolean> {
  const part = view.part(names, which);
  if (!part.isShown || !part.isEnabled) return false;
  await use(part);
  return true;
}

/** Repeats an action for as long as there is a reason. */
export async function repeat(hasReason: () => unknown, action: () => Promise<unknown>): Promise<void> {
  for (let count = 0; hasReason(); count++) {
    if (count === MOST_REPEATS)
      throw new Error(`${MOST_REPEATS} taps haven't ended it: ${takeTips().at(-1) ?? hasReason}`);
    await action();
  }
}

/** The buttons of a screen's bottom bar, or of its row of tabs. */
export function tabsOf(view: View, bar: 'panelTaps' | 'tab' = 'panelTaps'): View[] {
  if (bar === 'tab') return view.parts('tab');
  const buttons = view.has(bar) ? view.part(bar).node.children : [];
  return buttons.filter((node) => node.active).map((node) => viewOf(node, view));
}

/** Taps the tab with this caption in a screen's bottom bar. */
export const showPage = (view: View, caption: string): Promise<void> =>
  tap(tabsOf(view).find(({ texts }) => texts.includes(caption))!);

/** Ticks the box that skips a screen's animations. */
export async function skipAnimations(view: View): Promise<void> {
  if (!view.has('btnSkip box tick')) await tap(view, 'btnSkip');
}
