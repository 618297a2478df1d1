import { gui } from '@/game';
import { fill } from '@/ui';
import { type ETileListView, ink, type Place, size, Sprite, Text } from '@/ui/kit';

/** The background and text colour of selected and unselected titles. */
const looks = {
  chosen: { frame: 'ui:button-gold-small', color: ink.onGold },
  other: { frame: 'ui:row-paper', color: ink.dark },
} as const;

/** The cell of a column of titles. */
export const TitleCell = ({ width = 176, ...place }: Place) => (
  <node height={72} {...place} width={width}>
    <Sprite frame={looks.other.frame} />
    <Text name="txt" size={size.small} width={width - 20} height={56} y={1} />
  </node>
);

/** Fills a list of titles and selects the first. One title is always selected. */
export function showTitles<Row>(
  list: ETileListView<Row>,
  rows: Row[],
  titleOf: (row: Row) => string,
  choose: (row: Row) => void,
): void {
  list.setValue({
    data: rows,
    params: {
      effect: false,
      item_setter(cell, row, index) {
        fill(cell, { txt: titleOf(row) });
        gui.onclick(cell, () => list.select_item(index));
      },
      select_setter(cell, isChosen) {
        const { frame, color } = isChosen ? looks.chosen : looks.other;
        fill(cell, { '.': { frame }, txt: { color } });
      },
      select_cb: choose,
    },
  });
  // The list creates its cells in the next frame.
  if (rows.length) list.scheduleOnce(() => list.select_item(0));
}
