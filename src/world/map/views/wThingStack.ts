/*
 * Turns records of things into views on a layer of their own and takes them down again. `thing`
 * builds what it can and parks the other records; a finished load or new templates set a flag, and
 * the next `check` tries the parked ones again. A built view retains its asset until `release`,
 * and `check` drops unused assets when no retry is due.
 */
import { type Node, part, TileNode } from '@/ui';
import { thingParser } from '../../things/thingParser';
import { CARD_NPC_TYPE, EWorldNpcType } from '../../worldTypes';
import type { WCustomItemInfo } from '../ground/mapConfig';
import { depthAt, layerIn, modelNode } from '../modelNode';
import { WAssetType, WPriorityType, WThingNodeType } from '../worldConstants';
import { type InfoTemplates, TEMPLATE_NAMES, WThingAssets } from './wThingAssets';
import { statusListOf, WThingNode } from './wThingNode';

/** The data that a thing and its view are built from. */
export interface ThingRecord {
  data: WCustomItemInfo;
  type: EWorldNpcType;
  /** The NPC's id. */
  id: number;
  uid: string;
  x: number;
  y: number;
}

/**
 * The spine test comes first, so an event with a spine model gets the normal template.
 */
function viewTypeOf({ type, data }: ThingRecord): WThingNodeType {
  if (data.rawtype === WAssetType.SPINE) return WThingNodeType.NORMAL;
  if (type === EWorldNpcType.EVENT) return WThingNodeType.EFFECT;
  return CARD_NPC_TYPE.includes(type) ? WThingNodeType.CARD : WThingNodeType.NORMAL;
}

/** Builds and releases the views of the things. A view whose model is still loading is built by a later `check`. */
export class WThingStack {
  private readonly _layer: Node;
  /**
   * Keeps `raw` beside the view, so that `release` gives back the very key that was retained. A
   * uid is either here or in `_tempthings`, not in both.
   */
  private readonly _thingNode = new Map<string, { view: WThingNode; raw: string }>();
  private readonly _tempthings = new Map<string, ThingRecord>();
  private readonly _assets = new WThingAssets();
  /** A retry of the waiting records is due. */
  private _fixtemp = false;
  private readonly retryLater = () => void (this._fixtemp = true);

  constructor(private readonly _uiroot: Node) {
    // Above ground and decorations, below the fog.
    this._layer = layerIn(_uiroot, 'LAYER_THINGS', _uiroot.childByName('LAYER_MASK_ALL')?.siblingIndex);
  }

  outAsset(templates: InfoTemplates): void {
    this._assets.outAsset(templates);
    // Records that came before the templates could not be built and are waiting.
    this.retryLater();
  }

  thing(records: readonly ThingRecord[]): void {
    for (const record of records) {
      if (this._thingNode.has(record.uid)) continue;
      const view = this.build(record);
      if (!view) {
        this._tempthings.set(record.uid, record);
        continue;
      }
      this._tempthings.delete(record.uid);
      this._assets.retain(record.data.raw);
      this._thingNode.set(record.uid, { view, raw: record.data.raw });
    }
  }

  get(uid: string): WThingNode | undefined {
    return this._thingNode.get(uid)?.view;
  }

  release(uid: string): void {
    this._tempthings.delete(uid);
    const built = this._thingNode.get(uid);
    if (!built) return;
    this._thingNode.delete(uid);
    this._assets.release(built.raw);
    built.view.destroy();
  }

  check(): void {
    if (!this._uiroot.activeInHierarchy) return;
    if (this._fixtemp) {
      // Cleared before the attempt, because `build` may set it again.
      this._fixtemp = false;
      // A copy, since `thing` changes the map while it runs.
      this.thing([...this._tempthings.values()]);
    }
    // A loaded asset is retained only once its view is built, so nothing is dropped while a retry
    // is still due.
    if (!this._fixtemp) this._assets.autoRelaseUnused();
  }

  /** With `all`, the assets and templates go too. */
  clear(all = true): void {
    for (const uid of this._thingNode.keys()) this.release(uid);
    this._tempthings.clear();
    if (all) this._assets.clear();
  }

  private build(record: ThingRecord): WThingNode | undefined {
    const { data: item } = record;
    const asset = this._assets.request(item.raw, this.retryLater, item.rawtype);
    // The load has been requested by now, but a view is built only while the root is active.
    if (!this._uiroot.activeInHierarchy) return this.retryLater();
    const viewType = viewTypeOf(record);
    // The order of `TEMPLATE_NAMES` has to match the values of `WThingNodeType`.
    const template = this._assets.getOutAsset(TEMPLATE_NAMES[viewType]);
    const model = asset && template && modelNode('PRIVATE_WORLD_THING', asset, item);
    if (!model) return undefined;

    const view = TileNode.creat(template);
    view.setPosition(record.x, record.y);
    view.setPriority(depthAt(WPriorityType.SPRITE, record.y));
    // `WThingNode` takes child 0 as the model and draws it in its constructor, so this comes
    // first.
    part(view, 'view/node').addChild(model, 0);
    view.parent = this._layer;
    const data = thingParser.parseNpcInfo(record.id, { x: item.rawx, y: item.rawy }, statusListOf(asset, item));
    const { clickRect } = item;
    // Makes the tap area relative to the item: a left edge at 498 with the item at 600 becomes
    // -102.
    return new WThingNode(view, data, viewType, { ...clickRect, x: clickRect.x - item.x, y: clickRect.y - item.y });
  }
}
