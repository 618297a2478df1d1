import type { Point } from '@/engine/math';

export enum AnimType {
  /** Idle, or the given animation. */
  DEFAULT,
  PREATTACK,
  ATTACK,
  HURT,
  RUN,
  QUICKRUN,
  BACK,
  QUICKBACK,
  /** Appears with an entry animation. */
  ANIM_IN,
  /** Appears by fading in. */
  ACTION_IN,
  /** Shivers because it can't act. */
  NONE_ACTIVE,
}

/** Animations that every figure has. */
export const ActorActionType = { Relax: 'Relax', Wounk: 'Wounk', Atk: 'Atk' } as const;

/** The words of a movement, which are joined by "-". */
export const TrackAction = { DELAY: 'delay', MOVE: 'move', BEZIER: 'bezier', SCALE: 'scale', CROSS: 'cross' } as const;

export interface ActivationData {
  /** One animation, or several joined by "|". */
  anim?: string;
  loop?: boolean;
  action?: string;
  pos?: Point;
  /** Units a second. */
  speed?: number;
  angle?: number;
  /** Taken when the movement ends. */
  priority?: number;
  /** The amount of a hurt; 0 means a dodge. */
  value?: number;
}

/** A command to a view. */
export interface Activation {
  type: AnimType;
  data: ActivationData;
}
