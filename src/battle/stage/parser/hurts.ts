/** These functions work out a record's effect on each of its targets. */
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EEffectType, ETriggerType } from '../../sim/terms/effectTerms';
import { EAttackValue, EFightDetailType, type ReportRecord, type ReportTarget } from '../../sim/terms/reportTerms';
import { CardActor } from '../actors/actor';
import { type HitEntry, HitType, StatusTriggerType } from '../actors/changes';
import { fightActor } from '../actors/fightActor';
import { FightPriority, formatPos } from '../layout';
import { campType } from '../stageTypes';

const outcomes: Record<number, HitType | undefined> = {
  [EAttackValue.NONE]: HitType.NONE,
  [EAttackValue.MISSED]: HitType.MISSED,
  [EAttackValue.NON_HARM]: HitType.NON_HARM,
  [EAttackValue.KILL]: HitType.KILL,
};

const byBuff: Partial<Record<EEffectType, HitType>> = {
  [EEffectType.POISON]: HitType.POISON,
  [EEffectType.BURN]: HitType.BURN,
  [EEffectType.REFLECT]: HitType.REFLECT,
  [EEffectType.GUARD]: HitType.GUARD,
};

const byTrigger: Partial<Record<ETriggerType, HitType>> = {
  [ETriggerType.ATTACKED_TRIGGER]: HitType.ATTACK_BACK,
  [ETriggerType.SKILLED_TRIGGER]: HitType.ATTACK_BACK,
  [ETriggerType.ATTACK_TRIGGER]: HitType.FOLLOW_ATTACK,
  [ETriggerType.SKILL_TRIGGER]: HitType.FOLLOW_ATTACK,
};

const statuses: Partial<Record<EFightDetailType, StatusTriggerType>> = {
  [EFightDetailType.MP]: StatusTriggerType.MP,
  [EFightDetailType.TREAT]: StatusTriggerType.HP,
  [EFightDetailType.ATTACK]: StatusTriggerType.HP,
  [EFightDetailType.HP]: StatusTriggerType.ORIGIN_HP,
  [EFightDetailType.REVIVAL]: StatusTriggerType.REVIVAL,
};

/** The kind of status change that a kind of record is. */
export const parseStatus = (type: EFightDetailType): StatusTriggerType => statuses[type] ?? StatusTriggerType.NONE;

export function parseDamageType({ id, type }: ReportRecord, { value, isCritical }: ReportTarget): HitType {
  const outcome = type === EFightDetailType.ATTACK || type === EFightDetailType.HP ? outcomes[value] : undefined;
  if (outcome !== undefined) return outcome;
  if (type === EFightDetailType.TREAT && value === EAttackValue.NON_TREAT) return HitType.NON_TREAT;
  const buff = gxls.getter.getByIdAndName(EXlsName.BUFF_BASE, id);
  const skill = gxls.getter.parseSkillBase(id);
  const special = buff ? byBuff[buff.effectType] : skill && byTrigger[skill.triggerType];
  return special ?? (isCritical ? HitType.CRITICAL : HitType.NORMAL);
}

export interface Hurt extends Omit<HitEntry, 'value'> {
  card: CardActor;
  value: number;
}

/** One entry for each card among the record's targets. */
export function parseHurtsInfo(record: ReportRecord): Hurt[] {
  return record.targets.flatMap((target) => {
    const card = fightActor.get(target.id, campType(target.isSelf));
    if (!card) throw new Error('[FIGHT] >PARSE-SKILL-TARGET:actor can not fund');
    if (!(card instanceof CardActor)) return [];
    const { id, camp, slot, simple } = card;
    const { value, finalValue } = target;
    const pos = formatPos(slot, camp, simple, true);
    return {
      card,
      id,
      camp,
      pos,
      value,
      finalValue,
      type: parseDamageType(record, target),
      priority: FightPriority.EFFECT,
    };
  });
}

/**
 * Splits an amount into whole parts that add up to it. An amount too small to split, as the codes for a dodge or a kill
 * are, goes to the last part alone.
 */
export function splitHurtNum(value: number | undefined, count: number): (number | undefined)[] {
  const isSplit = value !== undefined && Math.abs(value) > Math.max(count, EAttackValue.KILL);
  const each = isSplit ? Math.trunc(value / count) : undefined;
  const last = value === undefined ? undefined : value - (each ?? 0) * (count - 1);
  return [...Array.from({ length: count - 1 }, () => each), last];
}
