import { gxls } from '@/config/gxls';
import { EMgr, gmgr, type IManager } from '@/core/registry';
import { EPointCycleType, EPointKey } from '@/social/points/pointKeys';
import { pointMgr } from '@/social/points/pointMgr';

/** What the items ask of managers that stand beside them, which may still be missing. */
interface Neighbours {
  [EMgr.MAKE]: { istuzhiUnlock(recipeType: number, item: number): boolean };
  [EMgr.USER]: { lv: number; bigLv: number; getXiuWeiDanLimit(): number };
  [EMgr.CARD]: { getCardCount(): number; getCardMaxNum(): number };
}
const neighbour = <K extends keyof Neighbours>(key: K) => gmgr.get(key) as (IManager & Neighbours[K]) | undefined;

/** Whether the recipe that an item teaches has been learned. */
export const isRecipeLearned = (recipeType: number, item: number): boolean => neighbour(EMgr.MAKE)?.istuzhiUnlock(recipeType, item) ?? false;

/** The player's level, and the great stage that it belongs to. */
export const playerLevel = (): { lv: number; bigLv: number } => neighbour(EMgr.USER) ?? { lv: 1, bigLv: 1 };

export function freeCardPlaces(): number {
  const cards = neighbour(EMgr.CARD);
  return cards ? cards.getCardMaxNum() - cards.getCardCount() : Infinity;
}

/** Cultivation pills taken today, and how many may be. */
export const pillsToday = (): { taken: number; limit: number } => ({
  taken: pointMgr.get(gxls.getter.getPointType(EPointKey.XIU_WEI_DAN, EPointCycleType.DAILY)),
  limit: neighbour(EMgr.USER)?.getXiuWeiDanLimit() ?? Infinity,
});
