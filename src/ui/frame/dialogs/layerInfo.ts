import { gxls } from '@/config/gxls';
import { getTxt } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import type { Node } from '@/engine/node';
import { BUILDER } from '@/core/constants/assetNames';
import { UIBase } from '../base/uiBase';
import { gui } from '../gui';

/** What the table of layers holds for one page of a layer: the link that it belongs to, or its money bar. */
export function globalLayerInfo(
  layer: string,
  field: 'linkId' | 'lowestLinkId' | 'linkIds' | 'itemMonitor',
  page = 0,
): number | undefined {
  const value = gxls.getter.getByIdAndName(EXlsName.GLOBAL_LAYER, layer)?.[field];
  return (Array.isArray(value) ? value[page] : value) || undefined;
}

/** The name of a layer's tab. */
export function getPageName(layer: string, tab = 0): string {
  const link = globalLayerInfo(layer, 'linkIds', tab) ?? 0;
  return getTxt(EXlsName.TXT_DESC, gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link)?.txtDesc);
}

export enum MoneyListStyle {
  default = 0,
  col = 1,
}

/** What a money bar is built with. */
export interface MoneyListOptions {
  ids: number[];
  isLeft: boolean;
  /** From the edge that it keeps to, and from the top. */
  pos: readonly number[];
  style: MoneyListStyle;
}

/** A bar that shows how much the player has of some currencies and items. */
export abstract class MoneyList extends UIBase {
  abstract resetIds(ids: number[]): void;
  abstract setStytle(style: MoneyListStyle): void;
}

/** Puts a money bar below a node. */
export function getMoneyList2(
  ids: number[],
  parent: Node,
  isLeft = false,
  pos: readonly number[] = [0, 0],
  style = MoneyListStyle.default,
): MoneyList | null {
  const node = gui.build(BUILDER.PFMONEYLIST, { ids, isLeft, pos, style } satisfies MoneyListOptions, parent);
  return node?.getComponent(MoneyList) ?? null;
}
