import { SpriteAtlas } from '@/engine/assets/spriteAtlas';
import { Picture } from '@/engine/assets/spriteFrame';
import type { Point } from '@/engine/math';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import type { CountedAssets } from './countedAssets';

interface Placed extends Point {
  raw: string;
  rawtype: string | number;
  subraw?: string;
}

interface Options<Info extends Placed> {
  layer: Node;
  assets: CountedAssets<Info['rawtype']>;
  /** A load has ended, so `retry` is due. */
  onLoaded: () => void;
  makeNode(asset: object, info: Info): Node | undefined;
  /** Sets what depends on the place, such as the draw priority. */
  place?(node: Node, info: Info): void;
  onShown?(info: Info, node: Node, key: string): void;
  onRemoved?(key: string): void;
  /** Removed nodes are hidden and used again for the same look. `onShown` must then set everything that it changes. */
  reuses?: boolean;
}

const FADE_SECONDS = 0.3;

interface Shown {
  node: Node;
  rawKey: string;
  /** Nodes of the same look can stand in for each other. */
  look: string;
}

/** The nodes of a map's decorations, items or fog, by key. A record waits until its asset has loaded. */
export class PlacedNodes<Info extends Placed> {
  private readonly shown = new Map<string, Shown>();
  private readonly waiting = new Map<string, Info>();
  /** Hidden nodes by look. They still count as users of their asset. */
  private readonly spare = new Map<string, Shown[]>();

  constructor(private readonly options: Options<Info>) {}

  show(infos: Readonly<Record<string, Info>>): void {
    for (const [key, info] of Object.entries(infos)) if (!this.shown.has(key)) this.build(key, info);
  }

  retry(): void {
    for (const [key, info] of Array.from(this.waiting)) this.build(key, info);
  }

  /** Returns whether the key was known. The key is free again at once, even while its node fades. */
  release(key: string, fade = false): boolean {
    const entry = this.shown.get(key);
    if (!entry) return this.waiting.delete(key);
    this.shown.delete(key);
    this.options.onRemoved?.(key);
    const { node, look } = entry;
    if (fade && node.isValid)
      tween(node)
        .to(FADE_SECONDS, { opacity: 0 })
        .call(() => this.discard(entry))
        .start();
    else if (this.options.reuses && node.isValid) {
      node.active = false;
      const same = this.spare.get(look);
      if (same) same.push(entry);
      else this.spare.set(look, [entry]);
    } else this.discard(entry);
    return true;
  }

  private discard({ node, rawKey }: Shown): void {
    node.remove();
    node.destroy();
    this.options.assets.release(rawKey);
  }

  clear(): void {
    for (const key of this.shown.keys()) this.release(key);
    this.waiting.clear();
    for (const entry of [...this.spare.values()].flat()) this.discard(entry);
    this.spare.clear();
  }

  private build(key: string, info: Info): void {
    const { assets, layer, onLoaded } = this.options;
    this.waiting.delete(key);
    const look = `${info.raw}:${info.subraw ?? ''}`;
    const spare = this.spare.get(look)?.pop();
    if (spare) {
      const { node } = spare;
      node.setPosition(info.x, info.y);
      this.options.place?.(node, info);
      node.active = true;
      this.shown.set(key, spare);
      this.options.onShown?.(info, node, key);
      return;
    }
    const asset = assets.request(info.raw, onLoaded, info.rawtype);
    if (asset instanceof Picture || (asset instanceof SpriteAtlas && !info.subraw)) {
      console.log('unsupport asset type', info);
      return;
    }
    const node = asset && this.options.makeNode(asset, info);
    if (!node) {
      this.waiting.set(key, info);
      return;
    }
    assets.retain(info.raw);
    node.setPosition(info.x, info.y);
    this.options.place?.(node, info);
    layer.addChild(node);
    this.shown.set(key, { rawKey: info.raw, look, node });
    this.options.onShown?.(info, node, key);
  }
}
