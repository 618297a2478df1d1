import { EXlsName, gxls } from '@/game';
import { uisize } from '@/core/start/view';
import type { Point } from '@/engine/math';
import type { EJmWarGridType } from '@/sect/war/warTypes';
import type { Node } from '@/ui';
import type { FogValue } from './isoFog';
import { IsoMap } from './isoMap';
import type { IMaskThing, IThing } from './isoThings';
import {
  formatItemKey,
  formatMaskKey,
  type IsoItemInfo,
  type IsoMapConfig,
  type IsoMapListener,
  type IsoMaskInfo,
  type IsoModel,
  parseItemKey,
} from './isoTypes';
import { MaskThing } from './maskThing';

/** A look that grid rows name in their column "model". */
export interface IsoNamedModel extends IsoModel {
  model: string;
}

type Keys = string | readonly string[];

/**
 * Drives the map of a mode whose things are rows of the grid table: it lays the items, keeps a thing for each node that
 * is shown, and hands taps to them. A mode extends it with its own things.
 */
export abstract class IsoThingManager implements IsoMapListener {
  /** Whether the visible tiles are out of date. */
  cullingDirty = true;
  private readonly map: IsoMap;
  private readonly models = new Map<string, IsoNamedModel>();
  protected readonly things = new Map<string, IThing>();
  private readonly masks = new Map<string, IMaskThing>();

  constructor(content: Node) {
    this.map = new IsoMap(content, this);
  }

  /** Makes the thing of an item that has just been shown; an item without behaviour has none. */
  protected abstract makeThing(type: EJmWarGridType, info: IsoItemInfo, node: Node, key: string): IThing | undefined;
  /** Handles a tap on a tile under fog. */
  protected abstract tapFog(col: number, row: number): void;
  protected onTapped(_key: string): void {}

  get handler(): IsoMap {
    return this.map;
  }

  setConfig(config: IsoMapConfig, models: readonly IsoNamedModel[]): void {
    this.map.setConfig(config);
    this.map.setCulling(uisize());
    for (const model of models) this.models.set(model.model, model);
  }

  getModelConf(model: string): IsoNamedModel | undefined {
    return this.models.get(model);
  }

  setMasks(words: readonly FogValue[]): void {
    this.map.setMask(words);
  }

  /** Lays these things in place of all others. Keys whose row or look is unknown are left out. */
  setCustoms(keys: readonly string[]): void {
    const wanted = new Set(keys);
    this.removeCustoms(this.map.itemKeys.filter((key) => !wanted.has(key)));
    for (const key of keys) {
      const { id, col, row } = parseItemKey(key);
      const model = this.models.get(gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR, id)?.model ?? '');
      if (model) this.map.addCustom({ ...model, id, col, row });
    }
  }

  removeCustoms(keys: readonly string[]): void {
    for (const key of keys) this.map.removeCustom(key);
  }

  /** Lets things show what has changed. One that ends itself takes its item off the map. */
  refreshThing(keys: Keys): void {
    for (const key of [keys].flat()) {
      const thing = this.things.get(key);
      thing?.refresh();
      if (thing?.invalid) this.map.removeCustom(key);
    }
  }

  /** The keys are those of things; the fog over them is redrawn. */
  refreshMaskThing(keys: Keys): void {
    for (const key of [keys].flat()) {
      const { col, row } = parseItemKey(key);
      this.masks.get(formatMaskKey(col, row))?.refresh();
    }
  }

  /** Hands a tap to the fog or the thing on its tile. The point is relative to the content's lower left corner. */
  hitTest(point: Point): boolean {
    const { x: col, y: row } = this.map.transClickPos(point);
    const { mapSize } = this.map;
    if (col < 0 || row < 0 || col >= mapSize.col || row >= mapSize.row) return false;
    if (this.map.isMask(col, row)) {
      this.tapFog(col, row);
      return false;
    }
    const item = this.map.getMapItem(col, row);
    const thing = item && this.things.get(formatItemKey(item.id, col, row));
    if (!thing?.activeTest({ x: col, y: row })) return false;
    this.onTapped(thing.key);
    return true;
  }

  setPos(x: number, y: number): void {
    this.cullingDirty = this.map.setPos(x, y) || this.cullingDirty;
  }

  /** Call it once a frame. */
  walk(dt: number): void {
    if (this.cullingDirty) {
      this.cullingDirty = false;
      this.map.updateCulling();
    }
    this.map.walk(dt);
  }

  destroy(): void {
    this.map.destroy();
    this.things.clear();
    this.masks.clear();
    this.models.clear();
  }

  // --- Calls of the map

  onNewCustomItem(info: IsoItemInfo, node: Node, key: string): void {
    const type = gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR, info.id)?.type;
    const held = this.things.get(key);
    if (!type || (held && !held.invalid)) return;
    const thing = this.makeThing(type, info, node, key);
    if (thing) this.things.set(key, thing);
  }

  onReleaseCustomItem(key: string): void {
    this.things.get(key)?.destroy();
    this.things.delete(key);
  }

  onNewMaskItem(info: IsoMaskInfo, node: Node, key: string): void {
    const held = this.masks.get(key);
    if (!held || held.invalid) this.masks.set(key, new MaskThing(info, node, key));
  }

  onReleaseMaskItem(key: string): void {
    this.masks.get(key)?.destroy();
    this.masks.delete(key);
  }
}
