import { EAttrName as A } from '@/battle/sim/terms/attrName';

/** Whose attributes "lyDetailAttr" lists. */
export enum LYDETAIL_TYPE {
  SMCARD = 1,
  ACTOR = 2,
}

/** The order matches the text list "CardAttr". */
export const MAIN_ATTRS = [A.ATTACK, A.HP, A.DEF, A.M_DEF] as const;

/** The base, the special and the camp attributes. */
export const ATTR_SECTIONS: readonly (readonly A[])[] = [
  [A.ATTACK, A.ATTACK_PER, A.HP, A.HP_PER, A.DEF, A.DEF_PER, A.M_DEF, A.M_DEF_PER],
  [
    A.CRITICAL_PER, A.TENACITY_PER, A.CRITICAL_INCR, A.CRITICAL_DECR, A.HIT_PER, A.MISS_PER, A.HARM_INCR, A.HARM_DECR,
    A.TREAT_INCR, A.TREATED_INCR, A.PVP_INCR, A.PVP_DECR, A.SHIELD_INCR, A.MP,
  ],
  [
    A.HARM_SOIL_INCR, A.HARM_SOIL_DECR, A.HARM_WATER_INCR, A.HARM_WATER_DECR, A.HARM_FIRE_INCR, A.HARM_FIRE_DECR,
    A.HARM_WIND_INCR, A.HARM_WIND_DECR,
  ],
]; // prettier-ignore
