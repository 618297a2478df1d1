/** The ladder's stand-ins, who fight each other and the players. */
import { ladderSchedule } from '@/modes/arena/xldc/xldcRules';
import { groupOf } from '../../../server/gameServers';
import { type Hour, hourOf, isBehind, liveOn } from '../../../server/life';
import type { Player } from '../../../server/player';
import type { Realm } from '../../../server/realm';
import { type OnServer, setScore, standingsOf } from '../../../social/rankings';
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

/** Begins a window: everybody starts anew, stand-ins with a lead by their level. */
export function seatClimbers(realm: Realm, sids: readonly number[], ts: number, round: number): void {
  for (const each of sids.flatMap((sid) => realm.standInsOf(sid))) {
    const { lv, seed } = each.standIn!;
    if (lv >= CLIMBER_LEVEL) setScore(each, LADDER, 980 + 4 * (lv - CLIMBER_LEVEL) + (seed % 23));
  }
  realm.record('ladders')[sids[0]!] = { id: sids[0]!, livedHour: hourOf(ts), round };
}

function challenge(rival: Player, player: Player, { ts, draw }: Hour): void {
  const [attack, defence] = [ladderSides(rival), ladderSides(player)];
  if (!attack || !defence) return;
  const battles = fightMatch(attack, defence, draw);
  const [, change] = scoreMatch(rival, player, isWon(battles));
  noteMatch(player, rival, { wins: battles.map(({ result }) => !result.win), change, ts });
}

const deeds = rivalryDeeds({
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

/** Lets the stand-ins act until now, or until another time. */
export function livingLadder({ realm, sid }: OnServer, until?: number): void {
  const id = groupOf(sid)[0]!;
  const group = realm.view('ladders')[id];
  if (group && isBehind(realm, group)) liveOn(realm, realm.record('ladders')[id]!, deeds, until);
}
