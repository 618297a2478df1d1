import { afterEach, expect, test } from 'vitest';
import { Sprite } from '@/engine/draw/sprite';
import { Node } from '@/engine/node';
import { wait } from '@/engine/testing';
import { stopTweens } from '@/engine/tween';
import { ETw } from './eTw';

afterEach(() => stopTweens());

test('a fade begins at once, waits when asked to, and replaces the one before', () => {
  const node = new Node();
  const first = ETw.fadeTo(node, 0.5, 0, 255)!;
  expect([node.opacity, first.isRunning]).toEqual([0, false]);
  first.start();
  wait(0.25);
  expect(node.opacity).toBeCloseTo(127.5);
  let ended = 0;
  ETw.fadeTo(node, 0.5, 100, 200, 0.2, { onComplete: () => ended++ })!.start();
  wait(0.2);
  expect([node.opacity, first.isRunning]).toEqual([100, false]);
  wait(0.5);
  expect([node.opacity, ended]).toEqual([200, 1]);

  expect(ETw.fadeTo(node, 0, 10, 60)).toBeUndefined();
  expect(node.opacity).toBe(60);
  expect(ETw.fadeTo(node, 1, 70)).toBeUndefined();
  expect(node.opacity).toBe(70);
});

test('renderers fade individually; sizes and curves are tweened', () => {
  const node = new Node();
  node.setSize(100, 40);
  const pictures = [node, new Node(), new Node()].map((each) => {
    if (each !== node) node.addChild(each);
    return each.addComponent(Sprite);
  });
  const last = ETw.fadeByRender(node, 0.1, 0, 255)!;
  wait(0.1);
  expect([...pictures.map(({ alpha }) => alpha), last.target === pictures[2]]).toEqual([255, 255, 0, true]);

  expect(ETw.sizeTo(node, 1, { width: 50 }, { width: 50 })).toBeUndefined();
  ETw.sizeTo(node, 0.1, { width: 50 }, { width: 80 })!.start();
  wait(0.1);
  expect(node.size).toEqual({ width: 80, height: 40 });

  node.setPosition(0, 30);
  ETw.bezierTo(node, 1, { x: 100, y: 40 }, { x: 200, y: 50 }, { x: 300, y: 60 }).start();
  wait(0.5);
  expect(node.x).toBeCloseTo(150);
  expect(node.y).toBeCloseTo(45);
});
