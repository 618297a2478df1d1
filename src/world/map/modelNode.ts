import { SpriteAtlas } from '@/engine/assets/spriteAtlas';
import { SpriteFrame } from '@/engine/assets/spriteFrame';
import { Sprite } from '@/engine/draw/sprite';
import { Node } from '@/engine/node';
import { isPrefab } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { SkeletonData } from '@/engine/skeleton/skeletonData';

export interface ModelLook {
  anchorX: number;
  anchorY: number;
  scaleX: number;
  scaleY: number;
  /** For an atlas: the frame to show, or several separated by ";" of which the first is shown. */
  subraw?: string;
}

/** Makes a node that shows a sprite frame, a frame of an atlas, a skeleton or a prefab. */
export function modelNode(name: string, asset: object, look: ModelLook): Node | undefined {
  const node = nodeOf(asset instanceof SpriteAtlas ? asset.frame(look.subraw?.split(';')[0] ?? '') : asset);
  if (!node) return undefined;
  node.name = name;
  node.setAnchor(look.anchorX, look.anchorY);
  node.scale = { x: look.scaleX, y: look.scaleY };
  return node;
}

function nodeOf(asset: object | null): Node | undefined {
  if (isPrefab(asset)) return instantiate(asset);
  if (!(asset instanceof SpriteFrame || asset instanceof SkeletonData)) return undefined;
  const node = new Node();
  if (asset instanceof SpriteFrame) node.addComponent(Sprite, { sizeMode: 'raw', frame: asset });
  else node.addComponent(Skeleton, { data: asset });
  return node;
}

/** A draw priority just above `base` that puts what stands further south in front. */
export const depthAt = (base: number, y: number): number => base + 0.5 - y / 1e6;

/** The child of that name, which is created when it is missing. */
export function layerIn(parent: Node, name: string, index?: number): Node {
  const known = parent.childByName(name);
  if (known) return known;
  const layer = new Node(name);
  parent.addChild(layer, Math.min(index ?? Infinity, parent.children.length));
  return layer;
}
