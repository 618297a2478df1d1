import type { Node } from './node';
import { Schedules, type ScheduleCallback } from './schedules';

/** A class of components; abstract ones serve to look up their subclasses. */
export type ComponentClass<T extends Component = Component> = (abstract new () => T) & { executionOrder: number };

/**
 * Behaviour or looks of a node.
 *
 * The hooks run in this order: `onLoad` when the node is first active in the scene, `onEnable`, `start` before the
 * first `update`, then `update` and `lateUpdate` each frame, `onDisable`, `onDestroy`. Public fields are what a prefab
 * can set, and what a copy of the node takes along; names that begin with "_" and `#private` ones are left out.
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
  /** @internal When it has just come to its node, before its fields are set. */
  _attached?(): void;
  /** @internal Also while the node is not in the scene, where no `onEnable` runs. */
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

  /** False once the end of the frame has taken it away. */
  get isValid(): boolean {
    return this._destroyState !== 'gone';
  }

  /** Its own end has been asked for, or that of its node. */
  get destroyRequested(): boolean {
    return this._destroyState !== 'alive' || this.node.destroyRequested;
  }

  /** Takes effect at the end of the frame. */
  destroy(): void {
    this.node._requestDestroy(this);
  }

  /**
   * Calls back every `interval` seconds (0: each frame), `repeat` times after the first, beginning after `delay`.
   * A callback that is already scheduled only takes the new interval. Rests while the node is inactive.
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

/** Neither gone nor about to go: what code asks after a wait or a callback. */
export const isAlive = <T extends { isValid: boolean; destroyRequested: boolean }>(
  thing: T | null | undefined,
): thing is T => !!thing && thing.isValid && !thing.destroyRequested;
