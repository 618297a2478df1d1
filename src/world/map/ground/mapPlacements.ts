/*
 * Decides which decorations, fog and things are shown as the window of loaded cells moves. The
 * sub-maps' placements are first indexed by rectangle, so load has to run before anything can be
 * shown or added. After that, show hands over what touches the window, and keepWithin takes away
 * what no longer does. The tables of shown entries are shared by both and stop an entry from being
 * handed over twice. Decorations and fog go to the stack, things to the listener, which may refuse
 * them.
 */
import type { Point, Rect } from '@/engine/math';
import { RectIndex, sharesCell } from './cellRect';
import { customInfo, customPlacement, itemInfo } from './itemInfo';
import type {
  ModelId,
  WCustomItemInfo,
  WCustomPlacement,
  WMapItemInfo,
  WMapListener,
  WMapMaskInfo,
  WMaskPlacement,
} from './mapConfig';
import { WMapParser } from './wMapParser';
import type { WMapStack } from './wMapStack';

interface SubMap {
  items: RectIndex<string>;
  customs: RectIndex<string>;
  masks: RectIndex<WMaskPlacement>;
  /** The placements made at run time, by key. */
  added: Map<string, WCustomPlacement>;
}

/** Tracks which decorations, fog and things touch the loaded window, and tells the stack and the listener. */
export class MapPlacements {
  listener?: WMapListener;

  private readonly _subMaps = new Map<number, SubMap>();
  /**
   * This table and the next two hold only what is shown now, while _subMaps knows the whole world.
   */
  private readonly _items = new Map<string, WMapItemInfo>();
  private readonly _masks = new Map<string, WMapMaskInfo>();
  private readonly _customItems = new Map<string, WCustomItemInfo>();

  constructor(
    private readonly parser: WMapParser,
    private readonly stack: WMapStack,
  ) {}

  /** Starts afresh with the parser's world. */
  load(): void {
    const { parser } = this;
    // Neither the stack nor the listener hears of this, so whatever they still show has to be
    // cleared separately.
    for (const table of [this._subMaps, this._items, this._masks, this._customItems]) table.clear();
    parser.forEachMaps(({ id, item, custom, mask }) =>
      this._subMaps.set(id, {
        items: new RectIndex(item, (key) => parser.getItemConfig(key)?.rawRect),
        customs: new RectIndex(custom, (key) => parser.getCustomConfig(key)?.rawRect),
        masks: new RectIndex(mask, ({ rawRect }) => rawRect),
        added: new Map(),
      }),
    );
  }

  /** Shows what a sub-map has inside the window and is not shown yet. */
  show(mapid: number, window: Rect, openBits: number): void {
    const { parser } = this;
    const subMap = this._subMaps.get(mapid);
    if (!subMap) return;

    const items: Record<string, WMapItemInfo> = {};
    for (const key of subMap.items.within(window)) {
      if (this._items.has(key)) continue;
      const placement = parser.getItemConfig(key)!;
      const model = parser.getModel(placement.id);
      if (model) this._items.set(key, (items[key] = itemInfo(mapid, placement, model)));
    }
    this.stack.item(items);

    const masks: Record<string, WMapMaskInfo> = {};
    for (const placement of subMap.masks.within(window)) {
      // One shared bit is enough to open the fog. With gridId 2, openBits 5 leaves it closed,
      // while 2 or 6 opens it.
      if (placement.gridId & openBits) continue;
      // Fog has no key of its own in the map file, so sub-map, model and position make one.
      const key = WMapParser.formatMaskKey(mapid, placement.id, placement.x, placement.y);
      const model = parser.getMaskModel(placement.id);
      if (model && !this._masks.has(key)) this._masks.set(key, (masks[key] = itemInfo(mapid, placement, model)));
    }
    this.stack.mask(masks);

    for (const key of subMap.customs.within(window)) this.offer(mapid, key, parser.getCustomConfig(key)!);
    // offerAdded may delete the current entry during this loop, which a Map allows.
    for (const [key, placement] of subMap.added) this.offerAdded(mapid, key, placement, window);
  }

