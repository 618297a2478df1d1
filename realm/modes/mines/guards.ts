import type { ResolvedTeam } from '@/battle/attributes/monsterAccessor';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType, FormationLength } from '@/cards/formation/formationTypes';
import { placeByCareer } from '@/cards/formation/placeByCareer';
import { gxls } from '@/config/gxls';
import type { DrawFunction } from '@/core/math/random';
import type { MineKindRow } from '@/modes/mines/mineRows';
import { contest, type MonsterEntry, teamsOf } from '../../battle/contest';
import { candidatesOf, type Side, sideOf } from '../../cards/formation.system';
import type { Player } from '../../server/player';
import type { Slot } from './mines';

const { YFYK } = EFormationType;

/** A stand-in's best cards, shared out evenly. */
function standInTeams(player: Player, count: number): Side[] {
  const cards = candidatesOf(player.view.cards)
    .sort((a, b) => b.ce - a.ce)
    .slice(0, count * FormationLength);
  return Array.from({ length: count }, (_, team) => {
    const entries = placeByCareer(cards.filter((_card, index) => index % count === team));
    const { role, cards: placed } = sideOf(player, entries);
    return { role: { ...role, ce: gxls.getter.calcICardsCE(placed) }, cards: placed };
  }).filter((side) => side.cards.length);
}

/** The teams that somebody leads into a slot of this kind, or holds it with. */
export const minersTeams = (player: Player, { monsterTeam }: MineKindRow): Side[] =>
  player.standIn ? standInTeams(player, monsterTeam.length) : teamsOf(player, YFYK).slice(0, monsterTeam.length);

/** Each mark takes a part of the guards' hit points away, so persistence beats a stronger holder. */
function shareLeft({ defence }: Pick<Slot, 'defence'>): number {
  return 1 - (defence * (gxls.getter.getYyzcBaseConfig().overwhelmedRate ?? 0)) / 10_000;
}

function monstersOf({ monsterTeam }: MineKindRow, share: number): MonsterEntry[] {
  return monsterTeam.map((id) => {
    const team: ResolvedTeam = gxls.getter.getMonsterTeamById(id);
    const states = gxls.getter
      .getMonsterTeam(team)
      .map((card) => ({ id: card.id, curHp: Math.ceil(share * (card.baseAttr.hp ?? 0)) }));
    return { monsterTeam: team, monsterHpMpList: share < 1 ? states : [] };
  });
}

const weakened = (sides: readonly Side[], share: number): Side[] =>
  sides.map(({ role, cards }) => ({
    role,
    cards: cards.map((card) => {
      const curHp = Math.ceil(share * (card.baseAttr.hp ?? 0));
      return { ...card, opts: { ...card.opts, curHp } };
    }),
  }));

/** Fights for a slot with all teams that its kind admits. */
export function fightForSlot(
  own: readonly Side[],
  kind: MineKindRow,
  slot: Slot,
  holder: Player | undefined,
  draw?: DrawFunction,
) {
  const share = shareLeft(slot);
  const teams = holder ? minersTeams(holder, kind) : [];
  const guards = teams.length ? weakened(teams, share) : monstersOf(kind, share);
  const { battles, answer } = contest(EFightType.YFYK, own, guards, { draw });
  return { answer, isWon: !!battles.at(-1)?.result.win };
}
