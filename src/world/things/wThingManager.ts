/*
 * Turns the map's custom items into things and keeps their views in a stack under the same keys.
 * As the map's listener it builds a thing when an item arrives and destroys it when the item is
 * released. A thing that destroys itself sends a message back, on which the map is asked to remove
 * the item. Destroyed things stay in the list, marked invalid, until `dropDestroyed` runs, so
 * lookups have to skip them.
 */
import type { Node } from '@/engine/node';
import type { Point, Size } from '@/engine/math';
import type { WCustomItemInfo, WMapListener } from '../map/ground/mapConfig';
import type { WMap } from '../map/ground/wMap';
import { WMapParser } from '../map/ground/wMapParser';
import { WThingStack } from '../map/views/wThingStack';
import { EWHitBehaviorType, WThingMsg } from '../map/worldConstants';
import { isSameCell } from '../worldRules';
import { type Cell, EWorldNpcType } from '../worldTypes';
import { type IWThing, WThingOperator } from './iwThing';
import { thingKinds, WSimpleThing } from './thingKinds';
import { thingParser } from './thingParser';

const keyOf = ({ mapid, id, rawRect }: WCustomItemInfo) => WMapParser.formatItemKey(mapid, id, rawRect.x, rawRect.y);
const isInFront = ({ type }: IWThing) => type === EWorldNpcType.EVENT || type === EWorldNpcType.NPC;

/** Keeps a thing for each item in the streamed part of the map. */
export class WThingManager implements WMapListener {
  private _thinglist: IWThing[] = [];
  private readonly _stack: WThingStack;

  constructor(
    _viewSize: Size,
    root: Node,
    private readonly _map: WMap,
  ) {
    _map.listener = this;
    this._stack = new WThingStack(root.search('ground')!);
  }

  get list(): readonly IWThing[] {
    return this._thinglist;
  }

  onNewCustomItem(item: WCustomItemInfo, key: string): boolean {
    // An item announced twice keeps its existing thing and still counts as accepted.
    if (this.getThing(key)) return true;
    const type = thingParser.parseNpcType(item.customId);
    const thing = type === -1 ? undefined : this.thing(item, type, item.customId, key);
    if (thing) this._stack.thing([thing.data]);
    return !!thing;
  }

  onReleaseCustomItem(key: string, force = false): void {
    // Without `force` the thing sends no message, so the map isn't asked to remove an item that it
    // is already releasing.
    this.getThing(key)?.destroy(force);
    this.dropDestroyed();
  }

  /** Returns nothing if the NPC has no reason to stand there. */
  thing(item: WCustomItemInfo, type: EWorldNpcType, id: number, uid = keyOf(item)): IWThing | undefined {
    const Kind = thingKinds[type] ?? WSimpleThing;
    const thing = new Kind({ data: item, type, id, uid, x: item.x, y: item.y });
    // This first refresh runs before the listener is set. A thing with nothing to show can thus
    // destroy itself without a message to the map, and it never enters the list.
    thing.refresh();
    if (thing.invalid) return undefined;
    thing.listener = this;
    thing.operator = new WThingOperator(this._stack, uid);
    this._thinglist.push(thing);
    return thing;
  }

  onMsg(uid: string, message: WThingMsg): void {
    if (message === WThingMsg.DESTROY) this.releaseThing(uid);
  }

  releaseThing(uid: string): void {
    this._map.removeCustom(uid);
  }

  getThing(uid: string): IWThing | undefined {
    // Skipping invalid things lets a new one take over a key while its destroyed predecessor is
    // still listed.
    return this._thinglist.find((thing) => thing.uid === uid && !thing.invalid);
  }

  rawPosTest(cell: Cell): IWThing | undefined {
    return this._thinglist.find((thing) => !thing.invalid && isSameCell(thing.rawPos, cell));
  }

  /** People and events win over the buildings behind them. */
  hitTest(point: Point): { behaviour: EWHitBehaviorType; thing: IWThing } | undefined {
    const things = this._thinglist.filter(({ invalid }) => !invalid);
    for (const thing of [...things.filter(isInFront), ...things.filter((other) => !isInFront(other))]) {
      const behaviour = thing.hitTest(point);
      if (behaviour !== EWHitBehaviorType.None) return { behaviour, thing };
    }
    return undefined;
  }

  hitThing(point: Point): void {
    // Unlike `hitTest`, this doesn't stop at the first hit, so overlapping things all react.
    for (const thing of this._thinglist) thing.activeTest(point);
  }

  /** Refreshes the things of an NPC, or with a cell only the one there. The id -1 means all things. */
  refreshThing(npcId: number, cell?: Cell): void {
    for (const thing of this._thinglist) {
      const isMeant = npcId === -1 || (thing.id === npcId && (!cell || isSameCell(thing.rawPos, cell)));
      if (isMeant && !thing.invalid) thing.refresh();
    }
  }

  walk(dt: number, each?: (thing: IWThing) => void): void {
    // Cleaning up comes first. A thing that is destroyed during its own `walk` is still passed to
    // `each` once, and leaves the list at a later cleanup.
    this.dropDestroyed();
    for (const thing of this._thinglist) {
      thing.walk(dt);
      each?.(thing);
    }
  }

  check(): void {
    this._stack.check();
  }

  outAsset(assets: Parameters<WThingStack['outAsset']>[0]): void {
    this._stack.outAsset(assets);
  }

  /** With `all`, the loaded assets are released too. */
  clear(all = true): void {
    // No messages are sent here, so the items stay on the map.
    for (const thing of this._thinglist) thing.destroy(false);
    this._thinglist = [];
    this._stack.clear(all);
  }

  private dropDestroyed(): void {
    // Filtering makes a new array, so a loop still running over the old one skips nothing. The
    // check before it avoids a copy on each walk.
    if (this._thinglist.some(isDestroyed)) this._thinglist = this._thinglist.filter((thing) => !thing.invalid);
  }
}

const isDestroyed = (thing: IWThing) => thing.invalid;
