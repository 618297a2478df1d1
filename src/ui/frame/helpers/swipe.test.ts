import { expect, it, vi } from 'vitest';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { Node } from '@/engine/node';
import { sliderLR } from './swipe';

it('tells swipes from taps, and does nothing when a touch is cancelled', () => {
  const node = new Node();
  node.setSize(200, 200);
  game.root.addChild(node);
  const [right, left, tap] = [vi.fn(), vi.fn(), vi.fn()];
  sliderLR(node, right, left, tap);
  const touch = (by: number, end: 'release' | 'cancel') => {
    input.press({ x: 0, y: 0 });
    for (const x of [by, by]) {
      input.move({ x, y: 0 });
      game.step();
    }
    input[end]();
    return [right, left, tap].map(({ mock }) => mock.calls.length);
  };
  expect(touch(50, 'release')).toEqual([1, 0, 0]);
  expect(touch(-50, 'release')).toEqual([1, 1, 0]);
  expect(touch(5, 'cancel')).toEqual([1, 1, 0]);
  expect(touch(5, 'release')).toEqual([1, 1, 1]);
  expect(node.x).toBe(0);
});
