import { shuffled } from '@/core/math/random';
import { cardAt, formationOf } from '../../cards/formation.system';
import { EFormationType } from '@/cards/formation/formationTypes';
import type { Player } from '../../server/player';
import { standingsOf } from '../../social/rankings';
import { boardOf } from './duels';

/** How far above or below the player the rivals stand: far above, just above, just below and far below. */
const REACHES = [[-12, -5], [-4, -1], [1, 4], [5, 12]] as const; // prettier-ignore

/**
 * One id from each reach around place `own`, which is -1 for an unranked player. Near the ends of the list, the nearest
 * others take the missing places.
 */
export function drawAround(
  ids: readonly string[],
  own: number,
  reaches: readonly (readonly [from: number, to: number])[],
): string[] {
  const chosen = new Set<string>();
  for (const [from, to] of reaches) {
    const [id] = shuffled(ids.slice(Math.max(0, own + from), Math.max(0, own + to + 1)));
    if (id) chosen.add(id);
  }
  const nearest = ids
    .filter((id, index) => index !== own && !chosen.has(id))
    .sort((a, b) => Math.abs(ids.indexOf(a) - own) - Math.abs(ids.indexOf(b) - own));
  for (const id of nearest.slice(0, reaches.length - chosen.size)) chosen.add(id);
  return ids.filter((id) => chosen.has(id));
}

/** Four opponents around the player's place, in rank order. */
export function drawRivals(player: Player): Player[] {
  const ids = standingsOf(player, boardOf(player)).map(({ id }) => id);
  return drawAround(ids, ids.indexOf(player.uid), REACHES).flatMap((id) => player.realm.character(id) ?? []);
}

/** The cards of a formation, as others see them. */
export const placedCards = (player: Player, type = EFormationType.PVP) =>
  formationOf(player, type).flatMap((entry) => {
    const card = cardAt(player, entry);
    return card ? [{ id: card.id, lv: card.lv, star: card.star, position: entry.position }] : [];
  });
