import { beforeEach, expect, it, vi } from 'vitest';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { Node } from '@/engine/node';
import { gui } from '../gui';

const middle = { x: 360, y: 720 };
let node: Node;

beforeEach(() => {
  node = new Node();
  node.setSize(100, 100);
  node.position = middle;
  game.root.addChild(node);
});

/** Holds a press for the given number of frames. */
const press = (frames = 1) => {
  input.press(middle);
  for (let frame = 0; frame < frames; frame++) game.step();
  input.release();
};

it('a node has a single click handler, which can be removed', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  gui.onclick(node, first);
  gui.onclick(node, second);
  press();
  gui.offclick(node);
  press();
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
  gui.onclick(node, first);
  gui.offclick(node);
  gui.onclick(node, first);
  game.step();
  press();
  expect(first).toHaveBeenCalledOnce();
});

it('holding repeats until the handler stops it or the finger lifts', () => {
  const [click, repeat] = [vi.fn(), vi.fn()];
  gui.onhover(node, click, repeat);
  press(60);
  expect([repeat.mock.calls.length, click.mock.calls.length]).toEqual([11, 1]);
  repeat.mockReset().mockReturnValue(true);
  press(60);
  expect([repeat.mock.calls.length, click.mock.calls.length]).toEqual([1, 2]);
});

it('letting go ends the repeat, also when the handlers were registered again meanwhile', () => {
  const repeat = vi.fn((): void => gui.onhover(node, vi.fn(), repeat));
  gui.onhover(node, vi.fn(), repeat);
  press(40);
  const { length } = repeat.mock.calls;
  for (let frame = 0; frame < 60; frame++) game.step();
  expect([length > 0, repeat.mock.calls.length]).toEqual([true, length]);
});
