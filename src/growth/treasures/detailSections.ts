/** The sections that artifacts and treasures share in the item details. */
import { convertNum, gutil_char } from '@/game';
import { AttrListView, fill, part } from '@/ui';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { closingButtons } from '@/items/detail/closingButtons';
import type { LyItemDetail2 } from '@/items/detail/lyItemDetail2';
import { PfItemDetailBase } from '@/items/detail/pfItemDetailBase';
import type { DetailButton } from '@/items/detail/pfItemDetailBtns';
import { attrLines, nameWithLevel, type TreasureKind } from './treasureLooks';
import type { Treasure } from './treasureRules';

/**
 * The height of a section is one title and a row for each line: three attributes take 48 + 3 * 52
 * = 204.
 */
const ATTR_ROW = 52;
const ATTR_TITLE = 48;

/** Rewards show what the player doesn't own with no star, but figures exist only from the first star on. */
export function shownRecord(given: unknown): Treasure | undefined {
  // Accepts nothing at all as well as a partial record. Without an id the result is undefined; `{
  // id: 7 }` becomes level 0, star 1, and a star of 0 is raised to 1 too.
  const { id, lv = 0, star, pointParaValue } = (given ?? {}) as Partial<Treasure>;
  return id ? { id, lv, star: star || 1, pointParaValue } : undefined;
}

/**
 * The caller works out the power, so this header serves artifacts and treasures alike.
 */
export function addTreasureHeader(detail: LyItemDetail2, row: TreasureKind, record: Treasure, power: number): void {
  detail.addSection('pfItemDetailBase', (node) => {
    const header = part(node, '.', PfItemDetailBase);
    header.init({ id: detail.id, num: null, source: detail.source });
    setItemInfo({ item: header.cell, id: detail.id, star: record.star, ext: record, cb: false });
    fill(node, {
      name: nameWithLevel(row, record.lv),
      score: { show: true, text: `${gutil_char('TREASURE_POWER')} ${convertNum(power)}` },
    });
    // The count is given as null above, so the score moves to the place of the count's parent
    // node.
    header.scoreL.node.position = header.numL.node.parent!.position;
  });
}

export function addAttributes(detail: LyItemDetail2, attributes: AttributeMap): void {
  detail.addSection('pfTreasureAttr', (node) => {
    const lines = attrLines(attributes);
    node.height = ATTR_TITLE + lines.length * ATTR_ROW;
    // The content of `body` runs downwards from its origin, so the origin is lifted from the
    // middle to the top edge: a height of 204 gives y = 102. Without this the lines would start
    // halfway down.
    part(node, 'body').y = node.height / 2;
    part(node, 'attrs', AttrListView).show(lines);
  });
}

/** Adds buttons that close the details before they act. */
export function addClosingButtons(detail: LyItemDetail2, buttons: readonly DetailButton[]): void {
  detail.addButtons(closingButtons(detail, buttons));
}
