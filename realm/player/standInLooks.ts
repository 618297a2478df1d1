import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EGender } from '@/core/constants/gameCodes';
import { EHeadIconType } from '@/growth/additional/additionalTypes';
import type { UserInfo } from '@/player/userRecord';
import type { StandIn } from '../server/standIns';

/** The portrait and clothes of a new character. */
export const firstLooks = (gender: number) => ({
  icon: gender === EGender.FEMALE ? 1002 : 1001,
  clothes: 1001,
  plat: 0,
});

const LEVELS_PER_FRAME = 15;
/** From here on they wear other clothes than a novice's. */
const OUTFIT_LEVEL = 15;

/** A stand-in's portrait, clothes and frames, so that lists of players vary. They add no attributes. */
export function standInLooks({ index, lv }: StandIn, gender: number, sid: number): Partial<UserInfo> {
  const heads = rowsOf(EXlsName.HEAD_ICON).filter(({ para }) => para);
  const cards = heads.filter(({ type }) => type === EHeadIconType.CARD_HEAD);
  // Every outfit has two portraits, the man's first.
  const outfits = heads
    .filter(({ type }) => type === EHeadIconType.CLOTHE_HEAD)
    .filter((_, place) => place % 2 === Number(gender === EGender.FEMALE));
  // The leaders of neighbouring servers meet on podiums, and wear different clothes there.
  const outfit = lv < OUTFIT_LEVEL ? undefined : outfits[(index + 2 * sid) % outfits.length];
  const head = index % 4 === 3 ? cards[Math.floor(index / 4) % cards.length] : outfit;
  const tier = Math.floor(lv / LEVELS_PER_FRAME);
  const frame = rowsOf(EXlsName.HEAD_ICON_FRAME)[tier];
  const bubble = rowsOf(EXlsName.BUBBLE_FRAME)[tier];
  return {
    ...(head && { icon: head.id }),
    ...(outfit && { clothes: outfit.para }),
    ...(frame && { headIconFrame: { id: frame.id } }),
    ...(bubble && { bubbleFrame: { id: bubble.id } }),
  };
}
