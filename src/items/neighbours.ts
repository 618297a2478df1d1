import { gxls } from '@/config/gxls';
import { EMgr, gmgr, type IManager } from '@/core/registry';
import { userMgr } from '@/player/userMgr';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';

/** What the items ask of managers that stand beside them, which may still be missing. */
interface Neighbours {
  [EMgr.MAKE]: { istuzhiUnlock(recipeType: number, item: number): boolean };
  [EMgr.CARD]: { getCardCount(): number; getCardMaxNum(): number };
}
const neighbour = <K extends keyof Neighbours>(key: K) => gmgr.get(key) as (IManager & Neighbours[K]) | undefined;

/** Whether the recipe that an item teaches has been learned. */
export const isRecipeLearned = (recipeType: number, item: number): boolean =>
  neighbour(EMgr.MAKE)?.istuzhiUnlock(recipeType, item) ?? false;

/** How many cards the player has, and how many there is room for. */
export function cardPlaces(): { held: number; most: number } {
  const cards = neighbour(EMgr.CARD);
  return {
    held: cards?.getCardCount() ?? 0,
    most: cards?.getCardMaxNum() ?? Number(gxls.getter.getGlobalParamById('cardInitial')),
  };
}

/** Cultivation pills taken today, and how many may be. */
export const pillsToday = (): { taken: number; limit: number } => ({
  taken: pointMgr.get(gxls.getter.getPointType(EPointKey.XIU_WEI_DAN, EPointCycleType.DAILY)),
  limit: userMgr.getXiuWeiDanLimit(),
});
