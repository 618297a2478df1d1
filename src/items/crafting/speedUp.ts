import { gd, getNumById, gui } from '@/game';
import { gotoItemSource } from '../cells/showItemDetail';
import { makeMgr } from './makeMgr';
import { speedUpOf, speedUpsNeeded } from './makeRules';
import type { EMakeType } from './makeTypes';

/** Offers as many speed-up items as the job needs and the player has. Without any, it opens their sources. */
export function offerSpeedUp(type: EMakeType): void {
  const { item } = speedUpOf(type);
  const held = getNumById(item);
  if (!held) return gotoItemSource({ id: item });
  const max = Math.min(held, speedUpsNeeded(type, (makeMgr.getMakeData(type)?.endTs ?? 0) - gd.sysTs));
  if (max) gui.openLayer('lySTRongLianAddSpeed', { type, max });
}
