import { linkTextOf } from '@/game';
import { fill, type TileNode } from '@/ui';
import { uiLink } from '@/shell/links/uiLink';
import { ink, Panel, size, Text, TextButton } from '@/ui/kit';

/** A row on paper that leads to another screen. */
export const LinkRow = () => (
  <Panel ground="rowPaper" name="row" width={576} height={96}>
    <Text name="des" x={-264} y={16} align="left" color={ink.dark} width={380} height={60} />
    <Text name="lock" x={-264} y={-24} align="left" size={size.note} color={ink.darkBad} width={380} height={28} />
    <TextButton name="btn" small metal="jade" right={20} />
  </Panel>
);

/** `field` is the text of the link that describes it here. */
export function drawLinkRow(row: TileNode, link: number, field: 'name' | 'source3', onGo: () => void): void {
  const isOpen = uiLink.checkLink(link);
  const lock = isOpen ? '' : linkTextOf(link, 'desc');
  row.setChildPosition('des', { y: lock ? 16 : 0 });
  fill(row, {
    des: linkTextOf(link, field),
    lock,
    btn: { tid: isOpen ? 'sameless_46' : 'sameless_95', grey: !isOpen, click: onGo },
  });
}
