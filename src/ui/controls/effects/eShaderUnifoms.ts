import { Component } from '@/engine/component';
import type { UniformValue } from '@/engine/draw/effects';
import { Renderer } from '@/engine/draw/renderer';
import { stopTweens, type Tween, type TweenOptions } from '@/engine/tween';
import { delayed, type DelayOrOptions } from '../tween/eTw';
import { ShaderValue } from './shaderValues';

/** The tween target for one uniform's value. */
interface Holder {
  v: number;
}

/**
 * Sets the shader uniforms of the node's renderer. The values are either sibling components:
 *
 *     <Skeleton path="…" />
 *     <ShaderNumber uniform="burnThreshold" value={0.2} />
 *     <EShaderUnifoms />
 *
 * or come from code: `unifoms.to('burnThreshold', 1, 0, 1)?.start()` burns a figure away in a second.
 */
export class EShaderUnifoms extends Component {
  private _unifoms: ShaderValue[] = [];
  private _isSet = false;
  private readonly _holders = new Map<string, Holder>();

  get unifoms(): readonly ShaderValue[] {
    return this._unifoms;
  }

  override onLoad(): void {
    this.setUnifoms();
    this.loadUnifoms();
  }

  override update(dt: number): void {
    if (!this._isSet) this.loadUnifoms();
    for (const value of this._unifoms) {
      if (!value.range) continue;
      value.inc(dt);
      this.setOneUnifom(value.uniform, value.current);
    }
  }

  /** Collects the values again after some were added. */
  setUnifoms(): void {
    this._unifoms = this.node.getComponents(ShaderValue);
  }

  loadUnifoms(): void {
    for (const { uniform, current } of this._unifoms) if (this.setOneUnifom(uniform, current)) this._isSet = true;
  }

  getUnifomByKey(key: string): ShaderValue | undefined {
    return (this._unifoms.length ? this._unifoms : this.node.getComponents(ShaderValue)).find(
      (value) => value.uniform === key,
    );
  }

  /** Returns false if the node has no effect with that uniform. */
  setOneUnifom(key: string, value: UniformValue): boolean {
    return this.getComponent(Renderer)?.setUniform(key, value) ?? false;
  }

  /** Sets the start value immediately and returns a tween to the end value, which the caller must start. */
  to(
    key: string,
    seconds: number,
    from: number,
    to: number,
    delay?: DelayOrOptions<Holder>,
    options?: TweenOptions<Holder>,
  ): Tween<Holder> | undefined {
    this.setOneUnifom(key, from);
    const before = this._holders.get(key);
    if (before) stopTweens(before);
    this._holders.delete(key);
    if (from === to) return undefined;
    const holder: Holder = { v: from };
    this._holders.set(key, holder);
    return delayed(holder, delay, options, (start, step) =>
      start.to(seconds, { v: to }, { ...step, onUpdate: () => this.isValid && this.setOneUnifom(key, holder.v) }),
    );
  }

  override onDestroy(): void {
    for (const holder of this._holders.values()) stopTweens(holder);
  }
}
