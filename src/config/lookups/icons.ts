import { gxls } from '../gxls';
import type { Goods } from '../tables';
import { EXlsName } from '../xlsName';
import type { FrameAddress } from '@/engine/assets/frameSource';
import { gatlas } from '@/core/assets/gatlas';
import { Atlas } from '@/core/constants/assetNames';

/** The default portrait frame, which every player owns. */
export const PLAIN_FRAME = 1001;

/** A player's portrait, for a sprite's `frame`; null when there is no such icon. */
export function headIconById(id: number | null | undefined): FrameAddress {
  const row = gxls.getter.getByIdAndName(EXlsName.HEAD_ICON, id);
  return row ? `${Atlas.USERICON}:${row.icon}` : null;
}

/** The frame around a portrait, by its id or the record that the player's data hold; the plain one when none is worn. */
export function headIconFrameById(worn: number | { id?: number } | null | undefined): FrameAddress {
  const id = typeof worn === 'object' ? worn?.id : worn;
  return `${Atlas.HEADICONFRAMES}:${id || PLAIN_FRAME}`;
}

/** The picture of an item, currency or card fragment; null when there is no such item. */
export function getItemIconByID(id: number | string): FrameAddress {
  const icon = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.icon;
  return icon ? (gatlas.get(Atlas.ICON, icon) ?? `${Atlas.ITEM}:${icon}`) : null;
}

/** The name by which rich text shows an item's icon. */
export const iconNameOf = (item: number | undefined): string =>
  gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, item)?.icon ?? '';

/** A price as the two arguments that the texts take: the name of an inline icon, and the amount. */
export const priceArgsOf = ([[id, num] = [0, 0]]: readonly Goods[]) => [iconNameOf(id), num] as const;
