/** Rewards that players earn in a day, a week or another round, and claim. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import type { Occasion } from '../server/calendar';
import { give } from '../server/goods';
import { addCount, claimFrom, countsOf, type Tally } from '../server/limits';
import { isLinkOpen } from '../server/links';
import type { Player } from '../server/player';
import { refuse } from '../server/system';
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
  /** The link that does so instead, if the layer has one for each of its turns. */
  link?: number;
  /** When they end: with the period, on a day that passes the test, with the turn of an activity, with a round whose hook calls `settlePrizes`, or never. */
  until: 'day' | 'week' | 'month' | ((player: Player) => boolean) | { activity: string } | 'round' | 'ever';
  /** Where a prize's claim is noted. */
  tally(player: Player, id?: number): Tally;
  /** The prizes of the running round. */
  all(player: Player): readonly Prize[];
  /** Runs when prizes have been claimed or mailed. */
  taken?(player: Player, ids: readonly number[]): void;
  /** What becomes of earned prizes that nobody has claimed by then. What is given comes without a letter. */
  unclaimed: 'mailed' | 'given' | 'lapses';
}

/** Gives the prizes with these ids, all or none. */
export function claimPrizes(player: Player, prizes: Prizes, ids: readonly number[]) {
  if (!player.realm.prizes.has(prizes)) throw new Error(`A system must list the prizes of ${prizes.layer}`);
  const all = prizes.all(player);
  const prizeOf = (wanted: number) => all.find(({ id }) => id === wanted);
  const result = claimFrom(player, (id) => prizes.tally(player, id), ids, prizeOf);
  if ('reward' in result) prizes.taken?.(player, ids);
  return result;
}

/** Gives the tiers of a pass with these ids, on each of its tracks on which they are open. */
export function claimTiers(player: Player, tracks: readonly Prizes[], ids: readonly number[]) {
  const tiers = tracks.flatMap((track) => track.all(player));
  if (!ids.length || !ids.every((id) => tiers.some((tier) => tier.id === id))) return refuse(EStatusCode.INVALID_PARAM);
  if (!ids.every((id) => tiers.some((tier) => tier.id === id && tier.isEarned)))
    return refuse(EStatusCode.CONDITION_NOT_MET);
  const goods = tracks.flatMap((track) =>
    take(
      player,
      track,
      openPrizes(player, track).filter(({ id }) => ids.includes(id)),
    ),
  );
  return goods.length ? { reward: give(player, gxls.getter.addXlsGoods(goods)) } : refuse(EStatusCode.ALREADY_RECEIVED);
}

function take(player: Player, { tally, taken }: Prizes, open: readonly Prize[]): Goods[] {
  for (const { id } of open) addCount(player, tally(player, id), id, 1);
  taken?.(
    player,
    open.map(({ id }) => id),
  );
  return open.flatMap(({ goods }) => goods);
}

export const claimedPrizes = (player: Player, prizes: Prizes): number[] =>
  prizes
    .all(player)
    .map(({ id }) => id)
    .filter((id) => isClaimed(player, prizes, id));

const isClaimed = (player: Player, { tally }: Prizes, id: number) => !!countsOf(player, tally(player, id))[id];

/** The prizes that can be claimed now. */
export const openPrizes = (player: Player, prizes: Prizes): Prize[] =>
  prizes.all(player).filter(({ id, isEarned }) => isEarned && !isClaimed(player, prizes, id));

/** Mails what is left. Call it first in the hook that ends a round: what it reads is still that of the round. */
export function settlePrizes({ realm, sids }: Occasion, ...ended: readonly Prizes[]): void {
  for (const player of sids.flatMap((sid) => realm.playersOf(sid)))
    // A round that ended before the character existed may be made up for later.
    if (player.view.createTs <= realm.now()) payUnclaimed(player, ended);
}

/** Pays what is left, with one letter for each link. A link that the player hasn't unlocked owes nothing. */
export function payUnclaimed(player: Player, ended: readonly Prizes[]): void {
  const letters = new Map<number, Goods[]>();
  const linkOf = ({ layer, link = linkOfLayer(layer) }: Prizes) => link;
  const owed = ended.filter((prizes) => isLinkOpen(player, linkOf(prizes)));
  for (const prizes of owed.filter(({ unclaimed }) => unclaimed === 'given'))
    give(player, takeUnclaimed(player, prizes));
  const mailed = owed.filter(({ unclaimed }) => unclaimed === 'mailed');
  // What is taken in one screen may complete a prize of another, such as that for the day's activity.
  for (let isMore = true; isMore;) {
    isMore = false;
    for (const prizes of mailed) {
      const goods = takeUnclaimed(player, prizes);
      letters.set(linkOf(prizes), [...(letters.get(linkOf(prizes)) ?? []), ...goods]);
      isMore ||= goods.length > 0;
    }
  }
  for (const [link, goods] of letters)
    if (goods.length) sendMail(player, ELogId.MAIL_PRIZES, [link], gxls.getter.addXlsGoods(goods));
}

/** Marks everything that is earned and unclaimed as claimed, and returns the goods for a letter. */
export function takeUnclaimed(player: Player, prizes: Prizes): Goods[] {
  const goods: Goods[] = [];
  // What is taken may complete a further prize, such as the chest for so many tasks.
  for (let open = openPrizes(player, prizes); open.length; open = openPrizes(player, prizes))
    goods.push(...take(player, prizes, open));
  return goods;
}

export const linkOfLayer = (layer: string): number =>
  gxls.getter.getByIdAndName(EXlsName.GLOBAL_LAYER, layer)?.linkId ?? 0;
