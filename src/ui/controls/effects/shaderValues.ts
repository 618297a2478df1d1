import { Component } from '@/engine/component';
import type { UniformValue } from '@/engine/draw/effects';
import type { Point } from '@/engine/math';

/** One named uniform of the node's shader effect. `EShaderUnifoms` applies it. */
export abstract class ShaderValue extends Component {
  uniform = '';
  /** Whether the value animates automatically. */
  range = false;

  abstract get current(): UniformValue;
  abstract set current(value: UniformValue);

  /** Advances the value by one frame. */
  inc(_dt: number): void {}
}

/** Cycles from `min` to `max` by `inc` per sixtieth of a second. A negative `inc` runs backwards. */
export interface NumberRange {
  min: number;
  max: number;
  inc: number;
}

export class ShaderNumber extends ShaderValue {
  value = 0;
  rangeInfo: NumberRange = { min: 0, max: 0, inc: 0 };

  get current(): UniformValue {
    return this.value;
  }
  set current(value: UniformValue) {
    this.value = value as number;
  }

  override inc(dt: number): void {
    const { min, max, inc } = this.rangeInfo;
    this.value += inc * dt * 60;
    if (this.value < min) this.value = max;
    else if (this.value > max) this.value = min;
  }
}

export class ShaderVec2 extends ShaderValue {
  value: Point = { x: 0, y: 0 };

  get current(): UniformValue {
    return [this.value.x, this.value.y];
  }
  set current(value: UniformValue) {
    const [x = 0, y = 0] = value as number[];
    this.value = { x, y };
  }
}

/** Usually a colour: red, green, blue and alpha from 0 to 1. */
export class ShaderVec4 extends ShaderValue {
  value: [number, number, number, number] = [0, 0, 0, 0];

  get current(): UniformValue {
    return this.value;
  }
  set current(value: UniformValue) {
    this.value = value as ShaderVec4['value'];
  }
}
