// The beast that guards a gate, and the shields that protect it.
import { gxls } from '@/config/gxls';
import { BASE_VALUE } from '@/core/constants/numbers';
import { getDayStartTime, HOUR_MS } from '@/core/time/days';
import { ZMWarTranEffectData } from '@/sect/war/warRules';
import { EJmWarInvincibleType, EJmWarItemId } from '@/sect/war/warTypes';
import type { Place } from './warRecords';

const { TDTS } = EJmWarItemId;
const SHIELD_MS = 2 * HOUR_MS;

export const hasEffect = ({ effects }: Readonly<Place>, item: EJmWarItemId, now: number): boolean =>
  effects.map(ZMWarTranEffectData).some(({ id, endTs }) => id === item && endTs > now);

export const isShielded = (place: Readonly<Place>, now: number): boolean => hasEffect(place, TDTS, now);

export function shield(place: Place, now: number, type: EJmWarInvincibleType): void {
  const para = JSON.stringify({ endTs: now + SHIELD_MS, type });
  place.effects = [...place.effects.filter(({ id }) => id !== TDTS), { id: TDTS, para }];
}

/**
 * Takes a share of a guardian's health, down to the share that is left at least. When half of it is gone, the guardian
 * shields its gate, once a day. Returns what was taken.
 */
export function hurtGuardian(place: Place, harm: number, now: number, least = 0): number {
  const before = place.bossRate;
  place.bossRate = Math.max(Math.min(before, least), before - harm);
  const half = gxls.getter.getJmConfig().protectRatio / BASE_VALUE;
  const wasShielded = hasEffect(place, TDTS, getDayStartTime(now));
  if (before > half && place.bossRate <= half && place.bossRate > 0 && !wasShielded)
    shield(place, now, EJmWarInvincibleType.BOSS);
  return before - place.bossRate;
}
