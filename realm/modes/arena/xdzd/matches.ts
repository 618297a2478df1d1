import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { fieldOf, FORMATION, lastStart } from '@/modes/arena/xdzd/xdzdRules';
import { keepBattle } from '../../../battle/fightRecords.system';
import { endFight } from '../../../battle/fought';
import { simulate } from '../../../battle/simulate';
import { formationOf, type Side, sideOf } from '../../../cards/formation.system';
import { briefPowerOf } from '../../../player/brief';
import type { Player } from '../../../server/player';
import type { Realm } from '../../../server/realm';

export interface Match {
  /** The uids of the left and the right side. */
  sides: [string, string];
  winner?: 0 | 1;
  /** The stored battle, if anybody could watch it. */
  id?: string;
}

/** The most battles of a round that are kept: the first one of the bracket for two contests. */
const KEPT = 32;

export const teamOf = (player: Player): Side => sideOf(player, formationOf(player, FORMATION));

/** Nobody watches these, so power and luck decide them. */
function guess([left, right]: readonly Player[]): 0 | 1 {
  const [own, enemy] = [briefPowerOf(left!), briefPowerOf(right!)];
  return Math.random() * (own ** 4 + enemy ** 4) < own ** 4 ? 0 : 1;
}

interface Occasion {
  group: number;
  round: number;
  ts: number;
  hasBattle: boolean;
}

/** Decides a match. If it is a battle, it is stored for everybody, and for the players in it. */
export function fight(realm: Realm, match: Match, { group, round, ts, hasBattle }: Occasion): void {
  const players = match.sides.map((uid) => realm.character(uid)!);
  const [own, enemy] = hasBattle ? players.map(teamOf) : [];
  if (!own?.cards.length || !enemy?.cards.length) {
    match.winner = own?.cards.length ? 0 : enemy?.cards.length ? 1 : guess(players);
    return;
  }
  const battle = simulate(EFightType.XDZD, own, enemy, { isPvp: true });
  const ext = fieldOf(round);
  match.winner = battle.result.win ? 0 : 1;
  // Bets on the last contest can still be read.
  const since = lastStart(lastStart(ts));
  match.id = keepBattle(realm, `tournament${group}.${round}`, battle, { ext, ts, since, limit: KEPT });
  players.forEach((player, side) => {
    if (player.standIn) return;
    keepBattle(realm, player.uid, battle, { ext, ts });
    endFight(player, EFightType.XDZD, side === match.winner);
  });
}
