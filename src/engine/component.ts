import type { Node } from './node';
import { Schedules, type ScheduleCallback } from './schedules';

/** A component class. Abstract classes are allowed, for looking up their subclasses. */
export type ComponentClass<T extends Component = Component> = (abstract new () => T) & { executionOrder: number };

/**
 * Gives a node its behaviour or appearance.
 *
 * The hooks run in this order: `onLoad` when the node is first active in the scene, `onEnable`, `start` before the
 * first `update`, then `update` and `lateUpdate` each frame, `onDisable`, `onDestroy`. A prefab can set public fields,
 * and copying the node copies them. Fields that begin with "_" or "#" are excluded.
 */
export abstract class Component {
  /** Lower numbers run first. */
  static executionOrder = 0;

  /** Set before any hook runs. */
  declare readonly node: Node;

  /** @internal */ _loaded = false;
  /** @internal */ _started = false;
  /** @internal Enabled, on an active node, and `onEnable` has run. */ _running = false;
  /** @internal */ _destroyState: 'alive' | 'requested' | 'gone' = 'alive';
  private _enabled = true;
  private _schedules: Schedules | undefined;

  onLoad?(): void;
  onEnable?(): void;
  start?(): void;
  /** Seconds since the last frame, already multiplied by the time scale. */
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  onDisable?(): void;
  onDestroy?(): void;
  /** @internal Called when the component is added to its node, before its fields are set. */
  _attached?(): void;
  /** @internal Called on a copy once all of its tree has its fields, for what the original shows only for a moment. */
  _copied?(original: this): void;
  /** @internal Called even while the node is outside the scene, where `onEnable` doesn't run. */
  _enabledChanged?(): void;
  /** @internal Frees what the engine's own components hold, whether or not the component was ever loaded. */
  _release?(): void;

  get enabled(): boolean {
    return this._enabled;
  }
  set enabled(value: boolean) {
    if (value === this._enabled) return;
    this._enabled = value;
    this._enabledChanged?.();
    this.node?._refreshComponent(this);
  }

  get enabledInHierarchy(): boolean {
    return this._enabled && this.node.activeInHierarchy;
  }

  /** False once the component has been destroyed, which happens at the end of the frame. */
  get isValid(): boolean {
    return this._destroyState !== 'gone';
  }

  /** Whether `destroy` has been called on the component or its node. */
  get destroyRequested(): boolean {
    return this._destroyState !== 'alive' || this.node.destroyRequested;
  }

  /** Takes effect at the end of the frame. */
  destroy(): void {
    this.node._requestDestroy(this);
  }

  /**
   * Calls back every `interval` seconds (0 means every frame), starting after `delay` and repeating `repeat` more
   * times. Scheduling the same callback again only updates its interval. Schedules pause while the node is inactive.
   */
  schedule(callback: ScheduleCallback, interval = 0, repeat = Infinity, delay = interval): void {
    this._schedules ??= new Schedules(this);
    this._schedules.add(callback, interval, repeat, delay);
  }

  /** `delay` 0 is the next frame. */
  scheduleOnce(callback: ScheduleCallback, delay = 0): void {
    this.schedule(callback, 0, 0, delay);
  }

  unschedule(callback: ScheduleCallback): void {
    this._schedules?.remove(callback);
  }

  unscheduleAll(): void {
    this._schedules?.clear();
  }

  getComponent<T extends Component>(type: ComponentClass<T> | string): T | null {
    return this.node.getComponent(type);
  }
}

/** Whether the object is neither destroyed nor about to be. Check this after an `await` or in a callback. */
export const isAlive = <T extends { isValid: boolean; destroyRequested: boolean }>(
  thing: T | null | undefined,
): thing is T => !!thing && thing.isValid && !thing.destroyRequested;
