/*
 * Checks the layout components that act once, when their node loads. Each test therefore prepares
 * the environment and the component fields first, adds the node to the root, and then reads the
 * resulting size or top distance.
 */
import { afterEach, expect, it } from 'vitest';
import { env } from '@/core/start/env';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { Align } from '@/engine/widgets/align';
import { ETopFixedState, TopAlignType } from './eTopFixedState';
import { EWXFixedState } from './eWXFixedState';
import { FillBy, FillMode, FillType } from './fillMode';

// `env` is shared, so a notch or menu button left on would shift the nodes of later tests.
afterEach(() => Object.assign(env, { FIX_TOP_BANNER_DEBUG_VALUE: 0, MENU_BUTTON: false }));

// The factors are 1500 / 750 = 2 across and 1334 / 1334 = 1 down. MAX takes the larger and MIN the
// smaller.
it.each([
  [FillType.MAX, 2],
  [FillType.MIN, 1],
  [FillType.WIDTH, 2],
  [FillType.HEIGHT, 1],
])('a picture fills its frame, type %d', (fillType, factor) => {
  const node = new Node();
  node.setSize(750, 1334);
  node.addComponent(FillMode, { fillType, fillSize: { width: 1500, height: 1334 }, fillBy: FillBy.SIZE });
  game.root.addChild(node);
  expect(node.size).toEqual({ width: 750 * factor, height: 1334 * factor });
  node.destroy();
});

/** Where a node ends up below a notch of 80 units, and below a menu button. */
it.each<[string, number, Partial<ETopFixedState>, number]>([
  ['ETopFixedState', 100, { alignOffset: 10 }, 90],
  ['ETopFixedState', 100, { alignType: TopAlignType.ADD }, 180],
  ['ETopFixedState', 100, { alignType: TopAlignType.MAX_ALIGN }, 100],
  ['EWXFixedState', 20, { alignOffset: 5 }, 185],
  ['EWXFixedState', 20, { alignType: TopAlignType.ADD, alignOffset: 5 }, 25],
])('%s from %d with %o', (name, top, fields, result) => {
  // With an inset of 80, ALIGN gives 80 + 10 = 90 and ignores the old top, ADD gives 80 + 100, and
  // MAX_ALIGN keeps 100. Below the menu button, ALIGN gives 80 + 100 + 5, while ADD adds just the
  // offset to 20.
  Object.assign(env, { FIX_TOP_BANNER_DEBUG_VALUE: 80, MENU_BUTTON: true });
  const node = new Node();
  const align = node.addComponent(Align, { top });
  if (name === 'ETopFixedState') node.addComponent(ETopFixedState, fields);
  else node.addComponent(EWXFixedState, fields as Partial<EWXFixedState>);
  game.root.addChild(node);
  expect(align.top).toBe(result);
  node.destroy();
});
