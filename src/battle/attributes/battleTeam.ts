import { gxls } from '@/config/gxls';
import type { CardRecord, RoleRecord, TeamRecord } from '../sim/terms/battleInput';

/** A side ready for battle: its cards, its role, and what the camps of its cards give it; further effects come last. */
export function battleTeam(cards: CardRecord[], role?: RoleRecord, extraEffects: readonly number[] = []): TeamRecord {
  const { getter } = gxls;
  const effects = [...getter.getCampEffects(cards), ...extraEffects];
  return { cards, role: role && { ...role }, campEffects: effects.map((id) => getter.parseSkillConfig(id)) };
}
