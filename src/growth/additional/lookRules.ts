import { EAdditionalKey } from '@/battle/attributes/additionalAccessor';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { gd } from '@/core/data/gd';
import type { AdditionalData, Skin, TitleRecord } from './additionalTypes';

/** Returns the title if it is valid now. */
export function checkChengHao<T extends Partial<TitleRecord>>(title: T | null | undefined): T | undefined {
  const { id, endTs = 0 } = title ?? {};
  return id && (endTs === 0 || gd.sysTs < endTs) ? title! : undefined;
}

export const skinTables = {
  [EAdditionalKey.CLOTHES]: EXlsName.ACTOR_CLOTHES,
  [EAdditionalKey.PLAT]: EXlsName.ACTOR_PLAT,
} as const;

/** The price of the next level, or nothing at the top level. */
export function skinLevelSpend(key: EAdditionalKey, { id, lv }: Skin): Goods[] | undefined {
  const hasNext = !!gxls.getter.getAdditionalKeyLvInfo(id, lv + 1, key).attr;
  return hasNext ? gxls.getter.getAdditionalKeyLvInfo(id, lv, key).spend : undefined;
}

/** 0 for a skin without levels. */
export function topSkinLevel(key: EAdditionalKey, id: number): number {
  let level = 0;
  while (gxls.getter.getAdditionalKeyLvInfo(id, level + 1, key).attr) level++;
  return level;
}

/** How many of a permanent attribute pill were taken, and how many may be. */
export function danYaoProgress(danYao: AdditionalData['danYao'], id: number): { cur: number; max: number } {
  return {
    cur: danYao?.list?.find((pill) => pill.id === id)?.num ?? 0,
    max: gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.limit || 1,
  };
}
