import { EEffectType, ETriggerType } from './effectTerms';

/** A card's camp as the battle sees it. */
export enum ECampType {
  YIN = 1,
  YANG = 2,
  WIND = 3,
  FIRE = 4,
  WATER = 5,
  SOIL = 6,
}

/** The damage type, which selects the defence that applies. */
export enum EHurtType {
  PHYSICS = 1,
  MAGIC = 2,
  REAL = 3, // ignores defence
}

/** Formation slots: 1 to 3 stand in front, slot n + 3 behind slot n. The role stands at -1. */
export enum EPositionType {
  ONE = 1,
  TWO = 2,
  THREE = 3,
  FOUR = 4,
  FIVE = 5,
  SIX = 6,
}

export const DOT_TYPE: readonly EEffectType[] = [EEffectType.BURN, EEffectType.POISON];

/** Buffs that count down on their holder's turns and that resistance can refuse. */
export const CONTROL_TYPE: readonly EEffectType[] = [
  EEffectType.EXILE,
  EEffectType.DIZZINESS,
  EEffectType.SILENT,
  EEffectType.TRAMMEL,
  EEffectType.CONFUSION,
];

export const ACCEPT_LIMIT_TYPE: readonly EEffectType[] = [EEffectType.EXILE];
export const ACTION_LIMIT_TYPE: readonly EEffectType[] = [EEffectType.DIZZINESS, EEffectType.EXILE];
export const NORMAL_LIMIT_TYPE: readonly EEffectType[] = [EEffectType.TRAMMEL];
export const SKILL_LIMIT_TYPE: readonly EEffectType[] = [EEffectType.SILENT, EEffectType.CONFUSION];

/** Buffs with these triggers do not count down at the end of a round. */
export const ROUND_START_TRIGGER: readonly ETriggerType[] = [
  ETriggerType.SINGULAR_START,
  ETriggerType.DUAL_START,
  ETriggerType.ROUND_START,
];

export const ACTION_ATTACK_TRIGGER: readonly ETriggerType[] = [
  ETriggerType.NORMAL,
  ETriggerType.SKILL,
  ETriggerType.FIT,
];
export const CHAIN_TYPE: readonly EEffectType[] = [EEffectType.CONCENTRIC, EEffectType.GUARD, EEffectType.CHAIN];
