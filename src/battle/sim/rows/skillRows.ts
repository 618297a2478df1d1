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

/** The targeting cells. Rules that take a count default to one target. */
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

/** The cells of each kind of skill. Kinds not listed here act only through `ext`, `extTarget` and `buffs`. */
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
  /** Only critical damage can be limited. Other damage includes dodge codes, which a limit would turn into hits. */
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
      /** The maximum multiplier of a counting condition. */
      limit?: { value: number };
      value?: never;
      key?: never;
    };

/** A skill's base row, which applies at every level. */
export type SkillRow = TriggerCells &
  TargetCells &
  SkillEffectCells & {
    id: number;
    chance?: number;
    /** The maximum number of uses per battle. */
    effectCount?: number;
    /** Entries applied to the skill's owner. If the trigger is a condition, they apply to attacks that satisfy it. */
    ext?: EntryCell[];
    /** Entries applied to other targets. */
    extTarget?: (EntryCell & TargetCells)[];
    buffs?: BuffCell[];
    /** Combat power. */
    ce?: number;

    /** The skill's text row. The fields from here on affect presentation only. */
    txtSkill?: number;
    /** Rows of SKILL_PERFORM; a skill without any is shown together with what happened before it. */
    performs?: [performs: number[]];
    /** Merges the skill into the previous action's playback even if it has performances. */
    hide?: boolean;
    /** The card's big skill, shown with its picture. */
    isSkill?: boolean;
    /** How the caster moves. */
    actionType?: number;
    floatIcon?: string;
    skillType?: number;
    /** For an artifact's skill, the buff that its screens describe. */
    subBuff?: number;
  };

/** The overrides of one skill level. The highest level whose requirements are met applies. */
export interface SkillLevelRow {
  id: number;
  /** The id of the skill that this level belongs to. */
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

/** The cells of each kind of buff. A buff without a trigger acts once, when it is placed. */
type BuffEffectCells =
  | { effectType: Effect.ATTR | Effect.ACTIVE_ATTR; ext: AttrCell[] }
  /** Control can be resisted, so it needs a chance. */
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
  /** A marker that other effects check, or a condition that lasts as long as the buff. */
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

/** A buff's row. Its targets are set by the skill that places it. */
export type BuffRow = BuffEffectCells & {
  id: number;
  /** The duration in rounds, in turns for control, or in ticks for damage at a round's start. Permanent if omitted. */
  effectCount?: number;
  /** Positive for a beneficial buff, negative for a harmful one. Cleansing effects specify the level they clear. */
  clearLevel?: number;
  /** The maximum number of stacks on one card. Defaults to 1. */
  duplicateCount?: number;

  /** The buff's text row. The fields from here on affect presentation only. */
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
  /** A short label for the kind of skill. */
  features?: string;
  /** Floats over the caster when the skill runs. */
  show?: string;
  /** Tags. */
  the1?: string;
  the2?: string;
  the3?: string;
  /** Explanations of the buffs that the description mentions. */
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
