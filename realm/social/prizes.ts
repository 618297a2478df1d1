/** Rewards that players earn during a round and claim, such as the goals of a week. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import type { ELogId } from '@/core/constants/logIds';
import type { Occasion } from '../server/calendar';
import { addCount, claimedIds, claimOnce, type Tally } from '../server/limits';
import type { Player } from '../server/player';
import { sendMail } from './mail.system';

export interface Prizes {
  /** The claims of the running round. */
  tally(player: Player): Tally;
  /** The prizes of the running round. */
  all(player: Player): readonly { id: number; isEarned: boolean; goods: readonly Goods[] }[];
  /** Brings what is earned and not claimed when the round ends. With 'lapses', nothing does. */
  unclaimed: ELogId | 'lapses';
}

/** Gives the prizes with these ids, all or none. */
export function claimPrizes(player: Player, { tally, all }: Prizes, ids: readonly number[]) {
  const prizes = all(player);
  return claimOnce(player, tally(player), ids, (wanted) => prizes.find(({ id }) => id === wanted));
}

/** Call it first in the hook that ends the round: what it reads is still that of the round. */
export function settlePrizes({ realm, sids }: Occasion, { tally, all, unclaimed }: Prizes): void {
  if (unclaimed === 'lapses') return;
  for (const player of sids.flatMap((sid) => realm.playersOf(sid))) {
    const claims = tally(player);
    const claimed = claimedIds(player, claims);
    const open = all(player).filter(({ id, isEarned }) => isEarned && !claimed.includes(id));
    for (const { id } of open) addCount(player, claims, id, 1);
    if (open.length) sendMail(player, unclaimed, [], gxls.getter.addXlsGoods(...open.map(({ goods }) => goods)));
  }
}
