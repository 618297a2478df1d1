import type { Kind, Progress } from '@/engine/assets/assets';
import type { AssetTypes } from '@/engine/assets/kinds';
import { Component } from '@/engine/component';
import { loader } from '@/core/assets/loader';
import { eventDispatcher, type EventData, type Listener } from '@/core/events/eventDispatcher';

/** Something that can be destroyed: a node, a component, a list view. */
export interface Destroyable {
  destroy(): void;
  /** Of things of the engine: false once they are gone. */
  readonly isValid?: boolean;
}

/** A component that gives back what it holds when its node goes: loaded assets, owned objects, subscriptions to events. */
export abstract class UIComponentBase extends Component implements Listener {
  private readonly _events: string[] = [];
  private readonly _extDependList: string[] = [];
  private readonly _autoReleasePool: Destroyable[] = [];

  /** The events it is subscribed to. */
  get events(): string[] {
    return this._events;
  }

  /** Ids of the assets of which it holds one reference each. */
  get extDependList(): string[] {
    return this._extDependList;
  }

  /** The asset stays as long as this component. Nothing is called back once the component is gone. */
  load<K extends Kind>(
    path: string,
    type: K,
    progress: Progress | null,
    callback: (error: Error | null, asset: AssetTypes[K] | null) => void,
    keep = false,
  ): void {
    loader.load(path, type, progress, callback, keep, this);
  }

  emit<Name extends string>(name: Name, data?: EventData<Name>): void {
    eventDispatcher.dispatchEvent(name, data);
  }

  /** Lower priorities hear first. */
  on(names: string | readonly string[], priority = 0): void {
    eventDispatcher.addListener(names, this, priority);
  }

  off(names: string | readonly string[]): void {
    eventDispatcher.remove(this, names);
  }

  /** Hears the named events; a true result keeps the event from listeners further down. */
  onEvents(_name: string, _data?: unknown): boolean | void {}

  /** The object is destroyed together with this component; with `remove` it no longer is. */
  autoDestroy(object: Destroyable, remove = false): void {
    const index = this._autoReleasePool.indexOf(object);
    if (remove && index >= 0) this._autoReleasePool.splice(index, 1);
    if (!remove && index < 0) this._autoReleasePool.push(object);
  }

  releasePool(): void {
    for (const object of this._autoReleasePool.splice(0)) if (object.isValid !== false) object.destroy();
  }

  /** Gives back one asset before the component's end, or all of them. */
  releaseRes(uuid?: string): void {
    const index = uuid === undefined ? 0 : this._extDependList.indexOf(uuid);
    if (index < 0) return;
    for (const one of this._extDependList.splice(index, uuid === undefined ? Infinity : 1)) loader.release(one);
  }

  override onDestroy(): void {
    this.onRemove();
    this.releaseRes();
    this.releasePool();
    this.off(this._events);
    this._events.length = 0;
  }

  /** @internal A widget that never came to be shown has no `onDestroy`, but may hold assets already. */
  override _release(): void {
    this.releaseRes();
    this.releasePool();
  }

  /** First thing when the component is destroyed. */
  onRemove(): void {}

  /** How a widget is given its record. */
  setValue(_data?: unknown): void {}
}
