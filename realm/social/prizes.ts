/** Rewards that players earn in a day, a week or another round, and claim. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import type { Occasion } from '../server/calendar';
import { addCount, claimedIds, claimOnce, type Tally } from '../server/limits';
import type { Player } from '../server/player';
import { sendMail } from './mail.system';

export interface Prize {
  id: number;
  isEarned: boolean;
  goods: readonly Goods[];
}

/** List them in the system's `prizes`. */
export interface Prizes {
  /** The layer in which they are claimed. Its link names them in the letter, and has the rules that say what lapses. */
  layer: string;
  /** The claims of the running round. */
  tally(player: Player): Tally;
  /** The prizes of the running round. */
  all(player: Player): readonly Prize[];
  /** What becomes of earned prizes that nobody has claimed when the round ends. */
  unclaimed: 'mailed' | 'lapses';
}

/** Gives the prizes with these ids, all or none. */
export function claimPrizes(player: Player, prizes: Prizes, ids: readonly number[]) {
  if (!player.realm.prizes.has(prizes)) throw new Error(`A system must list the prizes of ${prizes.layer}`);
  const all = prizes.all(player);
  return claimOnce(player, prizes.tally(player), ids, (wanted) => all.find(({ id }) => id === wanted));
}

/**
 * Sends each player one letter with what is left of these prizes. Call it first in the hook that ends their round: what it
 * reads is still that of the round. Prizes of a day, week or month need no call.
 */
export function settlePrizes({ realm, sids }: Occasion, ...ended: readonly Prizes[]): void {
  for (const player of sids.flatMap((sid) => realm.playersOf(sid))) mailUnclaimed(player, ended);
}

/** Sends one letter for each layer. */
export function mailUnclaimed(player: Player, ended: readonly Prizes[]): void {
  const letters = new Map<string, Goods[]>();
  for (const { layer, tally, all, unclaimed } of ended) {
    if (unclaimed === 'lapses') continue;
    const claims = tally(player);
    const claimed = claimedIds(player, claims);
    const open = all(player).filter(({ id, isEarned }) => isEarned && !claimed.includes(id));
    for (const { id } of open) addCount(player, claims, id, 1);
    if (open.length) letters.set(layer, [...(letters.get(layer) ?? []), ...open.flatMap(({ goods }) => goods)]);
  }
  for (const [layer, goods] of letters)
    sendMail(player, ELogId.MAIL_PRIZES, [linkOfLayer(layer)], gxls.getter.addXlsGoods(goods));
}

export const linkOfLayer = (layer: string): number =>
  gxls.getter.getByIdAndName(EXlsName.GLOBAL_LAYER, layer)?.linkId ?? 0;
