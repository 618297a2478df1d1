/** What stand-ins do in the arena by the hour: they duel each other, and now and then they challenge a player. */
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import type { DrawFunction } from '@/core/math/random';
import { seasonSchedule } from '@/modes/arena/arenaRules';
import { keepBattle } from '../../battle/fightRecords.system';
import { simulate } from '../../battle/simulate';
import { formationOf, sideOf } from '../../cards/formation.system';
import { briefOf } from '../../player/brief';
import { groupOf } from '../../server/gameServers';
import { type Deed, type Hour, type LivingGroup, liveOn } from '../../server/life';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { standingsOf } from '../../social/rankings';
import { boardOf, joinSeason, scoreDuel } from './duels';

/** The duellists of a group of servers, named by its first server. */
export interface ArenaGroup extends LivingGroup {
  /** The season that the scores belong to. */
  round: number;
}

declare module '../../server/system' {
  interface SharedRecords {
    arenaGroups: Record<number, ArenaGroup>;
  }
}

/** A stand-in fights a duel in one of so many hours. */
const HOURS_PER_DUEL = 6;
/** How many places apart duellists may stand. */
const REACH = 5;
/** The chance that a player is challenged in an hour of the day, which makes two or three duels a day. */
const CHALLENGED = 0.17;
const MORNING = 8;

const isInSeason = (realm: Realm, { id, round }: ArenaGroup, { ts }: Hour) => {
  const span = seasonSchedule(ts, realm.openTs(id));
  return span.phase === 'season' && span.round === round;
};

/** The list in rank order, from the point of view of one of its servers. */
const duellistsOf = (realm: Realm, sid: number): Player[] =>
  standingsOf({ realm, sid }, boardOf({ realm, sid })).map(({ id }) => realm.character(id)!);

/** A stand-in who is close to place `index`. */
function neighbour(duellists: readonly Player[], index: number, draw: DrawFunction): Player | undefined {
  const near = duellists.slice(Math.max(0, index - REACH), index + REACH + 1);
  const others = near.filter((each) => each.standIn && each !== duellists[index]);
  return others[Math.floor(draw() * others.length)];
}

/** Nobody watches these duels, so power and luck decide them. */
const duelEachOther: Deed<ArenaGroup> = (realm, group, hour) => {
  if (!isInSeason(realm, group, hour)) return;
  const duellists = duellistsOf(realm, group.id);
  duellists.forEach((one, index) => {
    if (!one.standIn || hour.draw() * HOURS_PER_DUEL > 1) return;
    const other = neighbour(duellists, index, hour.draw);
    if (!other) return;
    const [own, enemy] = [briefOf(one).ce!, briefOf(other).ce!];
    scoreDuel(one, other, hour.draw() < own ** 2 / (own ** 2 + enemy ** 2));
  });
};

const challengePlayers: Deed<ArenaGroup> = (realm, group, hour) => {
  if (hour.hour < MORNING || !isInSeason(realm, group, hour)) return;
  const duellists = duellistsOf(realm, group.id);
  duellists.forEach((player, index) => {
    if (player.standIn || hour.draw() > CHALLENGED) return;
    const rival = neighbour(duellists, index, hour.draw);
    if (rival) challenge(rival, player, hour);
  });
};

function challenge(rival: Player, player: Player, { ts, draw }: Hour): void {
  const attacker = sideOf(rival, formationOf(rival));
  const defender = sideOf(player, formationOf(player, EFormationType.PVP));
  if (!attacker.cards.length || !defender.cards.length) return;
  const seeds = 1 + Math.floor(draw() * 0x7ffffffe);
  const battle = simulate(EFightType.LI_LIAN, attacker, defender, { seeds, isPvp: true });
  const sides = scoreDuel(rival, player, battle.result.win);
  keepBattle(player.realm, player.uid, battle, { sides, hasReplay: false, ts });
}

/** The arena's group of this server, with everything that its stand-ins have done until now. */
export function livingArena(realm: Realm, id: number, until?: number): ArenaGroup | undefined {
  const group = realm.record('arenaGroups')[id];
  if (group) liveOn(realm, group, [duelEachOther, challengePlayers], until);
  return group;
}

/** The stand-ins have acted until now when a player looks at the arena, and cost nothing before. */
export function enterArena(player: Player): void {
  livingArena(player.realm, groupOf(player.sid)[0]!);
  joinSeason(player);
}
