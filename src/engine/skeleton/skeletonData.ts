import type { SpriteFrame } from '../assets/spriteFrame';
import { curveOf, type Curve } from './curve';
import type { AnimationFile, BoneChannel, SkeletonFile, SlotChannel, SlotFile } from './format';

/** The offsets of a bone's values in a pose. */
export const BONE = { x: 0, y: 1, angle: 2, scaleX: 3, scaleY: 4, size: 5 };
/** The offsets of a slot's values in a pose. */
export const SLOT = { alpha: 0, bend: 1, flutter: 2, swell: 3, size: 4 };

export interface Track {
  /** Index into the pose's numbers. */
  at: number;
  multiplies: boolean;
  curve: Curve;
}

export interface Animation {
  seconds: number;
  bones: Track[];
  slots: Track[];
  /** In order of time. */
  events: [seconds: number, name: string][];
  dye: string | undefined;
}

/** A skeleton compiled for playback. Any number of nodes can share one. */
export class SkeletonData {
  /** The parent index of each bone; -1 for the root. */
  readonly parents: number[];
  /** The poses at rest. */
  readonly restBones: Float32Array;
  readonly restSlots: Float32Array;
  readonly slotBones: number[];
  /** Looks up a frame by name. Without frames nothing is drawn, but everything else works. */
  frame: (name: string) => SpriteFrame | null = () => null;
  /** The animations that have been asked for, by that name. Most are never played. */
  private readonly found = new Map<string, Animation | undefined>();
  private readonly aliases: [RegExp, string][];
  private readonly boneIndex: Map<string, number>;
  private readonly slotIndex: Map<string, number>;

  constructor(
    readonly file: SkeletonFile,
    /** The name used in warnings. */
    readonly name = '',
  ) {
    this.boneIndex = new Map(file.bones.map(({ name }, index) => [name, index]));
    this.parents = file.bones.map(({ parent }) => (parent === undefined ? -1 : this.bone(parent)));
    this.restBones = Float32Array.from(
      file.bones.flatMap(({ x = 0, y = 0, angle = 0, scaleX = 1, scaleY = 1 }) => [x, y, angle, scaleX, scaleY]),
    );
    this.restSlots = Float32Array.from(file.slots.flatMap(({ alpha = 1 }) => [alpha, 0, 0, 0]));
    this.slotBones = file.slots.map(({ bone }) => this.bone(bone));
    this.aliases = (file.aliases ?? []).map(([pattern, name]) => [new RegExp(pattern), name]);
    this.slotIndex = new Map(file.slots.map(({ name }, index) => [name, index]));
  }

  get slots(): SlotFile[] {
    return this.file.slots;
  }

  /** Returns the bone's index, or -1 if there is none. */
  bone(name: string): number {
    return this.boneIndex.get(name) ?? -1;
  }

  /** Finds an animation by name, then by the first matching alias. */
  animation(name: string): Animation | undefined {
    if (!this.found.has(name)) this.found.set(name, this.find(name));
    return this.found.get(name);
  }

  private find(name: string): Animation | undefined {
    const { animations } = this.file;
    if (Object.hasOwn(animations, name)) return this.compile(animations[name]!);
    const alias = this.aliases.find(([pattern]) => pattern.test(name))?.[1];
    return alias !== undefined && Object.hasOwn(animations, alias) ? this.animation(alias) : undefined;
  }

  private compile({ seconds, bones = {}, slots = {}, events = [], dye }: AnimationFile): Animation {
    const boneTracks: Track[] = [];
    for (const [name, channels] of Object.entries(bones)) {
      const at = this.bone(name) * BONE.size;
      if (at < 0) continue;
      for (const [channel, timeline] of Object.entries(channels)) {
        const curve = curveOf(timeline);
        for (const part of channel === 'scale'
          ? (['scaleX', 'scaleY'] as const)
          : [channel as Exclude<BoneChannel, 'scale'>]) {
          boneTracks.push({ at: at + BONE[part], multiplies: part.startsWith('scale'), curve });
        }
      }
    }
    const slotTracks: Track[] = [];
    for (const [name, channels] of Object.entries(slots)) {
      const index = this.slotIndex.get(name);
      if (index === undefined) continue;
      for (const [channel, timeline] of Object.entries(channels)) {
        slotTracks.push({
          at: index * SLOT.size + SLOT[channel as SlotChannel],
          multiplies: channel === 'alpha',
          curve: curveOf(timeline),
        });
      }
    }
    return { seconds, bones: boneTracks, slots: slotTracks, events: events.toSorted((a, b) => a[0] - b[0]), dye };
  }
}
