import type { RangeEntry } from '@/config/accessors/goodsAccessor';
import type { Turn } from '@/activities/tables/activityTurns';
import type { RewardBand } from '@/modes/bosses/bossRules';
import { previousTurnOf, turnOf } from '../../activities/activities';
import { briefPowerOf, enduranceOf } from '../../player/brief';
import type { Player } from '../../server/player';
import { type Board, type OnServer, standingsOf } from '../../social/rankings';
import type { Battle } from '../../battle/fight.system';

/** The damage that the player's side dealt. */
export const harmOf = ({ result }: Battle): number => Math.floor(result.selfHarm);

/**
 * A stand-in's damage in one fight: about that of a team of its power, varying by round. `perPower` is what such a team
 * deals for each point of its power after a week.
 */
export function standInHarm(player: Player, round: number, perPower = 9): number {
  const luck = 0.8 + ((player.standIn!.index * 37 + round * 53 + player.sid * 17) % 41) / 100;
  const power = briefPowerOf(player);
  return Math.round(luck * perPower * power * enduranceOf(power));
}

/** The stand-ins of a server that have reached a level. */
export const standInsFrom = ({ realm, sid }: OnServer, level: number): Player[] =>
  realm.standInsOf(sid).filter(({ standIn }) => standIn!.lv >= level);

/** The turn whose results an event's rankings show. Until a new one begins, that is the one before it. */
export function rankedTurnOf(player: Player, key: string): Turn | undefined {
  const turn = turnOf(player, key);
  return turn && player.realm.now() < turn.startTs ? previousTurnOf(player, key) : turn;
}

export const totalOf = (on: OnServer, board: Board): number =>
  standingsOf(on, board).reduce((sum, { score }) => sum + score, 0);

/** Bands in the form that `payByRank` takes. */
export const rangesOf = (bands: readonly RewardBand[]): RangeEntry[] =>
  bands.map(({ reward, rankMax }) => [reward, rankMax]);
