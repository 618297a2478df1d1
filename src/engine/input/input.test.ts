import { afterEach, expect, test } from 'vitest';
import { Mask } from '../draw/mask';
import { game } from '../game';
import { Node } from '../node';
import { steps } from '../testing';
import { Button } from '../widgets/button';
import { BlockInput } from './blockInput';
import { onDragOrTap } from './dragOrTap';
import { input } from './input';
import type { TouchKind } from './touch';

const log: string[] = [];

/** A node by its lower left corner, in the space of its parent's lower left corner. */
function box(name: string, parent: Node, [x, y, width, height]: [number, number, number, number]): Node {
  const node = new Node(name);
  node.setAnchor(0, 0);
  node.setPosition(x, y);
  node.setSize(width, height);
  parent.addChild(node);
  return node;
}

function listen(node: Node, ...kinds: (TouchKind | `capture-${TouchKind}`)[]): Node {
  for (const kind of kinds) node.on(kind, () => log.push(`${node.name} ${kind}`));
  return node;
}

const heard = () => log.splice(0).join(', ');

afterEach(() => {
  input.cancelAll();
  game.root.destroyAllChildren();
  game.step();
  heard();
});

test('the topmost node takes a touch; priority, order, activity and marks decide which that is', () => {
  const below = listen(box('below', game.root, [0, 0, 100, 100]), 'touch-start');
  const above = listen(box('above', game.root, [50, 0, 100, 100]), 'touch-start');
  const at = { x: 60, y: 10 };
  const press = () => {
    input.press(at);
    input.cancel();
    return heard();
  };
  expect(press()).toBe('above touch-start');
  below.priority = 1;
  expect(press()).toBe('below touch-start');
  below.priority = 0;
  above.active = false;
  expect(press()).toBe('below touch-start');
  above.active = true;
  above.on('touch-start', (touch) => touch.letThrough());
  expect(press()).toBe('above touch-start, below touch-start');
  above.scaleX = -1;
  expect(press()).toBe('below touch-start');
});

test('content hidden by a mask receives no touches', () => {
  const frame = box('frame', game.root, [0, 0, 50, 50]);
  const tall = listen(box('tall', frame, [0, 0, 50, 200]), 'touch-start');
  const mask = frame.addComponent(Mask);
  const press = () => {
    input.press({ x: 10, y: 100 });
    return heard();
  };
  expect(press()).toBe('');
  mask.enabled = false;
  expect(press()).toBe(`${tall.name} touch-start`);
});

test('a touch is captured inwards, bubbles outwards, and stays with its nodes until it ends', () => {
  const outer = listen(
    box('outer', game.root, [0, 0, 100, 100]),
    'capture-touch-start',
    'touch-start',
    'touch-move',
    'touch-end',
  );
  const inner = listen(box('inner', outer, [10, 10, 20, 20]), 'touch-start', 'touch-move', 'touch-end', 'touch-cancel');
  input.press({ x: 15, y: 15 });
  expect(heard()).toBe('outer capture-touch-start, inner touch-start, outer touch-start');

  const way: number[] = [];
  inner.on('touch-move', ({ start, previous, location, delta }) => way.push(start.x, previous.x, location.x, delta.x));
  input.move({ x: 40, y: 15 });
  input.move({ x: 60, y: 15 });
  expect(heard()).toBe('');
  game.step();
  expect(heard()).toBe('inner touch-move, outer touch-move');
  expect(way).toEqual([15, 15, 60, 45]);

  // A node deactivated under the finger gets a final event; the touch continues for the others.
  inner.active = false;
  input.release({ x: 70, y: 15 });
  expect(heard()).toBe('inner touch-cancel, outer touch-move, outer touch-end');
});

test('one node can take over a touch from all others', () => {
  const outer = box('outer', game.root, [0, 0, 100, 100]);
  listen(box('inner', outer, [0, 0, 50, 50]), 'touch-start', 'touch-move', 'touch-end', 'touch-cancel');
  outer.on('capture-touch-move', (touch) => touch.takeOver());
  listen(outer, 'touch-move', 'touch-end');
  input.press({ x: 5, y: 5 });
  input.release({ x: 10, y: 5 });
  expect(heard()).toBe('inner touch-start, inner touch-cancel, outer touch-move, outer touch-end');
});

test('after a change under the finger, presses there count once the player can have seen it', () => {
  listen(box('list', game.root, [0, 0, 100, 100]), 'touch-start');
  const tap = (x: number, time?: number) => {
    input.press({ x, y: 10 }, 0, time);
    input.release();
    return heard();
  };
  expect([tap(10), tap(10)]).toEqual(['list touch-start', 'list touch-start']);
  input.cover();
  // A press in a frame that took long was meant for what the player saw before, whenever it came.
  expect([tap(10), tap(10, input.clock + 0.4), tap(90)]).toEqual(['', '', 'list touch-start']);
  input.cover();
  steps(14);
  expect(tap(90)).toBe('list touch-start');
  // Frames of a quarter of a second.
  input.cover();
  steps(1);
  game.emit('time-skipped', 0.2);
  steps(5);
  expect(tap(90)).toBe('list touch-start');
});

