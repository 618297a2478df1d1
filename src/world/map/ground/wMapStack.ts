import { Sprite } from '@/engine/draw/sprite';
import { Node } from '@/engine/node';
import { NodePool } from '@/engine/nodePool';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { depthAt, layerIn, modelNode } from '../modelNode';
import { PlacedNodes } from '../placedNodes';
import { BOARD_SIZE, HALF_BOARD_SIZE, WAssetType, WPriorityType } from '../worldConstants';
import type { WBoardItem, WMapItemInfo, WMapMaskInfo } from './mapConfig';
import { WMapAssets } from './wMapAssets';
import { WMapParser } from './wMapParser';

function newBoard(): Node {
  const node = new Node('PRIVATE_MAP_BOARD');
  node.setAnchor(0, 0);
  node.addComponent(Sprite, { sizeMode: 'custom' });
  return node;
}

function newItem(asset: object, info: WMapItemInfo): Node | undefined {
  const node = modelNode('PRIVATE_MAP_ITEM', asset, info);
  if (!node) return undefined;
  const skeleton = node.getComponent(Skeleton);
  skeleton?.play('animation', true);
  node.priority = depthAt(skeleton ? WPriorityType.SPINE : WPriorityType.SPRITE, info.y);
  return node;
}

function newMask(asset: object, info: WMapMaskInfo): Node | undefined {
  const node = modelNode('PRIVATE_MAP_MASK', asset, { ...info, anchorX: 0.5, anchorY: 0.5 });
  if (node) node.priority = info.priority;
  return node;
}

/** Turns what the map decides to show into nodes: pieces of ground, decorations and fog. */
export class WMapStack {
  private readonly _assets = new WMapAssets();
  /** The board nodes by board key; `ref` counts the cells that show the piece. */
  private readonly _boardnode = new Map<string, { rawKey: string; ref: number; node: Node }>();
  private readonly _tempBoardList = new Map<string, WBoardItem>();
  private readonly _nodepool = new NodePool(newBoard);
  private readonly _boardLayers: Node;
  private readonly _items: PlacedNodes<WMapItemInfo>;
  private readonly _masks: PlacedNodes<WMapMaskInfo>;
  /** A load has ended. Fog and decorations may share an asset, so this one flag retries all that waits. */
  private _fixtemp = false;
  private readonly onLoaded = () => void (this._fixtemp = true);

  constructor(uiroot: Node) {
    this._boardLayers = layerIn(uiroot, 'LAYER_MAP_ALL', 2);
    const common = { assets: this._assets, onLoaded: this.onLoaded };
    this._items = new PlacedNodes({ ...common, layer: layerIn(uiroot, 'LAYER_ITEMS'), makeNode: newItem });
    this._masks = new PlacedNodes({ ...common, layer: layerIn(uiroot, 'LAYER_MASK_ALL'), makeNode: newMask });
  }

  /** Takes one item for each cell; cells of the same piece share its node. */
  board(items: readonly WBoardItem[]): void {
    for (const item of items) {
      const key = WMapParser.boardKey(item);
      const known = this._boardnode.get(key) ?? this._tempBoardList.get(key);
      if (known) known.ref++;
      else this.showBoard(key, { ...item, ref: 1 });
    }
  }

  item(infos: Readonly<Record<string, WMapItemInfo>>): void {
    this._items.show(infos);
  }

  mask(infos: Readonly<Record<string, WMapMaskInfo>>): void {
    this._masks.show(infos);
  }

  /** Gives back one cell of a piece. Like the next two, it returns whether it knew the key. */
  releasBoard(key: string): boolean {
    const known = this._boardnode.get(key) ?? this._tempBoardList.get(key);
    if (known && --known.ref <= 0) this.dropBoard(key);
    return !!known;
  }

  releasMask(key: string, fade: boolean): boolean {
    return this._masks.release(key, fade);
  }

  releasItem(key: string): boolean {
    return this._items.release(key);
  }

  release(keys: readonly string[]): void {
    for (const key of keys) if (!this.releasBoard(key) && !this.releasMask(key, true)) this.releasItem(key);
  }

  /** Runs once a frame. Waiting records take a newly loaded asset before it can be freed as unused. */
  check(): void {
    if (this._fixtemp) {
      this._fixtemp = false;
      for (const [key, item] of this._tempBoardList) this.showBoard(key, item);
      this._items.retry();
      this._masks.retry();
    }
    if (!this._fixtemp) this._assets.autoRelaseUnused();
  }

  /** Without `destroy`, the pooled nodes and the asset cache stay for the next world. */
  clear(destroy = true): void {
    for (const key of this._boardnode.keys()) this.dropBoard(key);
    this._tempBoardList.clear();
    this._masks.clear();
    this._items.clear();
    if (!destroy) return;
    this._assets.clear();
    this._nodepool.clear();
  }

  private showBoard(key: string, item: WBoardItem): void {
    const frame = this._assets.request(item.raw, this.onLoaded, WAssetType.IMAGE) && this._assets.boardSpf(item);
    if (!frame) {
      this._tempBoardList.set(key, item);
      return;
    }
    this._tempBoardList.delete(key);
    const node = this._nodepool.take();
    node.setSize(item.cell, item.cell);
    node.getComponent(Sprite)!.frame = frame;
    node.setPosition(item.x * BOARD_SIZE - HALF_BOARD_SIZE, item.y * BOARD_SIZE - HALF_BOARD_SIZE);
    layerIn(this._boardLayers, `LAYER_MAP_${item.mapid}`).addChild(node);
    this._boardnode.set(key, { rawKey: WMapParser.boardRawKey(item), ref: item.ref, node });
  }

  private dropBoard(key: string): void {
    this._tempBoardList.delete(key);
    const shown = this._boardnode.get(key);
    if (!shown) return;
    this._boardnode.delete(key);
    this._nodepool.give(shown.node);
    this._assets.releaseBoardSpf(shown.rawKey);
  }
}
