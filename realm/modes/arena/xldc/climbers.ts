/** What stand-ins do on the ladder by the hour: they fight each other, and now and then they challenge a player. */
import type { DrawFunction } from '@/core/math/random';
import { ladderSchedule } from '@/modes/arena/xldc/xldcRules';
import { briefOf } from '../../../player/brief';
import { groupOf } from '../../../server/gameServers';
import { type Deed, type Hour, hourOf, isBehind, type LivingGroup, liveOn } from '../../../server/life';
import type { Player } from '../../../server/player';
import type { Realm } from '../../../server/realm';
import { type OnServer, setScore, standingsOf } from '../../../social/rankings';
import { LADDER, scoreMatch } from './ladder';
import { fightMatch, isWon, noteMatch } from './match';
import { ladderSides } from './teams';

/** The climbers of a group of servers, named by its first server. */
interface LadderGroup extends LivingGroup {
  /** The window that the scores belong to. */
  round: number;
}

declare module '../../../server/system' {
  interface SharedRecords {
    ladders: Record<number, LadderGroup>;
  }
}

/** From this level on, stand-ins have cards for three teams. */
const CLIMBER_LEVEL = 30;
/** A stand-in fights in one of so many hours. */
const HOURS_PER_MATCH = 5;
/** The chance that a player is challenged in an hour of the day, which makes about two matches a day. */
const CHALLENGED = 0.13;
const MORNING = 8;
const REACH = 4;

/** Begins a window: everybody starts anew, stand-ins with a lead by their level. */
export function seatClimbers(realm: Realm, sids: readonly number[], ts: number, round: number): void {
  for (const each of sids.flatMap((sid) => realm.standInsOf(sid))) {
    const { lv, seed } = each.standIn!;
    if (lv >= CLIMBER_LEVEL) setScore(each, LADDER, 980 + 4 * (lv - CLIMBER_LEVEL) + (seed % 23));
  }
  realm.record('ladders')[sids[0]!] = { id: sids[0]!, livedHour: hourOf(ts), round };
}

const isInWindow = (realm: Realm, { id, round }: LadderGroup, { ts }: Hour) => {
  const span = ladderSchedule(ts, realm.openTs(id));
  return span.phase === 'open' && span.round === round;
};

const climbersOf = (realm: Realm, sid: number): Player[] =>
  standingsOf({ realm, sid }, LADDER).flatMap(({ id }) => realm.character(id) ?? []);

/** A stand-in a few places above or below. */
function neighbourOf(climbers: readonly Player[], index: number, draw: DrawFunction): Player | undefined {
  const near = climbers.slice(Math.max(0, index - REACH), index + REACH + 1);
  const others = near.filter((each) => each.standIn && each !== climbers[index]);
  return others[Math.floor(draw() * others.length)];
}

/** Nobody watches these matches, so power and luck decide them. */
const fightEachOther: Deed<LadderGroup> = (realm, group, hour) => {
  if (!isInWindow(realm, group, hour)) return;
  const climbers = climbersOf(realm, group.id);
  climbers.forEach((one, index) => {
    if (!one.standIn || hour.draw() * HOURS_PER_MATCH > 1) return;
    const other = neighbourOf(climbers, index, hour.draw);
    if (!other) return;
    const [own, enemy] = [briefOf(one).ce!, briefOf(other).ce!];
    scoreMatch(one, other, hour.draw() < own ** 2 / (own ** 2 + enemy ** 2));
  });
};

const challengePlayers: Deed<LadderGroup> = (realm, group, hour) => {
  if (hour.hour < MORNING || !isInWindow(realm, group, hour)) return;
  const climbers = climbersOf(realm, group.id);
  climbers.forEach((player, index) => {
    if (player.standIn || hour.draw() > CHALLENGED) return;
    const rival = neighbourOf(climbers, index, hour.draw);
    const sides = rival && ladderSides(rival);
    const defence = ladderSides(player);
    if (!sides || !defence) return;
    const battles = fightMatch(sides, defence, hour.draw);
    const [, change] = scoreMatch(rival, player, isWon(battles));
    noteMatch(player, rival, { wins: battles.map(({ result }) => !result.win), change, ts: hour.ts });
  });
};

/** Lets the stand-ins act until now, or until another time. */
export function livingLadder({ realm, sid }: OnServer, until?: number): void {
  const id = groupOf(sid)[0]!;
  const group = realm.view('ladders')[id];
  if (group && isBehind(realm, group))
    liveOn(realm, realm.record('ladders')[id]!, [fightEachOther, challengePlayers], until);
}
