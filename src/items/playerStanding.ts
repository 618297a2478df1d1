import type { ItemRow } from '@/config/rows/items';
import { gxls } from '@/config/gxls';
import { EMgr, gmgr } from '@/core/registry';
import { userMgr } from '@/player/userMgr';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { EBagUseType } from './itemTypes';

/** Whether the recipe that an item teaches has been learned. */
export const isRecipeLearned = (recipeType: number, item: number): boolean =>
  gmgr.get(EMgr.MAKE)?.istuzhiUnlock(recipeType, item) ?? false;

/** Whether an item unlocks a portrait frame or a speech bubble, and whether the player has it already. */
export function frameOf({ effect, effectPara }: ItemRow): { isOwned: boolean } | undefined {
  const looks = gmgr.get(EMgr.ADDITIONAL);
  if (effect === EBagUseType.HEAD_ICON_FRAME) return { isOwned: !!looks?.getHadIconFrame(Number(effectPara)) };
  if (effect === EBagUseType.BUBBLE_FRAME) return { isOwned: !!looks?.getBubbleFrame(Number(effectPara)) };
  return undefined;
}

/** How many cards the player has, and how many there is room for. */
export function cardPlaces(): { held: number; most: number } {
  const cards = gmgr.get(EMgr.CARD);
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

/** How many pills of a kind with a lasting effect have been taken, and how many ever may be. */
export function pillsTaken(id: number): { taken: number; limit: number } {
  const { cur = 0, max = 1 } = gmgr.get(EMgr.ADDITIONAL)?.getDanYaoProgress(id) ?? {};
  return { taken: cur, limit: max };
}

export const vipLevel = (): number => gmgr.get(EMgr.CHONG_ZHI)?.vipLv ?? 0;

export const hasSubscription = (): boolean => !!gmgr.get(EMgr.CHONG_ZHI)?.isDingYueActive();
