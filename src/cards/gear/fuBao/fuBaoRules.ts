/** Rolling, recasting and quenching jades. Client and realm share these rules. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { type DrawFunction, getRandomNum } from '@/core/math/random';
import type { JadeRow } from '../gearRows';
import type { EquipmentEntry, RolledEntry } from '../gearTypes';
import { rerolled } from '../locks';

export const MAX_QUENCH = 3;
export const LUCKY_PICKS = 3;

export const jadeRowOf = (id: number | undefined): JadeRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.JADE_BASE, id);
export const isSkill = ({ num }: RolledEntry): boolean => !num;

/** Skills of one type don't add up on a card. */
export const skillTypeOf = (skill: number): number | undefined =>
  gxls.getter.getByIdAndName(EXlsName.SKILLS_EXT, gxls.getter.battleSkillOf(skill)[0])?.type;

/** The skills of a group that jades roll, or those of another page of the compendium. */
export const skillsOfGroup = (group: number | undefined, tuJianType = 1): number[] =>
  (gxls.getter.getTempByIdAndName(EXlsName.TEMP_PASSIVE_SKILL_BASE, group ?? 0) ?? [])
    .filter(({ TuJiantype }) => TuJiantype === tuJianType)
    .map(({ id }) => id);

/** For each skill of a jade, the groups that it is drawn from. */
export const skillGroupsOf = (row: JadeRow): number[][] =>
  [row.passiveSkill1, row.passiveSkill2, row.passiveSkill3, row.passiveSkill4].flatMap((cell) =>
    cell ? [typeof cell === 'number' ? [cell] : cell[0]] : [],
  );

export function recastCost(row: JadeRow, locks: number): Goods[] {
  const second = locks ? gxls.getter.arrayMultiplyByTimes(row.lockRecastSpend, locks) : (row.unlockRecastSpend ?? []);
  return [...(row.recastSpend ?? []).slice(0, 1), ...second.slice(0, 1)];
}

/** Whether the next recast is the lucky one. A locked skill postpones it. */
export function isLucky({ id, recastNum = 0, attrSkills = [] }: EquipmentEntry, locks: readonly number[]): boolean {
  return (
    recastNum >= (jadeRowOf(id)?.luckyTime || Infinity) && !locks.some((position) => isSkill(attrSkills[position]))
  );
}

const nextGradeOf = (skill: number): number =>
  gxls.getter.getByIdAndName(EXlsName.PASSIVE_SKILL_BASE, skill)?.nextId ?? skill;

/** The entries after a quench from `level`, which raises the first skill from level 1 and the second from level 2. */
export function withRaisedSkill(entries: readonly RolledEntry[], level: number): RolledEntry[] {
  const raised = entries.filter(isSkill)[level - 1];
  return entries.map((entry) => (entry === raised ? { id: nextGradeOf(entry.id) } : entry));
}

/** One of the candidates that are still free, or of all if none is. */
function pick<T>(candidates: readonly T[], isFree: (candidate: T) => boolean, draw: DrawFunction): T {
  const list = candidates.some(isFree) ? candidates.filter(isFree) : candidates;
  return list[getRandomNum(0, list.length - 1, draw())];
}

/** A jade's second attribute is a high one, if it has such; the others are common. */
export function rollAttr(
  row: JadeRow,
  index: number,
  taken: readonly RolledEntry[],
  draw: DrawFunction = Math.random,
): RolledEntry {
  const pool = index === 1 && row.highProperties?.length ? row.highProperties : row.commonProperties;
  const [id, min, max] = pick(pool, ([attribute]) => !taken.some((entry) => entry.num && entry.id === attribute), draw);
  return { id, num: getRandomNum(min, max, draw()) };
}

/** New entries for all positions that are not locked. Skills come from `picks` if given, and keep their quenching. */
export function rollEntries(
  { id, attrSkills = [], quenchingNum = 0 }: EquipmentEntry,
  locks: readonly number[],
  { picks, draw = Math.random }: { picks?: readonly number[]; draw?: DrawFunction } = {},
): RolledEntry[] {
  const row = jadeRowOf(id);
  if (!row) return attrSkills;
  return rerolled(attrSkills, locks, (position, taken) => {
    const kind = isSkill(attrSkills[position]);
    const index = attrSkills.slice(0, position).filter((entry) => isSkill(entry) === kind).length;
    if (!kind) return rollAttr(row, index, taken, draw);
    const types = taken.filter(isSkill).map((entry) => skillTypeOf(entry.id));
    const pool = picks ?? skillGroupsOf(row)[index].flatMap((group) => skillsOfGroup(group));
    const skill = pick(pool, (each) => !types.includes(skillTypeOf(each)), draw);
    return { id: quenchingNum >= index + 2 ? nextGradeOf(skill) : skill };
  });
}

/** The entries of a new jade. */
export function firstEntries(id: number, draw?: DrawFunction): RolledEntry[] {
  const row = jadeRowOf(id);
  const attrs = Array.from({ length: row?.highProperties?.length ? 2 : 1 }, () => ({ id: 0, num: 1 }));
  const skills = row ? skillGroupsOf(row).map(() => ({ id: 0 })) : [];
  return row ? rollEntries({ id, attrSkills: [...attrs, ...skills] }, [], { draw }) : [];
}

export function scoreOf(entries: readonly RolledEntry[]): number {
  const { getter } = gxls;
  const attributes = {};
  getter.addAttrsByXlsGoods(
    entries.flatMap(({ id, num }): Goods[] => (num ? [[id, num]] : [])),
    attributes,
  );
  const skills = entries.filter(isSkill).flatMap(({ id }) => getter.battleSkillOf(id));
  return skills.reduce((sum, skill) => sum + getter.powerOfSkill(skill), getter.calcScore(attributes));
}
