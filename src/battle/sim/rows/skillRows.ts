import type { BattleAttr } from '../terms/attrName';
import type { BattleOptions } from '../terms/battleInput';
import type { ECampType, EHurtType } from '../terms/buffTerms';
import type {
  EEffectType as Effect,
  ESourceKey,
  ETargetType as Target,
  ETriggerType as Trigger,
} from '../terms/effectTerms';

/**
 * Rows of the tables that a battle's skills are made of. The types allow what the battle can carry out and little else;
 * content/battle/README.md shows an example of each kind. Rates and shares are in parts of 10000.
 */
declare module '@/config/tables' {
  interface Tables {
    skillBase: SkillRow;
    skillLv: SkillLevelRow;
    shenQiSkillLv: SkillLevelRow;
    buffBase: BuffRow;
    fightPara: FightParaRow;
    txtSkill: SkillTextRow;
    txtBuff: BuffTextRow;
  }
}

/** Triggers that mean something only with a threshold or a round. */
type ParameterTrigger =
  | Trigger.ROUND_X
  | Trigger.HP_LOWER
  | Trigger.CAMP_HP_LOWER
  | Trigger.CONDITION_HP_HIGHER
  | Trigger.CONDITION_HP_LOWER;

/** Conditions that count something, up to a limit. */
type CountingCondition = Trigger.CONDITION_DEBUFF | Trigger.CONDITION_MP;
type PlainCondition = Trigger.CONDITION_SKILL | Trigger.MULTI_TARGET;
type Condition = CountingCondition | PlainCondition | Trigger.CONDITION_HP_HIGHER | Trigger.CONDITION_HP_LOWER;

type TriggerCells =
  | { triggerType: ParameterTrigger; triggerParam: number }
  | {
      triggerType: Exclude<Trigger, ParameterTrigger | Trigger.IMMEDIATELY | Trigger.ALTER_ATTACK_HP_PER>;
      triggerParam?: never;
    };

type CountedTarget =
  | Target.RANDOM
  | Target.ENEMY_RANDOM
  | Target.HP_LOWEST
  | Target.ENEMY_HP_LOWEST
  | Target.HP_HIGHEST
  | Target.ENEMY_HP_HIGHEST
  | Target.ATTACK_LOWEST
  | Target.ENEMY_ATTACK_LOWEST
  | Target.ATTACK_HIGHEST
  | Target.ENEMY_ATTACK_HIGHEST
  | Target.DIED
  | Target.ENEMY_DIED;
type BuffTarget = Target.BUFF | Target.ENEMY_BUFF;
type CampTarget = Target.SELF_CAMP | Target.ENEMY_CAMP;
type CareerTarget = Target.SELF_CAREER | Target.ENEMY_CAREER;

/** Whom: counted rules take one target unless told otherwise. */
export type TargetCells =
  | { targetType: CountedTarget; targetCount?: number; targetExt?: never }
  | { targetType: BuffTarget; targetCount?: number; targetExt: Effect }
  | { targetType: CampTarget; targetCount?: never; targetExt: ECampType }
  | { targetType: CareerTarget; targetCount?: never; targetExt: number }
  | {
      targetType: Exclude<Target, CountedTarget | BuffTarget | CampTarget | CareerTarget>;
      targetCount?: never;
      targetExt?: never;
    };

/** Whether a value is flat or a percentage follows from its key: "attack" and "attackPer". */
export interface AttrCell {
  key: BattleAttr;
  value: number;
}

/** In a skill, "hp" and "mp" change current hit points and rage; below 1 in magnitude they are shares. */
export interface EntryCell extends AttrCell {
  chance?: number;
}

/** A buff that a skill places; the cells beside the target replace those of the buff's row. */
export type BuffCell = TargetCells & {
  id: number;
  chance?: number;
  effectCount?: number;
  value?: number;
  ext?: AttrCell[];
};

/** What the skill does, by its kind. Kinds without a case here act through `ext`, `extTarget` and `buffs` alone. */
type SkillEffectCells =
  | { effectType: Effect.ATTACK; value: number; hurtType: EHurtType; bloodRate?: number; key?: never }
  | {
      effectType: Effect.TREAT | Effect.REVIVAL;
      value: number;
      key?: Exclude<ESourceKey, ESourceKey.HARM | ESourceKey.CRITICAL_HARM>;
    }
  | { effectType: Effect.KILL_MARK; chance: number; value?: never; key?: never }
  | { effectType: Effect.CLEAR_BUFF; value: number | [level: number, count: number][]; key?: never }
  | { effectType: Effect.CLEAR_CONTROL; value: number; key?: never }
  /** Only critical damage can be limited: all other damage counts dodges in, which a limit would turn into blows. */
  | {
      effectType: Effect.EXT_ATTACK;
      value: number;
      key: ESourceKey.CRITICAL_HARM;
      limit?: { key: ESourceKey; value: number };
    }
  | { effectType: Effect.EXT_ATTACK; value: number; key: Exclude<ESourceKey, ESourceKey.CRITICAL_HARM>; limit?: never }
  | {
      effectType: Exclude<
        Effect,
        | Effect.ATTACK
        | Effect.TREAT
        | Effect.REVIVAL
        | Effect.KILL_MARK
        | Effect.CLEAR_BUFF
        | Effect.CLEAR_CONTROL
        | Effect.EXT_ATTACK
      >;
      /** The largest multiplier of a condition that counts. */
      limit?: { value: number };
      value?: never;
      key?: never;
    };

