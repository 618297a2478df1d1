import { gxls } from '@/config/gxls';
import { linkTextOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import type { Node } from '@/engine/node';
import { BUILDER } from '@/core/constants/assetNames';
import { UIBase } from '../base/uiBase';
import { gui } from '../gui';

/** Reads the link id or money bar id of one page from the layer's table row. */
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
  return linkTextOf(link);
}

export enum MoneyListStyle {
  default = 0,
  col = 1,
}

/** The parameters of a money bar. */
export interface MoneyListOptions {
  ids: number[];
  isLeft: boolean;
  /** Distance from the side edge and from the top. */
  pos: readonly number[];
  style: MoneyListStyle;
}

/** A bar that shows how much the player has of some currencies and items. */
export abstract class MoneyList extends UIBase {
  abstract resetIds(ids: number[]): void;
  abstract setStytle(style: MoneyListStyle): void;
}

/** Adds a money bar to a node. */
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
