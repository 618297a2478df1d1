/** The ladder's stand-ins, who fight each other and the players. */
import { ladderSchedule } from '@/modes/arena/xldc/xldcRules';
import { groupOf } from '../../../server/gameServers';
import type { Hour } from '../../../server/life';
import type { Player } from '../../../server/player';
import { SharedRound } from '../../../server/sharedRounds';
import { clearRanking, setScore, standingsOf } from '../../../social/rankings';
import { rivalryDeeds, type SeasonGroup } from '../rivalry';
import { LADDER, scoreMatch } from './ladder';
import { fightMatch, isWon, noteMatch } from './match';
import { ladderSides } from './teams';

declare module '../../../server/system' {
  interface SharedRecords {
    ladders: Record<number, SeasonGroup>;
  }
}

/** From this level on, stand-ins have cards for three teams. */
const CLIMBER_LEVEL = 30;

function challenge(rival: Player, player: Player, { draw }: Hour): void {
  const [attack, defence] = [ladderSides(rival), ladderSides(player)];
  if (!attack || !defence) return;
  const battles = fightMatch(attack, defence, draw);
  const [, change] = scoreMatch(rival, player, isWon(battles));
  noteMatch(player, rival, { wins: battles.map(({ result }) => !result.win), change });
}

export const climbersDeeds = rivalryDeeds({
  schedule: ladderSchedule,
  phase: 'open',
  duellistsOf: (realm, sid) => standingsOf({ realm, sid }, LADDER).flatMap(({ id }) => realm.character(id) ?? []),
  hoursPerDuel: 5,
  reach: 4,
  // This makes about two matches a day.
  challenged: 0.13,
  score: scoreMatch,
  challenge,
});

/** The ladder between two Sundays: everybody starts anew, stand-ins with a lead by their level. */
export const ladderWindow = new SharedRound<SeasonGroup, 'open' | 'closed'>({
  savedAt: (id) => ['ladders', id],
  spanAt: ladderSchedule,
  crossServer: true,
  begin(on, { round }) {
    clearRanking(on, LADDER);
    for (const each of groupOf(on.sid).flatMap((sid) => on.realm.standInsOf(sid))) {
      const { lv, seed } = each.standIn!;
      if (lv >= CLIMBER_LEVEL) setScore(each, LADDER, 980 + 4 * (lv - CLIMBER_LEVEL) + (seed % 23));
    }
    return { round };
  },
});
