import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import type { Node } from '@/engine/node';
import { BUILDER } from '@/core/constants/assetNames';
import { UIBase } from '../base/uiBase';
import { gui } from '../gui';

/** What the table of layers holds for one page of a layer: the link that it belongs to, or its money bar. */
export const globalLayerInfo = (layer: string, field: 'linkIds' | 'itemMonitor', page = 0): number | undefined =>
  gxls.getter.getByIdAndName(EXlsName.GLOBAL_LAYER, layer)?.[field]?.[page] || undefined;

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
