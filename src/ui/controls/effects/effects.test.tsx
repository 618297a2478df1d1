/*
 * Runs `EShaderUnifoms` in a scene with a sprite that records the uniforms it receives, then
 * checks the loaded values, the moving range and the tweens in turn.
 */
import { beforeEach, expect, it } from 'vitest';
import { Sprite } from '@/engine/draw/sprite';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { EShaderUnifoms } from './eShaderUnifoms';
import { ShaderNumber, ShaderVec4 } from './shaderValues';

let values: Record<string, unknown>;
class Picture extends Sprite {
  override setUniform(name: string, value: number | number[]): boolean {
    values[name] = value;
    return super.setUniform(name, value);
  }
}

beforeEach(() => {
  values = {};
  game.showScene(new Node('scene'));
});

it('EShaderUnifoms sets values, moves those with a range, and tweens any', () => {
  const node = instantiate(
    <node>
      <Picture effect="burn" />
      <ShaderNumber uniform="viewW" value={0.98} range rangeInfo={{ min: 0, max: 1, inc: 0.01 }} />
      <ShaderVec4 uniform="glow" value={[1, 0, 0, 1]} />
      <EShaderUnifoms />
    </node>,
  );
  game.scene!.addChild(node);
  expect(values).toEqual({ viewW: 0.98, glow: [1, 0, 0, 1] });
  // The first step gives 0.98 + 0.01 = 0.99. The second lasts two sixtieths and reaches 1.01,
  // which is past the maximum, so the value wraps to 0.
  const speeds = [1 / 60, 1 / 30].map((dt) => (game.step(dt), Number((values.viewW as number).toFixed(2))));
  expect(speeds).toEqual([0.99, 0]);

  const unifoms = node.getComponent(EShaderUnifoms)!;
  unifoms.to('burnThreshold', 1, 0, 1)!.start();
  for (let frame = 0; frame < 30; frame++) game.step();
  expect(values.burnThreshold).toBeCloseTo(0.5);
  // Equal ends yield no tween, but the call still sets 0.2 and stops the tween that is halfway. If
  // that one ran on, the next step would overwrite 0.2.
  expect(unifoms.to('burnThreshold', 1, 0.2, 0.2)).toBeUndefined();
  game.step();
  expect(values.burnThreshold).toBe(0.2);
});
