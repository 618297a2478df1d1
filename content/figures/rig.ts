import type { AnimationFile, BoneFile, SkeletonFile, SlotFile } from '@/engine/skeleton/format';

/** How a layer moves in one animation. */
export type Moves = Pick<AnimationFile, 'bones' | 'slots'>;

/** A part of a figure or effect that can be put together with others: a body, a halo, rising sparks. */
export interface Layer {
  bones?: BoneFile[];
  slots: SlotFile[];
  /** By the animation's name; those under "*" go on in all that don't say otherwise. */
  moves?: Record<string, Moves>;
  /** The extra atlases that the layer needs. */
  atlases?: string[];
}

/** A layer that is put together piece by piece. */
export type OpenLayer = Layer & Required<Pick<Layer, 'bones' | 'moves'>>;

export interface RigOptions extends Pick<SkeletonFile, 'start' | 'aliases' | 'mix'> {
  /** The scale of the whole rig. */
  scale?: number;
  atlases?: string[];
  pictures?: string[];
}

export type Timing = Pick<AnimationFile, 'seconds' | 'events' | 'dye'>;

/** Attaches a layer to a bone other than the root. */
export const under = (parent: string, layer: Layer): Layer => ({
  ...layer,
  bones: layer.bones?.map((bone) => (bone.parent === 'root' ? { ...bone, parent } : bone)),
});

/** Assembles a skeleton from layers, back to front. All bones descend from "root", at the node's anchor point. */
export function rig(
  layers: Layer[],
  timings: Record<string, Timing>,
  { scale = 1, atlases = [], ...options }: RigOptions = {},
): SkeletonFile {
  const animations: Record<string, AnimationFile> = {};
  for (const [name, timing] of Object.entries(timings)) {
    const animation: AnimationFile = { ...timing, bones: {}, slots: {} };
    for (const { moves = {} } of layers) {
      for (const each of [moves['*'], moves[name]]) {
        for (const kind of ['bones', 'slots'] as const) {
          for (const [part, channels] of Object.entries(each?.[kind] ?? {}))
            animation[kind]![part] = { ...animation[kind]![part], ...channels };
        }
      }
    }
    animations[name] = animation;
  }
  return {
    ...options,
    atlases: [...new Set([...atlases, ...layers.flatMap((layer) => layer.atlases ?? []), 'sprite/atlas/light'])],
    bones: [{ name: 'root', scaleX: scale, scaleY: scale }, ...layers.flatMap((layer) => layer.bones ?? [])],
    slots: layers.flatMap((layer) => layer.slots),
    animations,
  };
}
