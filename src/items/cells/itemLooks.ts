import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { gatlas } from '@/core/assets/gatlas';
import { Atlas } from '@/core/constants/assetNames';
import { getTxt } from '@/config/lookups/tableRows';
import type { SpriteFrame } from '@/engine/assets/spriteFrame';
import { EBagType } from '@/core/constants/bagTypes';

const rowOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);

/** Empty for an id that no item has. */
export const getItemNameByID = (id: number): string => getTxt(EXlsName.TXT_ITEM, rowOf(id)?.txtItem);

/** 0 for an id that no item has. */
export const getItemQualityByID = (id: number): number => rowOf(id)?.quality ?? 0;

export const getItemSpriteFrameById = (id: number): SpriteFrame | null => itemPicture(rowOf(id)?.type, rowOf(id)?.icon);

/** Cards as rewards have a picture of their own kind, all else lies in the atlases of items. */
export const itemPicture = (type: number | undefined, icon: string | undefined): SpriteFrame | null =>
  icon ? gatlas.get(type === EBagType.CARD ? Atlas.LITTLECARD : Atlas.ICON, icon) : null;
