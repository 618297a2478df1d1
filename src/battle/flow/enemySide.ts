import { EXlsName, getTxt, gxls } from '@/game';
import '@/battle/attributes/accessors';
import type { MonsterState, MonsterTeam, ResolvedTeam } from '@/battle/attributes/monsterAccessor';
import { parseJsonRecord } from '@/core/data/json';
import { getFightMonsterRole } from '@/core/data/monsterRole';
import { userMgr } from '@/player/userMgr';
import { ECardSimpleType, type FightSide } from './flowTypes';

/** A team without a level of its own follows the player's. Returns undefined for a value that names no team. */
export function resolveTeam(team: unknown): ResolvedTeam | undefined {
  const id = Number([team].flat()[0]);
  if (!gxls.getter.getByIdAndName(EXlsName.MONSTER_TEAM, id)) return undefined;
  return gxls.getter.transformMonsterTeam(team as MonsterTeam, { roleLv: userMgr.lv });
}

/** The name and card of a monster team's leader, and whether it is a boss. */
export function leaderOf(teamId: number): { id: number; name: string; cardId?: number; isBoss: boolean } {
  const id = gxls.getter.getBossId(teamId);
  const monster = gxls.getter.getByIdAndName(EXlsName.GLOBAL_MONSTER, id);
  const isBoss = gxls.getter.getByIdAndName(EXlsName.MONSTER_TEAM, teamId)?.isBoss === 1;
  return { id, name: getTxt(EXlsName.TXT_MONSTER, monster?.txtmonster), cardId: monster?.card, isBoss };
}

const monsterStates = (list: readonly Partial<MonsterState>[] = []): MonsterState[] =>
  list.map((state) => ({ ...state, id: state.id ?? 0 }));

/** A boss that stands alone is drawn as a large figure, every other team as cards. */
export function monsterSide(team: unknown, states?: readonly Partial<MonsterState>[]): FightSide | undefined {
  const resolved = resolveTeam(team);
  if (!resolved) return undefined;
  const [id, lv] = resolved;
  const cards = gxls.getter.getMonsterTeam(resolved, monsterStates(states));
  const { name, cardId, isBoss } = leaderOf(id);
  const icon = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, cardId)?.cardHeadCircle;
  return {
    role: {
      ...getFightMonsterRole(gxls.getter.calcICardsCE(cards)),
      name,
      lv,
      icon,
      ...(cardId && { model: { actor: cardId } }),
    },
    cards,
    simple: isBoss && cards.length === 1 ? ECardSimpleType.BOSS : ECardSimpleType.CARD,
  };
}

/** A side that the server sent as JSON. */
export function sideOfText(text: string | undefined): FightSide | undefined {
  const { role, cards, extEffects } = parseJsonRecord<FightSide>(text);
  return role && cards?.length ? { role, cards, extEffects, simple: ECardSimpleType.CARD } : undefined;
}
