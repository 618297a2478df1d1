import { hasEnoughSpends } from '@/game';
import { faQiGetSkillXls } from '../../cardValues';
import type { SMCard } from '../../store/smCard';
import type { FaQiEntry } from '../gearTypes';
import { type SkillLook, skillLook } from '../kit';
import { faQiCandidates, faQiSlotsOf, faQiUnlockCost } from './faQiRules';

export const toolLook = (tool: FaQiEntry): SkillLook => skillLook(faQiGetSkillXls(tool)?.txtSkill);

/** Whether the player can pay for activating a tool. With `tells`, a tip names what is missing. */
export const checkFaQiUnlock = (id: number, tells = false): boolean => hasEnoughSpends(faQiUnlockCost(id), tells);

export const canUnlockFaQi = (card: SMCard): boolean =>
  faQiSlotsOf(card).some((star, idx) => card.star >= star && !card.faQi[idx]?.id) &&
  faQiCandidates(card).some((id) => checkFaQiUnlock(id));
