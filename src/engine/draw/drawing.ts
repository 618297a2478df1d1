import { Graphics } from 'pixi.js';
import { isHeadless } from '../assets/files';
import type { Point } from '../math';
import { Renderer } from './renderer';

export interface Line {
  color?: string;
  width?: number;
  /** Whether line caps and joins are round. */
  round?: boolean;
}

/** Draws lines and shapes in the node's local space (y upwards). Build a path, then call `stroke` or `fill`. */
export class Drawing extends Renderer {
  private readonly _pen = isHeadless ? null : new Graphics();

  /** @internal */
  override _attached(): void {
    this.show(this._pen);
  }

  clear(): this {
    this._pen?.clear();
    return this;
  }

  moveTo(x: number, y: number): this {
    this._pen?.moveTo(x, -y);
    return this;
  }

  lineTo(x: number, y: number): this {
    this._pen?.lineTo(x, -y);
    return this;
  }

  curveTo(bend1: Point, bend2: Point, end: Point): this {
    this._pen?.bezierCurveTo(bend1.x, -bend1.y, bend2.x, -bend2.y, end.x, -end.y);
    return this;
  }

  close(): this {
    this._pen?.closePath();
    return this;
  }

  circle(x: number, y: number, radius: number): this {
    this._pen?.circle(x, -y, radius);
    return this;
  }

  /** `x` and `y` are the lower left corner. */
  rect(x: number, y: number, width: number, height: number, corner = 0): this {
    if (corner) this._pen?.roundRect(x, -y - height, width, height, corner);
    else this._pen?.rect(x, -y - height, width, height);
    return this;
  }

  stroke({ color = '#ffffff', width = 1, round = false }: Line = {}): this {
    this._pen?.stroke({ color, width, cap: round ? 'round' : 'butt', join: round ? 'round' : 'miter' });
    return this;
  }

  fill(color = '#ffffff'): this {
    this._pen?.fill(color);
    return this;
  }
}
