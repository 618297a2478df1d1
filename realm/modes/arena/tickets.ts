// Modes in which a few matches a day are free and each further one costs a ticket, of which some are for sale each day.
import { pay } from '../../server/goods';
import { buyWithinLimit, type Tally, totalOf, type Tries, triesOf, useTries } from '../../server/limits';
import type { Player } from '../../server/player';
import { Refusal } from '../../server/system';
import { paramOf } from './duels';

/** By the prefix of the mode's parameters: the keys under which its counts are saved. */
const KEYS = {
  liLian: { free: 'arena.free', bought: 'arena.letters' },
  xldc: { free: 'ladder.free', bought: 'ladder.ropes' },
} as const;
type Mode = keyof typeof KEYS;

const freeMatches = (mode: Mode): Tries => ({
  key: KEYS[mode].free,
  per: 'day',
  free: paramOf(`${mode}ChallCount`),
});
const tickets = (mode: Mode): Tally => ({ key: KEYS[mode].bought, per: 'day' });

/** The free matches used and the tickets bought today. */
export const matchCounts = (player: Player, mode: Mode): { free: number; buy: number } => ({
  free: triesOf(player, freeMatches(mode)).used,
  buy: totalOf(player, tickets(mode)),
});

export function payForMatch(player: Player, mode: Mode): Refusal | undefined {
  const free = freeMatches(mode);
  return triesOf(player, free).left > 0 ? useTries(player, free) : pay(player, paramOf(`${mode}ItemSpend`));
}

export function buyTickets(player: Player, mode: Mode, num: number): Refusal | undefined {
  const offer = {
    id: 0,
    goods: paramOf(`${mode}ItemSpend`),
    price: paramOf(`${mode}ChallPrice`),
    limit: paramOf(`${mode}ChallBuy`),
  };
  const bought = buyWithinLimit(player, tickets(mode), offer, num);
  return bought instanceof Refusal ? bought : undefined;
}
