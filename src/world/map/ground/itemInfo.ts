/*
 * Turns placements and models from the map file into the records that are drawn or tapped.
 * customInfo extends the result of itemInfo, and customPlacement supplies a placement for a thing
 * created at run time.
 */
import type { Point, Rect } from '@/engine/math';
import { pixelOf } from '../worldConstants';
import type {
  ModelId,
  WCustomItemInfo,
  WCustomModel,
  WCustomPlacement,
  WMapItemInfo,
  WModel,
  WPlacement,
} from './mapConfig';

/** Joins a placement with its model. */
export function itemInfo<P extends WPlacement>(mapid: number, placement: P, model: WModel): P & WMapItemInfo {
  const { raw, rawtype, subraw, sx, sy, ax, ay } = model;
  const look = { raw, rawtype, scaleX: sx, scaleY: sy, anchorX: ax, anchorY: ay, ...(subraw && { subraw }) };
  return { ...placement, ...look, mapid, rawRect: { ...placement.rawRect } };
}

export function customInfo(mapid: number, placement: WCustomPlacement, model: WCustomModel): WCustomItemInfo {
  const { clickRect } = model;
  return {
    ...itemInfo(mapid, placement, model),
    clickRect: { ...clickRect, x: clickRect.x + placement.x, y: clickRect.y + placement.y },
  };
}

/** Stands a model on a cell. */
export function customPlacement(customId: number, id: ModelId, model: WCustomModel, cell: Point): WCustomPlacement {
  const left = cell.x - model.ax * model.w;
  const bottom = cell.y - model.ay * model.h;
  // The cells touched, both ends included. A model 2 wide with ax 0.5 on column 10 starts at 9 and
  // gets width 1, so columns 9 and 10. On column 10.5 it starts at 9.5 and gets width 2.
  const rawRect: Rect = {
    x: Math.floor(left),
    y: Math.floor(bottom),
    width: Math.ceil(left) + model.w - Math.floor(left) - 1,
    height: Math.ceil(bottom) + model.h - Math.floor(bottom) - 1,
  };
  return { id, customId, ...pixelOf(cell), rawx: cell.x, rawy: cell.y, rawRect };
}
