import './accessors';
import { gxls } from '@/config/gxls';
import { getFightMonsterRole } from '@/core/data/monsterRole';
import type { CardRecord, RoleRecord, TeamRecord } from '../sim/terms/battleInput';
import type { MonsterState, MonsterTeam } from './monsterAccessor';

/** A side ready for battle: its cards, its role, and what the camps of its cards give it; further effects come last. */
export function battleTeam(cards: CardRecord[], role?: RoleRecord, extraEffects: readonly number[] = []): TeamRecord {
  const { getter } = gxls;
  const effects = [...getter.getCampEffects(cards), ...extraEffects];
  return { cards, role: role && { ...role }, campEffects: effects.map((id) => getter.parseSkillConfig(id)) };
}

/** A team of monsters, behind whom stands nobody. */
export function monsterBattleTeam(team: MonsterTeam, states?: readonly MonsterState[]): TeamRecord {
  const cards = gxls.getter.getMonsterTeam(team, states);
  return battleTeam(cards, getFightMonsterRole(gxls.getter.calcICardsCE(cards)));
}
