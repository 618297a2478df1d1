import { fill, type Node, part } from '@/ui';
import { attrLook } from '@/ui/kit';
import type { LyItemDetail2 } from '@/items/detail/lyItemDetail2';
import { type DetailButton, PfItemDetailBtns } from '@/items/detail/pfItemDetailBtns';
import { fitSection } from './attrSection';

/** An attribute in running text: "Attack +120". */
export function attrText(attr: number, value: number): string {
  const { name, format } = attrLook(attr);
  return `${name} +${format(value)}`;
}

/** Adds a titled section of rich text to the item details, unless there are no lines. */
export function addNoteSection(detail: LyItemDetail2, tid: string, lines: readonly string[]): void {
  if (!lines.length) return;
  detail.addSection('pfItemDetailNote', (section) => {
    fill(section, { 'title/txt': { tid }, des: lines.join('\n') });
    fitSection(section);
  });
}

/** Adds a row of up to three buttons to the item details, unless none is active. */
export function addButtonRow(
  detail: LyItemDetail2,
  buttons: readonly DetailButton[],
  whenPlaced?: (row: Node) => void,
): void {
  if (buttons.every(({ active = true }) => !active)) return;
  detail.addSection('pfItemDetailBtnRow', (row) => {
    part(row, '.', PfItemDetailBtns).init(buttons);
    whenPlaced?.(row);
  });
}

/** A button's action that also closes the item details. */
export const closing = (detail: LyItemDetail2, action: () => unknown) => (): void => {
  action();
  detail.close();
};
