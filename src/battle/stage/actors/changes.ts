/** The changes that tracks apply to combatants. The parser prepares them from a battle's report. */
import type { Point } from '@/engine/math';
import type { EEffectType } from '../../sim/terms/effectTerms';
import type { CampType } from '../stageTypes';

export enum HitType {
  NONE,
  NORMAL,
  CRITICAL,
  MISSED,
  NON_HARM,
  NON_TREAT,
  KILL,
  BURN,
  POISON,
  REFLECT,
  ATTACK_BACK,
  FOLLOW_ATTACK,
  /** A guard's share of a blow, which is announced but costs no hit points. */
  GUARD,
}

export enum TrackHitEffectType {
  NORMAL,
  /** Bypasses shields. */
  ORIGIN_HP,
  /** A positive value revives. */
  REVIVAL,
}

export enum StatusTriggerType {
  NONE,
  HP,
  /** Bypasses shields. */
  ORIGIN_HP,
  SET_HP,
  MP,
  SET_MP,
  REVIVAL,
  STATUS_VIEW,
}

export enum BuffTriggerType {
  INIT,
  OFF,
  COUNT,
}

export interface ActorRef {
  id: number;
  camp: CampType;
}

export interface HitEntry extends ActorRef {
  type: HitType;
  /** The signed change of each hit of a skill; `undefined` is no hit. */
  value: readonly (number | undefined)[];
  /** Hit points after the whole skill. */
  finalValue?: number;
  pos: Point;
  priority: number;
}

export interface StatusEntry extends ActorRef {
  type: StatusTriggerType;
  value: number;
  finalValue?: number;
  hitType?: HitType;
  /** Whether a change of rage shows a float. */
  performance?: boolean;
}

export interface BuffChange {
  type: BuffTriggerType;
  /** The count of a new buff, 0 when it ends, -1 for a step of its count. */
  value: number;
  id: number;
  uniqueId: number;
  icon: string;
  anim: string;
  spine: string;
  effectType: EEffectType;
  list: (ActorRef & { value: number })[];
}
