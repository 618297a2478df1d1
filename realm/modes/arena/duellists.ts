/** The arena's stand-ins, who duel each other and the players. */
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { seasonSchedule } from '@/modes/arena/arenaRules';
import { keepBattle } from '../../battle/fightRecords.system';
import { simulate } from '../../battle/simulate';
import { formationOf, sideOf } from '../../cards/formation.system';
import { groupOf } from '../../server/gameServers';
import { type Hour, liveOn } from '../../server/life';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { standingsOf } from '../../social/rankings';
import { boardOf, joinSeason, scoreDuel } from './duels';
import { rivalryDeeds, type SeasonGroup } from './rivalry';

declare module '../../server/system' {
  interface SharedRecords {
    arenaGroups: Record<number, SeasonGroup>;
  }
}

function challenge(rival: Player, player: Player, { ts, draw }: Hour): void {
  const attacker = sideOf(rival, formationOf(rival));
  const defender = sideOf(player, formationOf(player, EFormationType.PVP));
  if (!attacker.cards.length || !defender.cards.length) return;
  const seeds = 1 + Math.floor(draw() * 0x7ffffffe);
  const battle = simulate(EFightType.LI_LIAN, attacker, defender, { seeds, isPvp: true });
  const sides = scoreDuel(rival, player, battle.result.win);
  keepBattle(player.realm, player.uid, battle, { sides, hasReplay: false, ts });
}

const deeds = rivalryDeeds({
  schedule: seasonSchedule,
  phase: 'season',
  duellistsOf: (realm, sid) =>
    standingsOf({ realm, sid }, boardOf({ realm, sid })).map(({ id }) => realm.character(id)!),
  hoursPerDuel: 6,
  reach: 5,
  // This makes two or three duels a day.
  challenged: 0.17,
  score: scoreDuel,
  challenge,
});

/** The arena's group of this server, with everything that its stand-ins have done until now. */
export function livingArena(realm: Realm, id: number, until?: number): SeasonGroup | undefined {
  const group = realm.record('arenaGroups')[id];
  if (group) liveOn(realm, group, deeds, until);
  return group;
}

/** The stand-ins have acted until now when a player looks at the arena, and cost nothing before. */
export function enterArena(player: Player): void {
  livingArena(player.realm, groupOf(player.sid)[0]!);
  joinSeason(player);
}
