import { qualityColorHex } from '@/game';
import type { FrameAddress } from '@/engine/assets/frameSource';
import { mineKind } from './mineRules';
import { EYfykEventId } from './mineTypes';

/** The vein of a slot, by its kind's quality, or the mouth of a kind on the map, by its level. */
export function getYuKuangSpf(ksId: number, isSlot = false, isHuge = false): FrameAddress {
  if (isSlot && isHuge) return 'mines:huge';
  const { quality = 0, level = 0 } = mineKind(ksId) ?? {};
  if (isSlot) return quality > 0 ? `mines:slot-${quality}` : null;
  return level > 0 ? `mines:kind-${level}` : null;
}

/** The colour of a kind's name. The sixth and the seventh quality share theirs. */
export function getNameColor(ksId: number): string {
  const { quality = 0 } = mineKind(ksId) ?? {};
  return qualityColorHex[quality > 6 ? quality - 1 : quality] ?? qualityColorHex[0];
}

/** The sign of an event. That of the weekend is never drawn on a kind. */
export const getEventSpf = (event: number | undefined): FrameAddress =>
  event === EYfykEventId.HUGE || event === EYfykEventId.INCREASE || event === EYfykEventId.JM
    ? `mines:event-${event}`
    : null;
