import { EXlsName, getTxt } from '@/game';
import { pointMgr } from '@/shell/points/pointMgr';
import type { TemplateActivityInfo } from '../../templateTypes';
import { dailyGifts } from '../godCardRules';

export interface GiftEntry {
  id: number;
  num: number;
  /** The item's name. */
  dec: string;
  isCheck: boolean;
  /** What has to be done first today; empty if nothing has. */
  pointDec: string;
  pointCheck: boolean;
  /** Whether today's wish is made. */
  isWished: boolean;
}

/** The gifts of the day, with what the player has wished for. */
export function getDailyGift({ wish }: Pick<TemplateActivityInfo, 'wish'>): GiftEntry[] {
  const chosen = wish?.idxArr ?? [];
  return dailyGifts().map(({ id, num, point, value = 0 }, index) => ({
    id,
    num,
    dec: getTxt(EXlsName.TXT_ITEM, id),
    isCheck: chosen.includes(index),
    pointDec: point ? pointMgr.getPointTxtByType(point, value) : '',
    pointCheck: !!point && pointMgr.check(point, value),
    isWished: chosen.length > 0,
  }));
}
