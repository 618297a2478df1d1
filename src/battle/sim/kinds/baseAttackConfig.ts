import { BASE_VALUE } from '@/core/constants/numbers';

/** Constants of the card formulas. A battle takes its own numbers from FIGHT_PARA; those below are what they are tuned against. */
export const BaseAttackConfig = {
  BASE_VALUE,
  /** Formation slots; the role's attributes are shared out among them. */
  POSITION_NUM: 6,
  CRITICAL_VALUE: 1000,
  TENACITY_VALUE: 1000,
  HIT_VALUE: 1000,
  MISS_VALUE: 1000,
  BASE_HIT_RATE: 1000,
  BASE_CRITICAL_CHANCE: 1000,
  BASE_HURT: 1000,
  HURT_MIN: 9500,
  HURT_MAX: 10500,
  HURT_BASE: 1000,
  CONTROL_BASE: 1000,
} as const;
