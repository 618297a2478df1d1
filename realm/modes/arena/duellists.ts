/** The arena's stand-ins, who duel each other and the players. */
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { ERankingType } from '@/core/constants/rankings';
import { seasonSchedule } from '@/modes/arena/arenaRules';
import { keepBattle } from '../../battle/fightRecords.system';
import { simulate } from '../../battle/simulate';
import { formationOf, sideOf } from '../../cards/formation.system';
import { groupOf } from '../../server/gameServers';
import type { Hour } from '../../server/life';
import type { Player } from '../../server/player';
import { SharedRound } from '../../server/sharedRounds';
import { clearRanking, standingsOf } from '../../social/rankings';
import { boardOf, joinSeason, scoreDuel, setDuelScore, STAND_IN_LEVEL } from './duels';
import { rivalryDeeds, type SeasonGroup } from './rivalry';

declare module '../../server/system' {
  interface SharedRecords {
    arenaGroups: Record<number, SeasonGroup>;
  }
}

function challenge(rival: Player, player: Player, { draw }: Hour): void {
  const attacker = sideOf(rival, formationOf(rival));
  const defender = sideOf(player, formationOf(player, EFormationType.PVP));
  if (!attacker.cards.length || !defender.cards.length) return;
  const seeds = 1 + Math.floor(draw() * 0x7ffffffe);
  const battle = simulate(EFightType.LI_LIAN, attacker, defender, { seeds, isPvp: true });
  const sides = scoreDuel(rival, player, battle.result.win);
  keepBattle(player.realm, player.uid, battle, { sides, hasReplay: false });
}

export const duellistsDeeds = rivalryDeeds({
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

/** Everybody begins a season anew; stand-ins begin with a lead by their level. */
export const arenaSeason = new SharedRound<SeasonGroup, 'season' | 'rest'>({
  savedAt: (id) => ['arenaGroups', id],
  spanAt: seasonSchedule,
  crossServer: true,
  begin({ realm, sid }, { round }) {
    clearRanking({ realm, sid }, ERankingType.LL_KUA_FU);
    for (const server of groupOf(sid)) {
      clearRanking({ realm, sid: server }, ERankingType.LL);
      for (const each of realm.standInsOf(server))
        if (each.standIn!.lv >= STAND_IN_LEVEL)
          setDuelScore(each, 1000 + 8 * (each.standIn!.lv - STAND_IN_LEVEL) + (each.standIn!.seed % 20));
    }
    return { round };
  },
});

/** Call it before anything that depends on the scores. A player who has not duelled this season gets a place on the list. */
export function enterArena(player: Player): void {
  arenaSeason.read(player);
  joinSeason(player);
}
