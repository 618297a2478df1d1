import type { EasingName } from '../easing';

/**
 * The file format of a skeleton: bones, slots that attach images to them, and named animations. Lengths are design
 * units, y grows upwards, and angles are degrees anticlockwise.
 */
export interface SkeletonFile {
  /** The asset paths of the atlases and of large single images. */
  atlases: string[];
  pictures?: string[];
  /** Parents before their children. The first one is the root. */
  bones: BoneFile[];
  /** The lowest first. */
  slots: SlotFile[];
  animations: Record<string, AnimationFile>;
  /** The animation that plays by itself. */
  start?: string;
  /**
   * For names that are no animation's own: the first pattern that matches tells which one plays in their place.
   * `['born|chuxian', 'enter']` lets "title_born" play "enter".
   */
  aliases?: [pattern: string, animation: string][];
  /** Seconds in which one animation melts into the next; 0 when absent. */
  mix?: number;
}

export interface BoneFile {
  name: string;
  parent?: string;
  x?: number;
  y?: number;
  angle?: number;
  scaleX?: number;
  scaleY?: number;
}

export interface SlotFile {
  name: string;
  bone: string;
  /** An atlas frame or the path of an image. Nothing is drawn without one. */
  frame?: string;
  x?: number;
  y?: number;
  angle?: number;
  /** In place of the frame's own size. */
  width?: number;
  height?: number;
  /** Negative mirrors. */
  scaleX?: number;
  scaleY?: number;
  /** The point of the image that sits on the bone; defaults to the centre. */
  anchorX?: number;
  anchorY?: number;
  /** "#rrggbb". */
  color?: string;
  /** 0 to 1. */
  alpha?: number;
  blend?: 'add' | 'screen';
  cloth?: ClothFile;
  /** Takes the colour of the animation that plays. */
  dyed?: boolean;
}

/** Lets an image bend, breathe and flutter like cloth or hair that is fixed on one side. */
export interface ClothFile {
  held: 'bottom' | 'top' | 'left' | 'right';
  /** Waves along its length at any moment. */
  waves?: number;
  /** Seconds in which a wave runs through. */
  pace?: number;
}

export interface AnimationFile {
  seconds: number;
  bones?: Record<string, { [channel in BoneChannel]?: Timeline }>;
  slots?: Record<string, { [channel in SlotChannel]?: Timeline }>;
  events?: [seconds: number, name: string][];
  /** "#rrggbb", for the slots that are `dyed`. */
  dye?: string;
}

/** Places and angles add to the bone's own, scales multiply it. */
export type BoneChannel = 'x' | 'y' | 'angle' | 'scale' | 'scaleX' | 'scaleY';

/**
 * `alpha` multiplies the slot's own. Of cloth: `bend` shifts the free end sideways, `flutter` is the height of the waves
 * there (both in parts of its length), `swell` widens its middle.
 */
export type SlotChannel = 'alpha' | 'bend' | 'flutter' | 'swell';

/** A value at a time, and how it is reached from the one before. */
export type Key = [seconds: number, value: number, easing?: EasingName];

/**
 * Keys in the animation's time; or a cycle that goes on however long the animation is and from one to the next: keys
 * from 0 to `every`, or a swing to both sides of `around`. `phase` 0 to 1 sets it off from its like.
 */
export type Timeline =
  | Key[]
  | { every: number; phase?: number; keys: Key[] }
  | { every: number; phase?: number; swing: number; around?: number };
