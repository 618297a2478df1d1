import { gd, today } from '@/game';

/** The chosen places in a pack's groups; -1 for none. */
export type Picks = readonly number[];
export const NO_PICK = -1;

const keyOf = (activityId: number, packId: number) => `lyOptionalGift_${activityId}_${packId}`;
const dateKey = (activityId: number) => `lyOptionalGift_cache_time_${activityId}`;

/** What the player has picked for a pack today. Picks are kept on the device, for one day. */
export function picksOf(activityId: number, packId: number): Picks {
  const text =
    gd.user.get(dateKey(activityId), '') === today() ? gd.user.get<string>(keyOf(activityId, packId), '') : '';
  return text ? text.split('_').map(Number) : [];
}

export function savePicks(activityId: number, packId: number, picks: Picks, packIds: readonly number[]): void {
  if (gd.user.get(dateKey(activityId), '') !== today()) forgetPicks(activityId, packIds);
  gd.user.set(keyOf(activityId, packId), picks.join('_'));
  gd.user.set(dateKey(activityId), today());
}

export function forgetPicks(activityId: number, packIds: readonly number[]): void {
  for (const id of packIds) gd.user.set(keyOf(activityId, id), '');
}
