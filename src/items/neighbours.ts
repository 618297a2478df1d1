import { EMgr, gmgr, type IManager } from '@/core/registry';

// What the items ask of managers that stand beside them.
type MakeManager = IManager & { istuzhiUnlock(recipeType: number, item: number): boolean };

/** Whether the recipe that an item teaches has been learned. */
export const isRecipeLearned = (recipeType: number, item: number): boolean => (gmgr.get(EMgr.MAKE) as MakeManager | undefined)?.istuzhiUnlock(recipeType, item) ?? false;