  /** Releases everything that does not touch the rectangle. */
  keepWithin(rect: Rect): void {
    const drop = (shown: Map<string, WMapItemInfo>) => {
      const keys: string[] = [];
      shown.forEach(({ rawRect }, key) => sharesCell(rawRect, rect) || keys.push(key));
      for (const key of keys) shown.delete(key);
      return keys;
    };
    this.stack.release([...drop(this._items), ...drop(this._masks)]);
    // A thing added at run time stays in its sub-map's added table, so it is offered again when
    // the window returns.
    for (const key of drop(this._customItems)) this.listener?.onReleaseCustomItem(key);
  }

  /** Fades out the fog over the open areas. */
  liftFog(mapid: number, openBits: number): void {
    for (const [key, mask] of this._masks) {
      if (mask.mapid !== mapid || !(mask.gridId & openBits)) continue;
      // Without this the key would still count as shown, and show could not bring the fog back
      // when the area closes.
      this._masks.delete(key);
      this.stack.releasMask(key, true);
    }
  }

  add(mapid: number, customId: number, modelId: ModelId, cell: Point, window?: Rect): string | undefined {
    const model = this.parser.getCustomModel(modelId);
    const added = this._subMaps.get(mapid)?.added;
    if (!model || !added) return undefined;
    const placement = customPlacement(customId, modelId, model, cell);
    // The key uses the first cell of the rectangle, not the cell the thing stands on: model 7, 2
    // wide with ax 0.5, on cell (10, 5) gets "7-9-5".
    const key = WMapParser.formatItemKey(mapid, modelId, placement.rawRect.x, placement.rawRect.y);
    if (added.has(key)) return undefined;
    added.set(key, placement);
    if (window) this.offerAdded(mapid, key, placement, window);
    return key;
  }

  /**
   * A thing from the map file only loses its shown state here, so the next show that finds it in
   * the window offers it again.
   */
  remove(key: string): void {
    for (const { added } of this._subMaps.values()) added.delete(key);
    this._customItems.delete(key);
  }

  /** The thing that stands on a cell; those placed at run time come first. */
  at(mapid: number, { x, y }: Point): WCustomItemInfo | undefined {
    // Compares the cell the thing stands on, so its other cells do not find it.
    const isHere = (placement?: WCustomPlacement) => placement?.rawx === x && placement.rawy === y;
    for (const [key, placement] of this._subMaps.get(mapid)?.added ?? []) {
      // A thing outside the window is not in the shown table, so its info is built on request.
      if (isHere(placement)) return this._customItems.get(key) ?? this.infoOf(mapid, placement);
    }
    const configured = this.parser
      .get(mapid)
      ?.custom.map((key) => this.parser.getCustomConfig(key))
      .find(isHere);
    return configured && this.infoOf(mapid, configured);
  }

  private infoOf(mapid: number, placement: WCustomPlacement): WCustomItemInfo | undefined {
    const model = this.parser.getCustomModel(placement.id);
    return model && customInfo(mapid, placement, model);
  }

  /** Hands a placement to the listener unless it is shown. Returns false if that yields no thing. */
  private offer(mapid: number, key: string, placement: WCustomPlacement): boolean {
    if (this._customItems.has(key)) return true;
    const info = this.infoOf(mapid, placement);
    if (!info) return false;
    // Entered before the listener answers. A refused thing from the map file therefore counts as
    // shown and is not offered again until it has left the window.
    this._customItems.set(key, info);
    // Without a listener the thing counts as accepted.
    return this.listener?.onNewCustomItem(info, key) ?? true;
  }

  /** A refused run-time placement is forgotten, so that the same one can be added again later. */
  private offerAdded(mapid: number, key: string, placement: WCustomPlacement, window: Rect): void {
    if (sharesCell(placement.rawRect, window) && !this.offer(mapid, key, placement)) this.remove(key);
  }
}
