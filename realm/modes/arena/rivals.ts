import { shuffled } from '@/core/math/random';
import { cardAt, formationOf } from '../../cards/formation.system';
import { EFormationType } from '@/cards/formation/formationTypes';
import type { Player } from '../../server/player';
import { standingsOf } from '../../social/rankings';
import { boardOf } from './duels';

/** How far above or below the player the rivals stand: far above, just above, just below and far below. */
const REACHES = [[-12, -5], [-4, -1], [1, 4], [5, 12]] as const; // prettier-ignore

/** Four opponents around the player's place, in rank order. Near the ends of the list, others take the missing places. */
export function drawRivals(player: Player): Player[] {
  const ids = standingsOf(player, boardOf(player)).map(({ id }) => id);
  const own = ids.indexOf(player.uid);
  const chosen = new Set<string>();
  for (const [from, to] of REACHES) {
    const [id] = shuffled(ids.slice(Math.max(0, own + from), Math.max(0, own + to + 1)));
    if (id) chosen.add(id);
  }
  const nearest = ids
    .filter((id) => id !== player.uid && !chosen.has(id))
    .sort((a, b) => Math.abs(ids.indexOf(a) - own) - Math.abs(ids.indexOf(b) - own));
  for (const id of nearest.slice(0, REACHES.length - chosen.size)) chosen.add(id);
  return ids.filter((id) => chosen.has(id)).flatMap((id) => player.realm.character(id) ?? []);
}

/** The cards of a formation, as others see them. */
export const placedCards = (player: Player, type = EFormationType.PVP) =>
  formationOf(player, type).flatMap((entry) => {
    const card = cardAt(player, entry);
    return card ? [{ id: card.id, lv: card.lv, star: card.star, position: entry.position }] : [];
  });
