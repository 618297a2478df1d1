/** Follows the red dots of a screen as a curious player does, and takes whatever is free at their ends. */
import { HeadLayers } from '@/core/constants/layers';
import type { Node } from '@/engine/node';
import { ScrollView } from '@/engine/widgets/scrollView';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { LayerName } from '@/ui/frame/base/layers';
import { ancestry, intersection, middleOf, pathOf, shownIn, textsIn } from '../nodes';
import { isOpen } from '../screens';
import { me } from '../session';
import type { View } from '../view';
import { isDot, isDotted, isInSight, MOST_REPEATS, tabsOf, tap, viewOf } from './hands';
import { backTo, topLayer } from './overlays';
import { showTab } from './ways';

const FREE = /^(Claim( all)?|Free|Collect)$/;
const MOST_DEPTH = 4;
const MOST_DRAGS = 3;

const isButton = (node: Node) => node.hears('click');

/** A chapter unfolds by its arrow. A tiled list draws a dot apart from its button, so there its place tells. */
function buttonOf(dot: Node, buttons: readonly Node[]): Node | undefined {
  const spot = { ...middleOf(dot.worldBounds()), width: 0, height: 0 };
  return (
    dot.parent!.childByName('btnShow') ??
    ancestry(dot).findLast((node) => buttons.includes(node)) ??
    buttons.findLast((button) => intersection(button.worldBounds(), spot))
  );
}

/** Tabs of the bottom bar rank 2, those within a page 1, and all other buttons 0. */
const rankOf = (node: Node) => (node.parent!.name === 'panelTaps' ? 2 : Number(node.name === 'tab'));

/** Free buttons come first, then the dots of the page, and last those of the tabs that lead away from it. */
function leadsOf(view: View, wanted: readonly string[]): Node[] {
  const nodes = shownIn(view.node);
  const buttons = nodes.filter((node) => isButton(node) && (rankOf(node) || isInSight(node)));
  const isWanted = (node: Node) => wanted.includes(node.name) || FREE.test(textsIn(node).join());
  const dotted = nodes.filter(isDot).flatMap((dot) => buttonOf(dot, buttons) ?? []);
  return [
    ...buttons.filter((node) => isWanted(node) && viewOf(node).isEnabled),
    ...dotted.sort((a, b) => rankOf(a) - rankOf(b)),
  ];
}

/** Lists make their cells anew, so a button is known by its place. */
const keyOf = (node: Node) =>
  [pathOf(node), Math.round(node.worldPosition.x / 20), Math.round(node.worldPosition.y / 20), textsIn(node)].join();

function belongings(): string {
  const { bag, cards, userInfo } = me().view;
  return JSON.stringify([bag, cards.length, { ...userInfo, xiuWei: 0 }]);
}

/** `wanted` names buttons that are worth a tap without a dot. A button is tapped again for as long as that pays. */
export async function followDots(view: View, wanted: readonly string[] = [], depth = 1): Promise<void> {
  const { name } = view.node;
  const tried = new Map<string, number>();
  for (let count = 0; count < MOST_REPEATS && view.isShown; count++) {
    const next = leadsOf(view, wanted).find((node) => !tried.has(keyOf(node)));
    if (!next) return;
    const [key, rank, before] = [keyOf(next), rankOf(next), belongings()];
    for (const [other, otherRank] of tried) if (otherRank < rank) tried.delete(other);
    await tap(viewOf(next, view));
    const opened = topLayer();
    if (opened && opened.name !== name && depth < MOST_DEPTH) await followDots(viewOf(opened), wanted, depth + 1);
    if (isOpen(name as LayerName)) await backTo(name);
    if (belongings() === before) tried.set(key, rank);
  }
}

/** While a screen keeps its dot, the cause may be further down or along the list of a dotted tab. */
export async function lookBelow(view: View, isLit: () => boolean, wanted: readonly string[] = []): Promise<void> {
  const tabs = tabsOf(view);
  for (const tab of tabs.length ? tabs.filter(isDotted) : [undefined]) {
    if (tab) await tap(tab);
    for (let drags = 0; drags < MOST_DRAGS && view.isShown && isLit(); drags++) {
      const lists = shownIn(view.node).filter((node) => node.getComponent(ScrollView));
      const list = lists.find((node) => node.getComponent(ScrollView)!.vertical) ?? lists[0];
      if (!list) break;
      await viewOf(list, view).drag(list.getComponent(ScrollView)!.vertical ? { y: 400 } : { x: -400 });
      await followDots(view, wanted);
    }
  }
}

const isInTree = (dot: Node) => redPointMgr['followed'].has(dot);

/** The paths of the dots on the main screen's tabs that a screen lights by itself, without the red-dot tree. */
export async function looseDots(): Promise<string[]> {
  const paths = new Set<string>();
  for (const tab of HeadLayers)
    for (const dot of shownIn((await showTab(tab)).node).filter(isDot)) if (!isInTree(dot)) paths.add(pathOf(dot));
  return [...paths];
}
