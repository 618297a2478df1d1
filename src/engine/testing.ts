import { game } from './game';
import { Node } from './node';

/** Advances the game by `count` frames. For tests only. */
export function steps(count: number): void {
  for (let i = 0; i < count; i++) game.step();
}

export const wait = (seconds: number): void => steps(Math.round(seconds * 60));

export function box(name: string, width: number, height: number, parent?: Node): Node {
  const node = new Node(name);
  node.setSize(width, height);
  parent?.addChild(node);
  return node;
}
