/** Runs in the page: what the monkey sees, and which of it a finger can reach. */
import { game } from '@/engine/game';
import { BlockInput } from '@/engine/input/blockInput';
import type { Point } from '@/engine/math';
import type { Node } from '@/engine/node';
import { Button } from '@/engine/widgets/button';
import { EditBox } from '@/engine/widgets/editBox';
import { ancestry, isLayer, listenersAt, middleOf, ownText, pathOf, stopsTouches, visiblePart } from '../../play/nodes';
import { isRawText } from '../../play/rawText';
import { between, random } from './dice';
import { tell } from './messages';

/** A node that listens for touches. Similar nodes, such as a list's cells, share a key. */
export interface Control {
  node: Node;
  key: string;
}
export type Target = Control & Point;

const seenTexts = new Set<string>();

/** Reports raw texts, and returns the layers and all controls, whatever lies over them. */
export function survey(): { layers: string[]; controls: Control[] } {
  const layers: string[] = [];
  const controls: Control[] = [];
  const visit = (node: Node, layer: string, isShown: boolean) => {
    if (!node.active) return;
    isShown &&= node.opacity > 0;
    if (node === game.scene || isLayer(node)) layers.push((layer = node.name));
    if (isShown) checkText(node, layer);
    const isOnlyWall = node.getComponent(BlockInput) && !node.getComponent(Button);
    if (!isOnlyWall && (node.hears('touch-start') || node.hears('touch-end')))
      controls.push({ node, key: `${layer} ${pathOf(node, 2)}` });
    for (const child of node.children) visit(child, layer, isShown);
  };
  visit(game.root, 'over', true);
  return { layers, controls };
}

function checkText(node: Node, layer: string): void {
  const text = ownText(node);
  if (seenTexts.has(text)) return;
  seenTexts.add(text);
  if (isRawText(text) && !node.parent?.getComponent(EditBox))
    tell('finding', `raw text in ${layer} ${pathOf(node, 2)}: ${JSON.stringify(text.slice(0, 100))}`);
}

/** A random point at which a finger reaches the node, if a few tries find one. */
function pointOn(node: Node): Point | undefined {
  const area = visiblePart(node);
  if (!area) return undefined;
  for (let tries = area.width * area.height > 200_000 ? 6 : 2; tries > 0; tries--) {
    const point = { x: between(area.x, area.x + area.width), y: between(area.y, area.y + area.height) };
    if (listenersAt(point).find((over) => over === node || stopsTouches(over)) === node) return point;
  }
  return undefined;
}

/** Picks a reachable control by weight. The more cells a list has, the less each one weighs. */
export function choose(controls: Control[], weightOf: (key: string) => number = () => 1): Target | undefined {
  const twins = new Map<string, number>();
  for (const { key } of controls) twins.set(key, (twins.get(key) ?? 0) + 1);
  const lotOf = ({ key }: Control) => (-Math.log(1 - random()) * Math.sqrt(twins.get(key)!)) / weightOf(key);
  const lots = controls.map((control) => ({ control, lot: lotOf(control) }));
  for (const { control } of lots.sort((a, b) => a.lot - b.lot)) {
    const point = pointOn(control.node);
    if (point) return { ...control, ...point };
  }
  return undefined;
}

/** Names what lies on top in the middle of the screen. */
export function onTop(): string {
  const names = ancestry(listenersAt(middleOf(game.root.worldBounds()))[0] ?? null).map(({ name }) => name);
  return names.slice(1, 5).join('/') || (game.scene?.name ?? '');
}

export const isMasked = (): boolean => !!game.root.find('CommonUI/panel_loading')?.children.some((view) => view.active);

/** Whether the main screen's tabs can be tapped. */
export const isHome = (): boolean =>
  game.scene?.name === 'scmain' &&
  !!game.scene.search('panel_bottom')?.children.some((tab) => tab.activeInHierarchy && pointOn(tab));
