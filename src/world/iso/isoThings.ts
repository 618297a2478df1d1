import type { Point } from '@/engine/math';
import type { Node } from '@/engine/node';
import { type IsoItemInfo, type IsoMaskInfo, IsoThingType } from './isoTypes';

/** A mode's thing manager keeps one of these for each map node, from when the node is reported until its removal is. */
abstract class TileThing<Info> {
  protected _destroyed = false;

  constructor(
    protected _data: Info | undefined,
    protected _node: Node | undefined,
    protected _key: string,
  ) {}

  get key(): string {
    return this._key;
  }

  get invalid(): boolean {
    return this._destroyed;
  }

  refresh(): void {}

  destroy(): void {
    this._data = this._node = undefined;
    this._key = '';
    this._destroyed = true;
  }

  protected _onholding(_isHolding: boolean): void {}
}

/** The base of a fog tile's thing. */
export class IMaskThing extends TileThing<IsoMaskInfo> {}

/** The base of an item's thing. */
export abstract class IThing extends TileThing<IsoItemInfo> {
  protected _type = IsoThingType.BASE;
  private _holding = false;

  /** Handles a tap on the thing. */
  abstract active(): unknown;

  get type(): IsoThingType {
    return this._type;
  }

  get holding(): boolean {
    return this._holding;
  }
  set holding(isHolding: boolean) {
    if (isHolding === this._holding) return;
    this._holding = isHolding;
    this._onholding(isHolding);
  }

  /** `x` is the tile's column and `y` its row. */
  hitTest({ x, y }: Point): boolean {
    return this._data?.col === x && this._data.row === y;
  }

  /** Activates the thing if it stands on the tile, and returns whether it does. */
  activeTest(tile: Point): boolean {
    const isHit = this.hitTest(tile);
    if (isHit) this.active();
    return isHit;
  }

  walk(_dt: number): void {}
}
