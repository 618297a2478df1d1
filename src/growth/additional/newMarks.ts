/** The marks on this device that tell which of the player's looks are new. The wardrobe screens clear them. */
import { gd, isItemsEnough, rowsOf } from '@/game';
import { EAdditionalKey } from '@/battle/attributes/additionalAccessor';
import { addDays, getDayStartTime } from '@/core/time/days';
import type { Skin } from './additionalTypes';
import type { SkinRow } from './lookRows';
import { skinLevelSpend, skinTables } from './lookRules';

/** Prefixes of the storage keys; the id follows. */
export const NewMark = {
  ICON: 'PFSETTINGHEADICON_',
  HEAD_ICON_FRAME: 'PFSETTINGAVATARFRAME',
  BUBBLE_FRAME: 'PFSETTINGBUBBLEFRAME',
} as const;
export type NewMark = (typeof NewMark)[keyof typeof NewMark];

/** `touch` lists the ids that were gained and not yet tapped. `day` plus an id holds the next midnight. */
export const skinMarks = {
  [EAdditionalKey.CLOTHES]: { touch: 'SKIN_TOUCH', day: 'SKIN_' },
  [EAdditionalKey.PLAT]: { touch: 'PLAT_TOUCH', day: 'PLAT_' },
} as const;

export const storedIds = (key: string): number[] => gd.user.get<number[]>(key, []);

/** The stored list, followed by the ids that it lacks. */
export const joinedIds = (key: string, ids: readonly number[]): number[] => [...new Set([...storedIds(key), ...ids])];

export function markNew(mark: NewMark, ids: readonly number[]): void {
  for (const id of ids) gd.user.set(mark + id, true);
}

export const hasNew = (mark: NewMark, ids: readonly number[]): boolean =>
  ids.some((id) => gd.user.get(mark + id, false));

function renewDayStamp(key: EAdditionalKey, id: number): void {
  const stamp = skinMarks[key].day + id;
  if (gd.user.get(stamp, 0) <= gd.sysTs) gd.user.set(stamp, addDays(getDayStartTime(gd.sysTs), 1));
}

/** Whether the player can unlock the skin, or can level it up and hasn't looked at it yet. */
export function hasSkinDot(key: EAdditionalKey, { id, unlock }: SkinRow, owned: Skin | undefined): boolean {
  if (!unlock?.length) return false;
  if (!owned) return isItemsEnough(unlock);
  renewDayStamp(key, id);
  const spend = skinLevelSpend(key, owned);
  return !!spend && isItemsEnough(spend) && storedIds(skinMarks[key].touch).includes(id);
}

export const canImproveSkin = (key: EAdditionalKey, owned: readonly Skin[]): boolean =>
  rowsOf(skinTables[key]).some((row) =>
    hasSkinDot(
      key,
      row,
      owned.find(({ id }) => id === row.id),
    ),
  );

export function markSkinSeen(key: EAdditionalKey, id: number): void {
  const { touch } = skinMarks[key];
  renewDayStamp(key, id);
  if (storedIds(touch).includes(id))
    gd.user.set(
      touch,
      storedIds(touch).filter((other) => other !== id),
    );
}
