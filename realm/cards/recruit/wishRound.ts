/** A player's progress in the current round of the wish event. */
import { WISH_LINK } from '@/cards/recruit/wish/wishRules';
import { gxls } from '@/config/gxls';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { notifyNormal, turnOf } from '../../activities/activities';
import { isLinkOpen } from '../../server/links';
import { addCount, type Tally } from '../../server/limits';
import type { Player } from '../../server/player';
import { count } from '../../server/points';

export const isWishOpen = (player: Player): boolean =>
  !!turnOf(player, 'xinYuan')?.isActive && isLinkOpen(player, WISH_LINK);
export const wishRoundOf = (player: Player): number => turnOf(player, 'xinYuan')?.round ?? 0;

/** The jigsaw's own counts by point id, or its uncovered pieces by index. */
export const jigsawTally = (player: Player, what: 'points' | 'pieces'): Tally => ({
  key: `wish.${what}`,
  per: { round: wishRoundOf(player) },
});

/** Counts draws among the player's points and, while the event runs, for the jigsaw's tasks. */
export function countDraws(player: Player, key: EPointKey, num: number): void {
  count(player, key, num);
  if (!isWishOpen(player)) return;
  addCount(player, jigsawTally(player, 'points'), gxls.getter.getPointType(key, EPointCycleType.MONTHLY), num);
  notifyNormal(player, 'xinYuan');
}
