import { Renderer } from '@/engine/draw/renderer';
import type { Node } from '@/engine/node';
import { Button } from '@/engine/widgets/button';
import { Toggle } from '@/engine/widgets/toggle';
import { baseOf, isTile, type Target, type Tile } from '../press/tile';

/** Greys out a target, and its descendants if `recursive`. Its button is disabled too, unless `button` is false. */
export function grayNodeState(
  target: Target | null | undefined,
  grey: boolean,
  recursive = false,
  button = true,
): void {
  if (!target) return;
  if (isTile(target)) {
    for (const { node } of target.list) grayNodeState(node, grey, recursive, button);
    return;
  }
  greyOne(target, grey, button);
  if (recursive) for (const child of target.children) grayNodeState(child, grey, recursive, button);
}

function greyOne(node: Node, grey: boolean, button: boolean): void {
  for (const renderer of node.getComponents(Renderer)) renderer.grey = grey;
  const pressed = button && (node.getComponent(Button) ?? node.getComponent(Toggle));
  if (pressed) pressed.interactable = !grey;
}

/** Greys out a tile except for the named parts. */
export function grayTileNodeState(
  tile: Tile,
  grey: boolean,
  recursive = false,
  except: readonly string[] = [],
  button = true,
): void {
  // The base is the parent of all other parts, so recursing from it would reach the excepted ones.
  const base = baseOf(tile);
  for (const { node } of tile.list)
    if (!except.includes(node.name)) grayNodeState(node, grey, recursive && node !== base, button);
}
