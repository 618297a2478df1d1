/** The random rolls of inner pills. */
import type { AttrNum, NeiDanEntry } from '@/cards/gear/gearTypes';
import { getNeiDanBasicDataByItemId, milestonesOf, randomAttrCount, randomPool } from '@/cards/gear/neiDan/neiDanRules';
import { type DrawFunction, getRandomItems, getRandomNum } from '@/core/math/random';

/** An attribute of the pill's pool that is not taken. */
export function rollAttr(pill: NeiDanEntry, taken: readonly AttrNum[], draw?: DrawFunction): AttrNum {
  const free = randomPool(pill).filter(([attr]) => !taken.some(({ id }) => id === attr));
  const [[id, num]] = getRandomItems(free, 1, draw);
  return { id, num };
}

/** Undefined for a pill that holds no peerless skill. */
export const rollSkill = ({ id }: NeiDanEntry, draw?: DrawFunction): number | undefined =>
  getRandomItems(getNeiDanBasicDataByItemId(id)?.wuShuangSkill ?? [], 1, draw)[0]?.[0];

/** Rolls whatever a pill of its star and level still lacks: random attributes, the choices of its milestones, a skill. */
export function completed(pill: NeiDanEntry, draw: DrawFunction = Math.random): NeiDanEntry {
  const [attrs, record] = [[...(pill.attrs ?? [])], [...(pill.record ?? [])]];
  while (attrs.length < randomAttrCount(pill)) attrs.push(rollAttr(pill, attrs, draw));
  const reached = milestonesOf(pill).filter(({ level }) => level <= (pill.lv ?? 0));
  while (record.length < reached.length) record.push(getRandomNum(0, attrs.length - 1, draw()));
  const skill = pill.skill ?? rollSkill(pill, draw);
  return { lv: 0, exp: 0, ...pill, attrs, record, ...(skill && { skill }) };
}
