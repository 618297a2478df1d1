import { expect, it } from 'vitest';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { Enter, Float } from './motion';

it('a node that a layout places during its entrance ends at the new place', () => {
  game.showScene(new Node('scene'));
  const node = instantiate(
    <node x={5} y={100}>
      <Enter />
    </node>,
  );
  game.scene!.addChild(node);
  for (let frame = 0; frame < 40; frame++) {
    if (frame === 8) node.y = 300;
    game.step();
  }
  expect(node.position).toEqual({ x: 5, y: 300 });
});

it('a node that floats enters to its own place', () => {
  game.showScene(new Node('scene'));
  const node = instantiate(
    <node y={100}>
      <Enter from="above" />
      <Float reach={5} />
    </node>,
  );
  game.scene!.addChild(node);
  for (let frame = 0; frame < 40; frame++) game.step();
  expect(Math.abs(node.y - 100)).toBeLessThanOrEqual(5);
});
