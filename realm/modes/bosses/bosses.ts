import type { RangeEntry } from '@/config/accessors/goodsAccessor';
import type { RewardBand } from '@/modes/bosses/bossRules';
import type { Player } from '../../server/player';
import { type Board, type OnServer, standingsOf } from '../../social/rankings';
import type { Battle } from '../../battle/fight.system';

/** The damage that the player's side dealt. */
export const harmOf = ({ result }: Battle): number => Math.floor(result.selfHarm);

/** A stand-in's damage in one fight: about that of a team of its level, varying by round. */
export function standInHarm({ standIn, sid }: Player, round: number): number {
  const { lv, index } = standIn!;
  const luck = 0.8 + ((index * 37 + round * 53 + sid * 17) % 41) / 100;
  return Math.round(luck * 350 * lv ** 2);
}

/** The stand-ins of a server that have reached a level. */
export const standInsFrom = ({ realm, sid }: OnServer, level: number): Player[] =>
  realm.standInsOf(sid).filter(({ standIn }) => standIn!.lv >= level);

export const totalOf = (on: OnServer, board: Board): number =>
  standingsOf(on, board).reduce((sum, { score }) => sum + score, 0);

/** Bands in the form that `payByRank` takes. */
export const rangesOf = (bands: readonly RewardBand[]): RangeEntry[] =>
  bands.map(({ reward, rankMax }) => [reward, rankMax]);