/** A skill, whatever its level. */
export type SkillRow = TriggerCells &
  TargetCells &
  SkillEffectCells & {
    id: number;
    chance?: number;
    /** How often in a battle. */
    effectCount?: number;
    /** On the skill's owner. With a condition as trigger: what it adds to attacks that meet it. */
    ext?: EntryCell[];
    /** On others. */
    extTarget?: (EntryCell & TargetCells)[];
    buffs?: BuffCell[];
    /** Combat power. */
    ce?: number;

    /** How it is told and shown. */
    txtSkill?: number;
    /** Rows of SKILL_PERFORM; a skill without any is shown together with what happened before it. */
    performs?: [performs: number[]];
    /** The same in spite of its performances. */
    hide?: boolean;
    /** The card's big skill, shown with its picture. */
    isSkill?: boolean;
    /** How the caster moves. */
    actionType?: number;
    floatIcon?: string;
    skillType?: number;
    /** Artifacts: the buff that their screens explain. */
    subBuff?: number;
  };

/** What a skill's level changes. The highest level whose demands are met holds. */
export interface SkillLevelRow {
  id: number;
  /** The skill. */
  uniqueId: number;
  level: number;
  starUnlock?: number;
  levelUnlock?: number;
  txtSkill?: number;

  value?: number;
  chance?: number;
  effectCount?: number;
  targetCount?: number;
  bloodRate?: number;
  ext?: EntryCell[];
  extTarget?: (EntryCell & TargetCells)[];
  buffs?: BuffCell[];
  ce?: number;
}

type Control = Effect.DIZZINESS | Effect.TRAMMEL | Effect.SILENT | Effect.CONFUSION | Effect.EXILE;
type Ticking = Effect.POISON | Effect.BURN | Effect.HARM_MARK;
type RoundTrigger =
  | Trigger.ROUND_START
  | Trigger.SINGULAR_START
  | Trigger.DUAL_START
  | Trigger.ROUND_END
  | Trigger.SINGULAR_END
  | Trigger.DUAL_END
  | Trigger.IMMEDIATELY;

/** What the buff does, by its kind. Without a trigger it acts once, when it is placed. */
type BuffEffectCells =
  | { effectType: Effect.ATTR | Effect.ACTIVE_ATTR; ext: AttrCell[] }
  /** Control can be resisted, so it never holds without a chance. */
  | { effectType: Control; chance: number }
  /** `ext`: the share of the caster's attribute, negative for damage. */
  | { effectType: Ticking; triggerType: RoundTrigger; ext: [AttrCell]; chance: number }
  | { effectType: Effect.TREAT; triggerType: RoundTrigger; value: number; key?: ESourceKey }
  | { effectType: Effect.SHIELD; ext: [AttrCell] }
  | { effectType: Effect.REFLECT; value: number }
  /** Damage is cut down to this value … */
  | { effectType: Effect.HARM_DECR; triggerType?: never; value: number; key: ESourceKey }
  /** … or what exceeds a share of maximum hit points is cut by a plain factor. */
  | { effectType: Effect.HARM_DECR; triggerType: Trigger.ALTER_ATTACK_HP_PER; triggerParam: number; value: number }
  /** A mark that other effects look for, or a condition that holds while the buff does. */
  | {
      effectType: Exclude<
        Effect,
        | Effect.ATTR
        | Effect.ACTIVE_ATTR
        | Control
        | Ticking
        | Effect.TREAT
        | Effect.SHIELD
        | Effect.REFLECT
        | Effect.HARM_DECR
      >;
      triggerType?: Condition;
      triggerParam?: number;
      ext?: AttrCell[];
      limit?: { value: number };
    };

/** A buff. Who gets it stands in the skill that places it. */
export type BuffRow = BuffEffectCells & {
  id: number;
  /** How many rounds, turns (control) or runs (damage over time at a round's start) it lasts; absent is for good. */
  effectCount?: number;
  /** Above 0 a benefit, below 0 a harm; clearing effects name a level. */
  clearLevel?: number;
  /** How many of it one card may hold; 1 when absent. */
  duplicateCount?: number;

  /** How it is told and shown. */
  txtBuff?: number;
  txtGroupBuff?: number;
  icon?: string;
  anim?: string;
  spine?: string;
  flip?: boolean;
  hide?: boolean;
  actionType?: number;
};

/** Row 1 holds the numbers of every battle. */
export interface FightParaRow extends Omit<BattleOptions, 'seed' | 'isPvp' | 'round' | 'duel'> {
  id: number;
}

export interface SkillTextRow {
  id: number;
  name: string;
  _desc: string;
  icon?: string;
  /** What kind of skill it is. */
  features?: string;
  /** Floats over the caster when the skill runs. */
  show?: string;
  /** Tags. */
  the1?: string;
  the2?: string;
  the3?: string;
  /** What the buffs do that the description names. */
  buffdesc1?: string;
  buffdesc2?: string;
  buffdesc3?: string;
  buffdesc4?: string;
  buffdesc5?: string;
}

export interface BuffTextRow {
  id: number;
  name: string;
  _desc: string;
  /** Floats over the holder. */
  show?: string;
}
