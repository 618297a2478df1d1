export enum SocketType {
  /** A named skeleton event. */
  EVENT = 0,
  /** An animation has completed. */
  ANIM = 1,
  /** A movement has finished. */
  ACTION = 2,
  /** A moving effect has reached its hit point. */
  ACTION_HIT = 3,
}

export interface IAnimListener {
  /** Returns true when it is done with the socket, and false to keep waiting. */
  event(type: SocketType, name: string, viewId: number): boolean;
}

/** A listener's subscription to signals of one view. */
export class AnimSocket {
  constructor(
    private _listener: IAnimListener | undefined,
    readonly type: SocketType,
    /** The event names, the animation or the movement that it waits for. */
    readonly names: readonly string[],
  ) {}

  event(type: SocketType, name: string, viewId: number): boolean {
    return this._listener?.event(type, name, viewId) ?? true;
  }

  alive(): boolean {
    return !!this._listener;
  }

  destroy(): void {
    this._listener = undefined;
  }
}