test('a second click that was pressed before a change does nothing after it, but any other press counts', () => {
  listen(box('button', game.root, [0, 0, 100, 100]), 'touch-end', 'touch-cancel');
  const press = () => input.press({ x: 10, y: 10 });
  const coverAndRelease = () => {
    steps(5);
    input.cover();
    input.release();
    steps(14);
    return heard();
  };
  press();
  expect(coverAndRelease()).toBe('button touch-end');
  press();
  input.release();
  press();
  expect(coverAndRelease()).toBe('button touch-end, button touch-cancel');
});

test('two fingers on one node each report their own movement', () => {
  const node = box('map', game.root, [0, 0, 100, 100]);
  const ways: number[][] = [];
  node.on('touch-move', ({ fingers }) => ways.push(fingers.map((finger) => finger.delta.x)));
  input.press({ x: 10, y: 10 }, 1);
  input.press({ x: 50, y: 10 }, 2);
  input.move({ x: 8, y: 10 }, 1);
  input.move({ x: 55, y: 10 }, 2);
  game.step();
  expect(ways).toEqual([
    [-2, 0],
    [0, 5],
  ]);
});

test('a map follows the first finger that drags, and a resting thumb doesn’t tap it', () => {
  const map = box('map', game.root, [0, 0, 100, 100]);
  onDragOrTap(
    map,
    ({ x }) => log.push(`drag ${x}`),
    ({ x }) => log.push(`tap ${x}`),
  );
  const moveTo = (id: number, x: number) => {
    input.move({ x, y: 10 }, id);
    game.step();
  };
  for (const id of [1, 2]) input.press({ x: 10 * id, y: 10 }, id);
  moveTo(2, 40);
  input.press({ x: 90, y: 10 }, 3);
  moveTo(3, 60);
  for (const id of [1, 2]) input.release(undefined, id);
  moveTo(3, 55);
  input.release(undefined, 3);
  input.press({ x: 50, y: 50 });
  input.cancel();
  for (const id of [1, 2]) input.press({ x: 35 * id, y: 50 }, id);
  for (const id of [2, 1]) input.release(undefined, id);
  expect(heard()).toBe('drag 20, drag -5, tap 70');
});

test('a button clicks when the finger is lifted on it, also by artificial touches; a blocker keeps touches away', () => {
  const outer = listen(box('outer', game.root, [0, 0, 100, 100]), 'touch-end');
  const button = box('button', outer, [0, 0, 50, 50]).addComponent(Button, { transition: 'scale' });
  button.node.on('click', () => log.push('click'));
  const tap = (from = { x: 5, y: 5 }, to = from) => {
    input.press(from);
    steps(10);
    const zoom = button.node.scaleX;
    input.release(to);
    steps(10);
    return [heard(), zoom, button.node.scaleX];
  };
  expect(tap()).toEqual(['click', 1.05, 1]);
  expect(tap({ x: 5, y: 5 }, { x: 80, y: 5 })).toEqual(['', 1.05, 1]);
  button.interactable = false;
  expect(tap()).toEqual(['outer touch-end', 1, 1]);

  button.interactable = button.pressed = true;
  input.send(button.node, 'touch-end');
  expect(heard()).toBe('click');

  const blocker = box('blocker', game.root, [0, 0, 100, 100]).addComponent(BlockInput);
  expect(tap()[0]).toBe('');
  blocker.enabled = false;
  expect(tap()[0]).toBe('click');
});

test('a recorder replaces the dispatch and puts it back', () => {
  const node = listen(box('node', game.root, [0, 0, 100, 100]), 'touch-start');
  const { dispatch } = input;
  input.dispatch = (touch) => log.push(`recorded ${touch.target.name}`);
  input.press({ x: 5, y: 5 });
  input.dispatch = dispatch;
  input.press({ x: 5, y: 5 });
  expect(heard()).toBe('recorded node, node touch-start');
  expect(node.hears('touch-start')).toBe(true);
});

test('the mouse enters and leaves, and its wheel goes to the node under it', () => {
  const left = box('left', game.root, [0, 0, 50, 50]);
  const right = box('right', game.root, [50, 0, 50, 50]);
  for (const node of [left, right]) {
    node.on('mouse-enter', () => log.push(`in ${node.name}`));
    node.on('mouse-leave', () => log.push(`out ${node.name}`));
    node.on('mouse-wheel', ({ scrollY }) => log.push(`${node.name} ${scrollY}`));
  }
  for (const x of [10, 20, 60]) {
    input.hover({ x, y: 10 });
    game.step();
  }
  input.wheel({ x: 60, y: 10 }, 0, -100);
  expect(heard()).toBe('in left, out left, in right, right -100');
});
