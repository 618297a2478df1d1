import './accessors';
import { gxls } from '@/config/gxls';
import { getFightMonsterRole } from '@/core/data/monsterRole';
import type { CardRecord, RoleRecord, TeamRecord } from '../sim/terms/battleInput';
import type { MonsterState, MonsterTeam } from './monsterAccessor';

/**
 * Builds one side of a battle from its cards, its role and the cards' camp bonuses. `extraEffects` are appended last.
 */
export function battleTeam(cards: CardRecord[], role?: RoleRecord, extraEffects: readonly number[] = []): TeamRecord {
  const { getter } = gxls;
  const effects = [...getter.getCampEffects(cards), ...extraEffects];
  return { cards, role: role && { ...role }, campEffects: effects.map((id) => getter.parseSkillConfig(id)) };
}

/** Builds a monster side, which has no player. */
export function monsterBattleTeam(team: MonsterTeam, states?: readonly MonsterState[]): TeamRecord {
  const cards = gxls.getter.getMonsterTeam(team, states);
  return battleTeam(cards, getFightMonsterRole(gxls.getter.calcICardsCE(cards)));
}
