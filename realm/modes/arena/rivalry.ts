// What stand-ins do by the hour in a season of duels: they fight each other, and now and then they challenge a player.
import type { DrawFunction } from '@/core/math/random';
import type { Schedule } from '@/core/time/rounds';
import { briefPowerOf } from '../../player/brief';
import type { Deed, Hour, LivingGroup } from '../../server/life';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';

/** The duellists of a group of servers, named by its first server. */
export interface SeasonGroup extends LivingGroup {
  /** The season that the scores belong to. */
  round: number;
}

interface Rivalry<Phase extends string> {
  schedule: Schedule<Phase>;
  /** The phase in which they fight. */
  phase: NoInfer<Phase>;
  /** Everybody in rank order, from the point of view of one server of the group. */
  duellistsOf(realm: Realm, sid: number): Player[];
  /** A stand-in fights in one of so many hours. */
  hoursPerDuel: number;
  /** How many places apart duellists may stand. */
  reach: number;
  /** The chance that a player is challenged in an hour of the day. */
  challenged: number;
  /** Moves the scores after a duel between stand-ins. */
  score(one: Player, other: Player, isWin: boolean): void;
  challenge(rival: Player, player: Player, hour: Hour): void;
}

const MORNING = 8;

/** Decides a duel that nobody watches by power and luck, which is a number from 0 to 1. */
export function winsByPower(one: Player, other: Player, luck: number): boolean {
  const [own, enemy] = [briefPowerOf(one), briefPowerOf(other)];
  return luck < own ** 2 / (own ** 2 + enemy ** 2);
}

export function rivalryDeeds<Phase extends string>(rivalry: Rivalry<Phase>): Deed<SeasonGroup>[] {
  const { schedule, phase, duellistsOf, hoursPerDuel, reach, challenged, score, challenge } = rivalry;

  const isInSeason = (realm: Realm, { id, round }: SeasonGroup, { ts }: Hour) => {
    const span = schedule(ts, realm.openTs(id));
    return span.phase === phase && span.round === round;
  };

  /** A stand-in who is close to place `index`. */
  const neighbour = (duellists: readonly Player[], index: number, draw: DrawFunction): Player | undefined => {
    const near = duellists.slice(Math.max(0, index - reach), index + reach + 1);
    const others = near.filter((each) => each.standIn && each !== duellists[index]);
    return others[Math.floor(draw() * others.length)];
  };

  const fightEachOther: Deed<SeasonGroup> = (realm, group, hour) => {
    if (!isInSeason(realm, group, hour)) return;
    const duellists = duellistsOf(realm, group.id);
    duellists.forEach((one, index) => {
      if (!one.standIn || hour.draw() * hoursPerDuel > 1) return;
      const other = neighbour(duellists, index, hour.draw);
      if (other) score(one, other, winsByPower(one, other, hour.draw()));
    });
  };

  const challengePlayers: Deed<SeasonGroup> = (realm, group, hour) => {
    if (hour.hour < MORNING || !isInSeason(realm, group, hour)) return;
    const duellists = duellistsOf(realm, group.id);
    duellists.forEach((player, index) => {
      if (player.standIn || hour.draw() > challenged) return;
      const rival = neighbour(duellists, index, hour.draw);
      if (rival) challenge(rival, player, hour);
    });
  };

  return [fightEachOther, challengePlayers];
}
