/*
 * Turns the map's item and fog records into nodes on one shared layer. Two `PlacedNodes`, one for
 * items and one for fog, draw on the same asset store and pass each appearance and removal on to
 * the listener. A record whose asset is still loading gets its node later, when `check` retries
 * after the load. The owner therefore has to call `check` regularly, as `IsoMap.walk` does.
 */
import type { Node } from '@/engine/node';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { CountedAssets } from '../map/countedAssets';
import { depthAt, layerIn, modelNode } from '../map/modelNode';
import { PlacedNodes } from '../map/placedNodes';
import { IsoAssetType, type IsoItemInfo, type IsoMapListener, type IsoMaskInfo } from './isoTypes';

export class IsoMapAssets extends CountedAssets<IsoAssetType> {
  constructor() {
    super({
      [IsoAssetType.SPRITE]: ['/spriteFrame', 'frame'],
      [IsoAssetType.SPRITE_ATLAS]: ['', 'atlas'],
      [IsoAssetType.SPINE]: ['', 'skeleton'],
      [IsoAssetType.PREFAB]: ['', 'prefab'],
    });
  }
}

function newTileNode(asset: object, { subraw, ax = 0.5, ay = 0.5, sx = 1, sy = 1 }: IsoMaskInfo): Node | undefined {
  const node = modelNode('isoTile', asset, { subraw, anchorX: ax, anchorY: ay, scaleX: sx, scaleY: sy });
  // `subraw` serves twice: `modelNode` gets it as well, and a skeleton without one plays
  // "animation".
  node?.getComponent(Skeleton)?.play(subraw ?? 'animation', true);
  return node;
}

/** Makes the nodes of an isometric map's items and fog, and reports them to the listener. */
export class IsoMapStack {
  private readonly assets = new IsoMapAssets();
  private readonly items: PlacedNodes<IsoItemInfo>;
  private readonly masks: PlacedNodes<IsoMaskInfo>;
  private isRetryDue = false;

  constructor(root: Node, listener: IsoMapListener) {
    // Items and fog share a layer, so that a tall item hides the fog behind it but not the fog in front.
    const layer = layerIn(root, 'LAYER_TILES');
    const common = {
      layer,
      assets: this.assets,
      makeNode: newTileNode,
      reuses: true,
      // Only sets a flag, so several loads between two checks cost a single retry.
      onLoaded: () => void (this.isRetryDue = true),
      // Depth depends on y alone. With tiles 50 high, (3, 5) and (4, 6) both lie at y = 50 and get
      // equal priority.
      place: (node: Node, { y }: IsoMaskInfo) => void (node.priority = depthAt(0, y)),
    };
    this.items = new PlacedNodes<IsoItemInfo>({
      ...common,
      onShown: (info, node, key) => listener.onNewCustomItem(info, node, key),
      onRemoved: (key) => listener.onReleaseCustomItem(key),
    });
    this.masks = new PlacedNodes<IsoMaskInfo>({
      ...common,
      onShown: (info, node, key) => listener.onNewMaskItem(info, node, key),
      onRemoved: (key) => listener.onReleaseMaskItem(key),
    });
  }

  /** Like `mask`, it leaves a key that is already shown unchanged. */
  item(infos: Readonly<Record<string, IsoItemInfo>>): void {
    this.items.show(infos);
  }

  mask(infos: Readonly<Record<string, IsoMaskInfo>>): void {
    this.masks.show(infos);
  }

  /** `fade` applies to fog only. */
  release(keys: readonly string[], fade = false): void {
    // Callers pass keys without saying which kind they are. Fog is asked first, and a key it
    // doesn't hold goes on to the items. The two can't clash, as fog keys start with "mask_" and
    // item keys with a number.
    for (const key of keys) if (!this.masks.release(key, fade)) this.releasItem(key);
  }

  releasItem(key: string): void {
    this.items.release(key);
  }

  check(): void {
    if (this.isRetryDue) {
      // Reset before the retries, so that a load reported during them is kept for the next check.
      this.isRetryDue = false;
      this.items.retry();
      this.masks.retry();
    }
    // An asset that has loaded but still awaits its retry may have no node yet, so nothing is
    // released while the flag is set.
    if (!this.isRetryDue) this.assets.autoRelaseUnused();
  }

  clear(destroy = true): void {
    this.items.clear();
    this.masks.clear();
    if (destroy) this.assets.clear();
  }
}
