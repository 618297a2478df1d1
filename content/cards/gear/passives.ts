/** The skills of jades and magic tools. A tool's level and a jade's quenching pick the grade of a kind. */
import { ETargetType as T } from '@/battle/sim/terms/effectTerms';
import { EXlsName } from '@/config/xlsName';
import { idsOf } from '../../ids';
import { range } from '../../numbers';
import { t, table } from '../../table';
import { gearSkills, inflicts, mends, raises } from './gearSkills';
import { graded, type SkillKind } from './gradedSkills';

const id = idsOf('gear');
export const GRADES = 5;

/** Four kinds in each of the groups attack, defence, support and control. `tool` is the tool that grants the skill. */
export const passiveKinds: (SkillKind & { number: number; tool: string; toolIcon: string })[] = [
  { number: 0, name: t('破军', 'Vanguard'), desc: t('伤害提高{v}', 'Deals {v} more damage'), icon: 'sword-brandish.ember', first: 4, step: 2, effect: raises('harmIncr'), tool: t('破军鼓', 'War drum'), toolIcon: 'drum.ember' },
  { number: 1, name: t('贯心', 'True aim'), desc: t('暴击提高{v}', 'Critical chance +{v}'), icon: 'target-arrows.ember', first: 5, step: 2, effect: raises('criticalPer'), tool: t('照心镜', 'Heart mirror'), toolIcon: 'mirror-mirror.ember' },
  { number: 2, name: t('裂石', 'Stonecleaver'), desc: t('暴击伤害提高{v}', 'Critical damage +{v}'), icon: 'anvil-impact.ember', first: 12, step: 5, effect: raises('criticalIncr'), tool: t('开山印', 'Mountain seal'), toolIcon: 'stamper.ember' },
  { number: 3, name: t('通神', 'Inspired'), desc: t('神通伤害提高{v}', 'Its skill deals {v} more'), icon: 'lightning-arc.ember', first: 6, step: 3, effect: raises('skillIncr'), tool: t('天书残卷', 'Heavenly scroll'), toolIcon: 'tied-scroll.ember' },

  { number: 4, name: t('玄甲', 'Dark shell'), desc: t('所受伤害降低{v}', 'Takes {v} less damage'), icon: 'turtle-shell.azure', first: 4, step: 2, effect: raises('harmDecr'), tool: t('玲珑塔', 'Little pagoda'), toolIcon: 'pagoda.azure' },
  { number: 5, name: t('磐石', 'Bedrock'), desc: t('物防与法防提高{v}', 'Both defences +{v}'), icon: 'stone-pile.azure', first: 8, step: 4, effect: raises('defPer', 'mDefPer'), tool: t('镇岳钟', 'Temple bell'), toolIcon: 'ringing-bell.azure' },
  { number: 6, name: t('流云', 'Cloudstep'), desc: t('闪避提高{v}', 'Dodge +{v}'), icon: 'feather.azure', first: 3, step: 2, effect: raises('missPer'), tool: t('芭蕉扇', 'Palm fan'), toolIcon: 'handheld-fan.azure' },
  { number: 7, name: t('御法', 'Spellward'), desc: t('所受神通伤害降低{v}', 'Takes {v} less from skills'), icon: 'shield-echoes.azure', first: 6, step: 3, effect: raises('skillDecr'), tool: t('青罗伞', 'Silk parasol'), toolIcon: 'umbrella.azure' },

  { number: 8, name: t('妙手', 'Gifted hands'), desc: t('治疗提高{v}', 'Heals {v} more'), icon: 'healing.jade', first: 8, step: 4, effect: raises('treatIncr'), tool: t('药王壶', "Healer's jug"), toolIcon: 'jug.jade' },
  { number: 9, name: t('长生', 'Long life'), desc: t('生命提高{v}', 'Health +{v}'), icon: 'heart-plus.jade', first: 5, step: 3, effect: raises('hpPer'), tool: t('长明灯', 'Undying lamp'), toolIcon: 'lantern-flame.jade' },
  { number: 10, name: t('吐纳', 'Deep breath'), desc: t('每回合恢复{v}攻击的生命', 'Regains {v} of its attack each round'), icon: 'meditation.jade', first: 20, step: 10, effect: mends(T.SELF), tool: t('安神香', 'Calming incense'), toolIcon: 'incense.jade' },
  { number: 11, name: t('甘霖', 'Sweet rain'), desc: t('每回合以{v}攻击治疗最弱队友', 'Heals the weakest ally for {v} each round'), icon: 'lotus-flower.jade', first: 16, step: 8, effect: mends(T.HP_LOWEST), tool: t('唤雨螺', 'Rain conch'), toolIcon: 'spiral-shell.jade' },

  { number: 12, name: t('震魂', 'Concussion'), desc: t('攻击时{v}概率眩晕目标', '{v} chance to stun on attack'), icon: 'knocked-out-stars.violet', first: 4, step: 2, effect: inflicts(1), tool: t('落魂锣', 'Soul gong'), toolIcon: 'gong.violet' },
  { number: 13, name: t('缄口', 'Hush'), desc: t('攻击时{v}概率沉默目标', '{v} chance to silence on attack'), icon: 'silence.violet', first: 5, step: 2, effect: inflicts(3), tool: t('无声笛', 'Silent flute'), toolIcon: 'flute.violet' },
  { number: 14, name: t('缚灵', 'Snare'), desc: t('攻击时{v}概率禁锢目标', '{v} chance to root on attack'), icon: 'root-tip.violet', first: 6, step: 3, effect: inflicts(2), tool: t('捆仙索', 'Binding rope'), toolIcon: 'rope-coil.violet' },
  { number: 15, name: t('蚀骨', 'Sapping'), desc: t('攻击时{v}概率使目标虚弱', '{v} chance to weaken on attack'), icon: 'broken-arrow.violet', first: 12, step: 6, effect: inflicts(44), tool: t('流光漏', 'Glass of hours'), toolIcon: 'hourglass.violet' },
]; // prettier-ignore

/** The skill of a kind's number at a grade from 1. */
export const passiveOf = (kind: number, grade: number): number => id(10000 + 10 * kind + grade);

const passives = passiveKinds.flatMap((kind) =>
  range(1, GRADES).map((grade) => graded(kind, { id: passiveOf(kind.number, grade), type: kind.number + 1, grade })),
);

export default [
  ...gearSkills(passives),
  table(
    EXlsName.PASSIVE_SKILL_BASE,
    passives.map(({ id, type, priority: grade }) => ({
      id,
      skillBuff: id,
      txtSkill: id,
      type: Math.ceil(type / 4),
      TuJiantype: grade === 1 ? 1 : 2,
      ...(grade < GRADES && { nextId: id + 1 }),
    })),
    { skillBuff: EXlsName.SKILL_BASE, nextId: EXlsName.PASSIVE_SKILL_BASE },
  ),
];
