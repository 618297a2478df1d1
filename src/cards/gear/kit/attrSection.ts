import { gutil_char } from '@/game';
import { AttrListView, fill, Layout, type Node, part } from '@/ui';
import type { AttrLine } from '@/ui/kit';
import type { AttributeCell } from '@/config/rows/cards';
import type { ItemDetailFrame } from '@/items/detail/detailFrame';

/** Lays out a section's lists and then the section, so that the dialog can unfold it at its true height. */
export function fitSection(section: Node): void {
  for (const child of section.children) if (child.getComponent(Layout)) fitSection(child);
  section.getComponent(Layout)?.apply();
}

export const linesOfCell = (cell: AttributeCell = []): AttrLine[] => cell.map(([attr, value]) => ({ attr, value }));

/** The values of a cell beside those after an upgrade. Attributes that have neither are left out. */
export const changeLines = (now: AttributeCell, next: AttributeCell | undefined): AttrLine[] =>
  now
    .map(([attr, value], index) => ({ attr, value, next: next?.[index][1] }))
    .filter(({ value, next }) => value || next);

/** Adds a section of attributes to the item details, by default titled "Base attributes". Values of 0 are left out. */
export function addAttrSection(detail: ItemDetailFrame, lines: readonly AttrLine[], tid = 'LYITEMDETAIL_12'): void {
  detail.addSection('pfItemDetailAttr', (section) => {
    fill(section, { 'title/txt': gutil_char(tid) });
    part(section, 'attrs', AttrListView).show(lines.filter(({ value }) => value));
    fitSection(section);
  });
}
