import type { Rect } from '@/engine/math';

/** Whether two rectangles of cells share a cell. Unlike `ERect`, these rectangles include both ends. */
export const sharesCell = (a: Rect, b: Rect): boolean =>
  a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height;

/** A number that identifies a cell, for use as a map key. */
export const cellKey = (x: number, y: number): number => (x + 0x4000) * 0x8000 + y + 0x4000;

export function forEachCell({ x, y, width, height }: Rect, visit: (x: number, y: number) => void): void {
  for (let column = x; column <= x + width; column++) for (let row = y; row <= y + height; row++) visit(column, row);
}

const BUCKET_CELLS = 8;

function bucketsOf({ x, y, width, height }: Rect): Rect {
  const left = Math.floor(x / BUCKET_CELLS);
  const bottom = Math.floor(y / BUCKET_CELLS);
  const right = Math.floor((x + width) / BUCKET_CELLS);
  const top = Math.floor((y + height) / BUCKET_CELLS);
  return { x: left, y: bottom, width: right - left, height: top - bottom };
}

/** Finds the entries that touch a rectangle, at a cost that does not grow with the map. */
export class RectIndex<T> {
  private readonly buckets = new Map<number, { order: number; entry: T; rect: Rect }[]>();

  /** Entries without a rectangle are left out. */
  constructor(entries: readonly T[], rectOf: (entry: T) => Rect | undefined) {
    entries.forEach((entry, order) => {
      const rect = rectOf(entry);
      if (!rect) return;
      const record = { order, entry, rect };
      forEachCell(bucketsOf(rect), (x, y) => {
        const bucket = this.buckets.get(cellKey(x, y));
        if (bucket) bucket.push(record);
        else this.buckets.set(cellKey(x, y), [record]);
      });
    });
  }

  /** Returns the entries that overlap an area, in the order of the original list. */
  within(area: Rect): T[] {
    const found = new Set<{ order: number; entry: T }>();
    forEachCell(bucketsOf(area), (x, y) => {
      for (const record of this.buckets.get(cellKey(x, y)) ?? []) if (sharesCell(record.rect, area)) found.add(record);
    });
    return [...found].sort((a, b) => a.order - b.order).map(({ entry }) => entry);
  }
}
