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
  /** The slots in draw order, back to front. */
  slots: SlotFile[];
  animations: Record<string, AnimationFile>;
  /** The animation that plays automatically. */
  start?: string;
  /**
   * Fallbacks for unknown animation names; the first matching pattern wins. For example, `['born|chuxian', 'enter']`
   * makes "title_born" play "enter".
   */
  aliases?: [pattern: string, animation: string][];
  /** The cross-fade between animations in seconds. Defaults to 0. */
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
  /** Overrides the frame's own size. */
  width?: number;
  height?: number;
  /** A negative scale mirrors the image. */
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
  /** Whether the slot is tinted with the current animation's `dye`. */
  dyed?: boolean;
}

/** Lets an image bend, breathe and flutter like cloth or hair that is fixed on one side. */
export interface ClothFile {
  held: 'bottom' | 'top' | 'left' | 'right';
  /** The number of waves along the cloth's length. */
  waves?: number;
  /** The period of a wave in seconds. */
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

/** Position and angle are added to the bone's rest pose, and scales multiply it. */
export type BoneChannel = 'x' | 'y' | 'angle' | 'scale' | 'scaleX' | 'scaleY';

/**
 * `alpha` multiplies the slot's own. Of cloth: `bend` shifts the free end sideways, `flutter` is the height of the waves
 * there (both in parts of its length), `swell` widens its middle.
 */
export type SlotChannel = 'alpha' | 'bend' | 'flutter' | 'swell';

/** A keyframe, with the easing from the previous one. */
export type Key = [seconds: number, value: number, easing?: EasingName];

/**
 * Either keyframes in the animation's time, or a cycle that keeps running across animations. A cycle has keys from 0 to
 * `every`, or swings to both sides of `around`. `phase`, from 0 to 1, offsets it from similar cycles.
 */
export type Timeline =
  | Key[]
  | { every: number; phase?: number; keys: Key[] }
  | { every: number; phase?: number; swing: number; around?: number };
