/**
 * When a jade skill and a tool skill have the same type, only one applies in battle, so the screens mark such pairs.
 */
import type { SMCard } from '../../store/smCard';
import { isSkill, skillTypeOf } from '../fuBao/fuBaoRules';
import { cardSelfFaQiTypes } from './faQiRules';

export const clashYuFuInFaQi = (skill: number, card: SMCard): boolean =>
  cardSelfFaQiTypes(card).includes(skillTypeOf(skill) ?? 0);

export const clashFaQiInYuFu = (skill: number, { equipment }: SMCard): boolean =>
  equipment.some((piece) =>
    piece?.attrSkills?.some((entry) => isSkill(entry) && skillTypeOf(entry.id) === skillTypeOf(skill)),
  );
