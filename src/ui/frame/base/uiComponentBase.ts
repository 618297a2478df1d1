import type { Kind, Progress } from '@/engine/assets/assets';
import type { AssetTypes } from '@/engine/assets/kinds';
import { Component } from '@/engine/component';
import { loader } from '@/core/assets/loader';
import { eventDispatcher, type Listener } from '@/core/events/eventDispatcher';
import type { EventArguments, EventName } from '@/core/events/gameEvents';
import { type EventHandler, Handlers } from '@/core/events/handlers';
import type { FailureHandler, PendingRequest } from '@/core/events/pendingRequest';
import type { Route, Success } from '@/core/events/reply';
import { Timer } from '@/core/time/timer';

/** Something that can be destroyed: a node, a component, a list view. */
export interface Destroyable {
  destroy(): void;
  /** Set by nodes and components: false once they are destroyed. */
  readonly isValid?: boolean;
}

/** A component that releases its loaded assets, owned objects and event subscriptions when it is destroyed. */
export abstract class UIComponentBase extends Component implements Listener {
  private readonly _events: string[] = [];
  private readonly _eventHandlers = new Handlers();
  private _openActions = 0;
  private readonly _extDependList: string[] = [];
  private readonly _autoReleasePool: Destroyable[] = [];

  /** The events it is subscribed to. */
  get events(): string[] {
    return this._events;
  }

  /** Ids of the assets that it holds a reference to. */
  get extDependList(): string[] {
    return this._extDependList;
  }

  /** Loads an asset and holds it until this component is destroyed. The callback never runs after that. */
  load<K extends Kind>(
    path: string,
    type: K,
    progress: Progress | null,
    callback: (error: Error | null, asset: AssetTypes[K] | null) => void,
    keep = false,
  ): void {
    loader.load(path, type, progress, callback, keep, this);
  }

  emit<Name extends EventName>(name: Name, ...data: EventArguments<Name>): void {
    eventDispatcher.dispatchEvent(name, ...data);
  }

  /** Subscribes one handler to one or several events until the component is destroyed. Lower priorities run first. */
  on<Name extends EventName>(names: Name | readonly Name[], handler: EventHandler<Name, this>, priority = 0): void {
    this._eventHandlers.add(names, handler);
    eventDispatcher.addListener(names, this, priority);
  }

  off(names: EventName | readonly EventName[]): void {
    this._eventHandlers.remove(names);
    eventDispatcher.remove(this, names);
  }

  /**
   * Follows what the clock decides: a day, a phase, a season. Once a second it reads the value anew, and calls back if that
   * has changed, also after a phone has slept over several changes.
   *
   *     this.followTime(() => warMgr.getCurrentState(), this.refresh);
   */
  followTime<Value extends string | number | boolean | undefined>(
    read: () => Value,
    onChange: (this: this, value: Value, before: Value) => void,
  ): void {
    let known = read();
    const clock = Timer.sec().then(() => {
      if (this.destroyRequested) return;
      const before = known;
      known = read();
      if (known !== before) onChange.call(this, known, before);
    });
    this.autoDestroy({ destroy: () => clock.stop() });
    clock.start();
  }

  /** Called by the dispatcher. Pass a handler to `on` instead of overriding this. */
  onEvents(name: string, data?: unknown): boolean {
    return this._eventHandlers.run(this, name, data);
  }

  /** True while an action that was given to `waitFor` is open, and as long as `keepWaiting` says. Queries don't count. */
  get isWaiting(): boolean {
    return this._openActions > 0;
  }

  /**
   * Handles the outcome of this component's own request. Neither callback runs once the component is destroyed.
   * `undefined` stands for a request that the manager declined to send, and counts as a failure.
   */
  waitFor<R extends Route>(
    request: PendingRequest<R> | undefined,
    onSuccess?: (this: this, reply: Success<R>) => void,
    onFailure?: FailureHandler,
  ): void {
    const weight = request?.isQuery ? 0 : 1;
    const finish = (callback: () => void) => {
      this._openActions -= weight;
      if (!this.destroyRequested) callback();
    };
    const fail: FailureHandler = (rc) => finish(() => onFailure?.call(this, rc));
    this._openActions += weight;
    if (request) request.onEnd((reply) => finish(() => onSuccess?.call(this, reply)), fail);
    else fail();
  }

  /** Keeps `isWaiting` true for an animation or, by default, until a hasty second tap is over. */
  keepWaiting(seconds = 0.5): void {
    this._openActions++;
    this.scheduleOnce(() => this._openActions--, seconds);
  }

  /** Destroys the object together with this component. Pass `remove` to undo that. */
  autoDestroy(object: Destroyable, remove = false): void {
    const index = this._autoReleasePool.indexOf(object);
    if (remove && index >= 0) this._autoReleasePool.splice(index, 1);
    if (!remove && index < 0) this._autoReleasePool.push(object);
  }

  releasePool(): void {
    for (const object of this._autoReleasePool.splice(0)) if (object.isValid !== false) object.destroy();
  }

  /** Releases one asset early, or all of them. */
  releaseRes(uuid?: string): void {
    const index = uuid === undefined ? 0 : this._extDependList.indexOf(uuid);
    if (index < 0) return;
    for (const one of this._extDependList.splice(index, uuid === undefined ? Infinity : 1)) loader.release(one);
  }

  override onDestroy(): void {
    this.onRemove();
    this.releaseRes();
    this.releasePool();
    eventDispatcher.remove(this, this._events);
    this._events.length = 0;
  }

  /** @internal A widget that was never shown gets no `onDestroy`, but may already hold assets. */
  override _release(): void {
    this.releaseRes();
    this.releasePool();
  }

  /** Called first when the component is destroyed. */
  onRemove(): void {}

  /** Widgets override this to receive their data. */
  setValue(_data?: unknown): void {}
}
