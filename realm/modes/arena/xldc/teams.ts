import { type FormationEntry, FormationLength } from '@/cards/formation/formationTypes';
import { placeByCareer } from '@/cards/formation/placeByCareer';
import { teamOf } from '@/cards/formation/teamOf';
import type { CardItem } from '@/cards/store/cardItem';
import { FORMATION, openSlots, TEAMS } from '@/modes/arena/xldc/xldcRules';
import { candidatesOf, cardAt, formationOf, powerOf, type Side, sideOf } from '../../../cards/formation.system';
import { profileOf } from '../../../player/profile';
import type { Player } from '../../../server/player';
import { placeOf } from '../../../social/rankings';
import { LADDER, scoreOf } from './ladder';

/** The ways to share cards out, strongest first: three equal teams, or the best cards together in one of them. */
const WAYS: ((index: number, perTeam: number) => number)[] = [
  (index) => index % TEAMS,
  (index, perTeam) => Math.floor(index / perTeam),
  (index, perTeam) => TEAMS - 1 - Math.floor(index / perTeam),
  (index, perTeam) => (1 + Math.floor(index / perTeam)) % TEAMS,
];

/** Three teams out of these cards. `way` varies how the strong ones are shared out. */
export function threeTeams(cards: readonly CardItem[], way = 0): FormationEntry[] {
  const candidates = candidatesOf(cards)
    .sort((a, b) => b.ce - a.ce)
    .slice(0, TEAMS * openSlots().length);
  const perTeam = Math.ceil(candidates.length / TEAMS);
  const teamFor = WAYS[way % WAYS.length]!;
  const blocked = Array.from({ length: FormationLength }, (_, at) => at + 1).filter((at) => !openSlots().includes(at));
  return Array.from({ length: TEAMS }, (_, team) =>
    placeByCareer(
      candidates.filter((_card, index) => teamFor(index, perTeam) === team),
      { blocked },
    ).map((entry) => ({ ...entry, position: entry.position + team * FormationLength })),
  ).flat();
}

/** The player's ladder formation. Stand-ins arrange theirs when somebody looks, and again after gaining cards. */
export function ladderFormation(player: Player): readonly FormationEntry[] {
  const { standIn, view } = player;
  const size = Math.min(view.cards.length, TEAMS * openSlots().length);
  if (standIn && view.formations[FORMATION]?.length !== size)
    player.data.formations[FORMATION] = threeTeams(view.cards, standIn.index);
  return formationOf(player, FORMATION);
}

const teamsOf = (player: Player) => Array.from({ length: TEAMS }, (_, team) => teamOf(ladderFormation(player), team));

/** The three teams as they fight, or undefined if one of them is empty. The leader of each has its team's power. */
export function ladderSides(player: Player): Side[] | undefined {
  const sides = teamsOf(player).map((entries) => {
    const { role, cards } = sideOf(player, entries);
    return { role: { ...role, ce: powerOf(player, entries) }, cards };
  });
  return sides.every(({ cards }) => cards.length) ? sides : undefined;
}

/** How the ladder shows a player. */
export function rivalOf(player: Player) {
  const teams = teamsOf(player).map((entries) => ({
    ce: powerOf(player, entries),
    formations: entries
      .toSorted((a, b) => a.position - b.position)
      .flatMap((entry) => {
        const card = cardAt(player, entry);
        return card ? [{ id: card.id, lv: card.lv, star: card.star, position: entry.position }] : [];
      }),
  }));
  return {
    rank: Math.max(0, placeOf(player, LADDER).rank),
    score: scoreOf(player),
    ce: teams.reduce((sum, { ce }) => sum + ce, 0),
    userInfo: profileOf(player),
    teams,
  };
}
