/** The marks on this device that tell which of the player's looks are new. The wardrobe screens clear them. */
import { gd, gxls, isItemsEnough } from '@/game';
import { EAdditionalKey } from '@/battle/attributes/additionalAccessor';
import { addDays, getDayStartTime } from '@/core/time/days';
import type { Skin } from './additionalTypes';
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

/** Whether the player can unlock a skin, or level up one that they haven't looked at yet. */
export function canImproveSkin(key: EAdditionalKey, owned: readonly Skin[]): boolean {
  const { touch, day } = skinMarks[key];
  return Object.values(gxls.getter.getConfigByName(skinTables[key]) ?? {}).some(({ id, unlock }) => {
    if (!unlock?.length) return false;
    const skin = owned.find((one) => one.id === id);
    if (!skin) return isItemsEnough(unlock);
    if (gd.user.get(day + id, 0) < gd.sysTs) gd.user.set(day + id, addDays(getDayStartTime(gd.sysTs), 1));
    const spend = skinLevelSpend(key, skin);
    return !!spend && isItemsEnough(spend) && gd.sysTs < gd.user.get(day + id, 0) && storedIds(touch).includes(id);
  });
}
