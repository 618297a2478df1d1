import type { AttrMap, BattleAttr } from './attrName';
import type { ECampType, EHurtType } from './buffTerms';
import type { EEffectType, ESourceKey, ETargetType, ETriggerType } from './effectTerms';

/** The input of a battle. The simulation reads nothing else: no tables, no clock and no other source of randomness. */

/** A change of one attribute. In a skill's own entries "hp" and "mp" change current hit points and rage. */
export interface ExtEntry {
  key: BattleAttr;
  /** For "hp" and "mp" a magnitude below 1 is a share of the maximum hit points or the base rage. */
  value: number;
  isPercent?: boolean;
  chance?: number;
}

/** Selects the targets of an effect or of one of its entries. */
export interface TargetRule {
  targetType: ETargetType;
  targetCount?: number;
  /** A buff kind, camp or career, depending on the rule. */
  targetExt?: number;
}

/** One skill or buff, ready for battle. Rates and shares are in parts of `baseValue`. */
export interface EffectConfig extends TargetRule {
  id: number;
  triggerType: ETriggerType;
  /** A threshold, or the round of ROUND_X. Any effect with a number here also runs in the round of that number. */
  triggerParam?: number;
  effectType: EEffectType;
  /** Remaining uses; absent is unlimited. */
  effectCount?: number;
  key?: ESourceKey;
  /** The main amount; for CLEAR_BUFF a clear level or [[level, count]], for CLEAR_CONTROL a count. */
  value?: number | [level: number, count: number][];
  /** The chance to apply. If omitted or 0, the effect always applies. */
  chance?: number;
  /** Cap of an extra attack, or the largest multiplier of a condition that counts. */
  limit?: { key?: ESourceKey; value: number };
  ext?: ExtEntry[];
  extTarget: (ExtEntry & TargetRule)[];
  buffs?: EffectConfig[];
  hurtType?: EHurtType;
  /** Life steal. */
  bloodRate?: number;
  /** For buffs: positive if beneficial, negative if harmful. */
  clearLevel?: number;
  /** Buffs: how many of this id one card may hold. */
  duplicateCount?: number;
  /** Share in the combat power of a card; not read in battle. */
  ce?: number;
}

export interface CardRecord {
  /** The unit's identity in the battle and in every report: a card id or a monster id. */
  id: number;
  cardId: number;
  lv: number;
  star: number;
  /** A card whose camp the battle does not know fights as one of no element. */
  camp: ECampType | number;
  career: number;
  quality?: number;
  skillConfigs: EffectConfig[];
  baseAttr: AttrMap;
  opts: { position: number; curHp?: number; curMp?: number };
}

export interface RoleRecord {
  ce: number;
  baseAttr: AttrMap;
  skillConfigs: EffectConfig[];
}

export interface TeamRecord {
  cards: CardRecord[];
  role?: RoleRecord;
  campEffects?: EffectConfig[];
}

/** The battle's numbers: row 1 of the fight parameters with what the server sends for this battle. */
export interface BattleOptions {
  seed: number;
  isPvp?: boolean;
  /** Round limit; 0 or absent is 20. */
  round?: number;
  /** Attributes that grow every round from `round` on, so that long battles end. */
  duel?: { round: number; ext: ExtEntry[] };
  /** Rage that a skill costs and a normal attack gives. */
  mpUse: number;
  mpAdd: number;
  baseValue: number;
  /** Length of the role's skill rotation. */
  shenQiNum: number;
  hitRate: number;
  baseHitRate: number;
  criticalRate: number;
  baseCriticalRate: number;
  /** A plain factor on defence. */
  defRate: number;
  hurtMin: number;
  hurtMax: number;
  baseCritical: number;
  hurtBase: number;
  controlMin: number;
  controlMax: number;
}
