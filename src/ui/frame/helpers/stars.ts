import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import { Layout } from '@/engine/widgets/layout';
import { gatlas } from '@/core/assets/gatlas';
import { Atlas } from '@/core/constants/assetNames';

const ROW = 5;
const STAR_WIDTH = 30;

/** Each colour tier covers five stars; tier 4 doesn't exist. */
const tierOf = (count: number): number => (count > 15 ? 5 : count > 10 ? 3 : count > 5 ? 2 : 1);

/** Shows the stars of the highest colour, 1 to 5, as copies of the row's first child. */
function fillRow(row: Node | null | undefined, count: number, frame: string): Node[] {
  const template = row?.children[0];
  if (!row || !template) return [];
  row.active = count > 0;
  const shown = count > 0 ? ((count - 1) % ROW) + 1 : 0;
  while (row.children.length < shown) row.addChild(copyNode(template));
  row.children.forEach((star, index) => (star.active = index < shown));
  const stars = row.children.slice(0, shown);
  for (const star of stars) star.getComponent(Sprite)!.frame = gatlas.get(Atlas.ITEM, frame);
  return stars;
}

/** Shows a centred row of stars; a negative gap makes them overlap. */
export function productStars(row: Node | null | undefined, count: number, gap = -10): void {
  const stars = fillRow(row, count, `star_${tierOf(count)}`);
  const step = (stars[0]?.width || STAR_WIDTH) + gap;
  stars.forEach((star, index) => star.setPosition((index - (stars.length - 1) / 2) * step, 0));
}

/** Shows stars placed by the row's own layout; stars not yet reached are grey. */
export function productStars2(row: Node | null | undefined, count: number, grey = false): void {
  fillRow(row, count, grey ? 'star_0' : `star_${tierOf(count)}`);
  row?.getComponent(Layout)?.apply();
}
