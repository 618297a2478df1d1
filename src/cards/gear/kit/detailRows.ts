import { fill } from '@/ui';
import { attrLook } from '@/ui/kit';
import type { LyItemDetail2 } from '@/items/detail/lyItemDetail2';
import { fitSection } from './attrSection';

/** An attribute in running text: "Attack +120". */
export function attrText(attr: number, value: number): string {
  const { name, format } = attrLook(attr);
  return `${name} +${format(value)}`;
}

/** A frame of the atlas "ui" as the start of a line in a note section. */
export const lineIcon = (frame: string | undefined): string =>
  frame ? `<img src='${frame.replace('ui:', '')}' width=28 height=28 align=center/>  ` : '';

/** Adds a titled section of rich text to the item details, unless there are no lines. */
export function addNoteSection(detail: LyItemDetail2, tid: string, lines: readonly string[]): void {
  if (!lines.length) return;
  detail.addSection('pfItemDetailNote', (section) => {
    fill(section, { 'title/txt': { tid }, des: lines.join('\n') });
    fitSection(section);
  });
}
