import { assign } from '@/core/data/objects';
import { containsPoint, type Point, type Rect } from '@/engine/math';
import type { WCustomItemInfo } from '../map/ground/mapConfig';
import type { WThingNode } from '../map/views/wThingNode';
import type { WThingStack } from '../map/views/wThingStack';
import { BOARD_SIZE, EWHitBehaviorType, WThingMsg } from '../map/worldConstants';
import { wanJieMgr } from '../wanJieMgr';
import type { Cell, EWorldNpcType } from '../worldTypes';

/** The data that a thing is built from. `id` is the NPC's id, and `uid` the key of its item on the map. */
export interface ThingRecord extends Point {
  data: WCustomItemInfo;
  type: EWorldNpcType;
  id: number;
  uid: string;
}

/** A thing's handle on its view, which may still be waiting for its assets. */
export class WThingOperator {
  constructor(
    private readonly _stack: WThingStack,
    private readonly _uid: string,
  ) {}

  node(): WThingNode | undefined {
    return this._stack.get(this._uid);
  }

  setPosition(x: number, y: number): void {
    this.node()?.setPosition(x, y);
  }

  destroy(): void {
    this._stack.release(this._uid);
  }
}

/** An NPC that stands on the map. It exists while its item is in the streamed part of the map. */
export abstract class IWThing {
  operator: WThingOperator | undefined;
  listener: { onMsg(uid: string, message: WThingMsg): void } | undefined;
  readonly uid: string;
  readonly id: number;
  readonly type: EWorldNpcType;
  readonly rawPos: Cell;
  private _rect: Rect | undefined;
  private _destroyed = false;
  private _holding = false;

  constructor(readonly data: ThingRecord) {
    this.uid = data.uid;
    this.id = data.id;
    this.type = data.type;
    this.rawPos = { x: data.data.rawx, y: data.data.rawy };
  }

  /** Runs when the player reaches the thing. */
  abstract active(): boolean;
  abstract refresh(): void;
  abstract walk(dt: number): void;
  protected abstract _onholding(isOn: boolean): void;

  get invalid(): boolean {
    return this._destroyed;
  }

  get x(): number {
    return this.data.x;
  }

  get y(): number {
    return this.data.y;
  }

  get pos(): Point {
    return { x: this.x, y: this.y };
  }

  set pos({ x, y }: Point) {
    assign(this.data, { x, y });
    this._rect = undefined;
    this.operator?.setPosition(x, y);
  }

  /** The covered cells in pixels. */
  get rect(): Rect {
    if (this._rect) return this._rect;
    const { rawRect, anchorX, anchorY } = this.data.data;
    const width = (rawRect.width + 1) * BOARD_SIZE;
    const height = (rawRect.height + 1) * BOARD_SIZE;
    return (this._rect = { x: this.x - anchorX * width, y: this.y - anchorY * height, width, height });
  }

  get clickRect(): Rect {
    return this.data.data.clickRect;
  }

  get holding(): boolean {
    return this._holding;
  }

  set holding(isOn: boolean) {
    if (isOn === this._holding) return;
    this._holding = isOn;
    this._onholding(isOn);
  }

  protected get view(): WThingNode | undefined {
    return this.operator?.node();
  }

  hitTest(point: Point): EWHitBehaviorType {
    if (this.view?.hitTestReward(point)) return EWHitBehaviorType.Reward;
    const isHit = containsPoint(this.clickRect, point) || this.view?.hitTest(point);
    return isHit ? EWHitBehaviorType.Default : EWHitBehaviorType.None;
  }

  activeTest(point: Point): boolean {
    const hit = this.hitTest(point);
    if (hit === EWHitBehaviorType.Reward) this.activeReward();
    if (hit === EWHitBehaviorType.Default) this.active();
    return hit !== EWHitBehaviorType.None;
  }

  activeReward(): boolean {
    wanJieMgr.openRewardHanler(this.id);
    return true;
  }

  /** With `notify`, the thing's item leaves the map too. */
  destroy(notify = true): void {
    this._destroyed = true;
    if (notify) this.listener?.onMsg(this.uid, WThingMsg.DESTROY);
    this.listener = undefined;
    this.operator?.destroy();
    this.operator = undefined;
  }
}
