import { gui } from '@/game';
import { fill, type TileNode } from '@/ui';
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

const dressTitle = (cell: TileNode, isChosen: boolean): void => {
  const { frame, color } = isChosen ? looks.chosen : looks.other;
  fill(cell, { '.': { frame }, txt: { color } });
};

/** Fills a list of titles and selects the first. One title is always selected. `dress` replaces the plates' look. */
export function showTitles<Row>(
  list: ETileListView<Row>,
  rows: Row[],
  titleOf: (row: Row) => string,
  choose: (row: Row) => void,
  dress: (cell: TileNode, isChosen: boolean, row: Row) => void = dressTitle,
): void {
  list.setValue({
    data: rows,
    params: {
      effect: false,
      item_setter(cell, row, index) {
        fill(cell, { txt: titleOf(row) });
        gui.onclick(cell, () => list.select_item(index));
      },
      select_setter: (cell, isChosen, index) => dress(cell, isChosen, rows[index]!),
      select_cb: choose,
    },
  });
  // The list creates its cells in the next frame.
  if (rows.length) list.scheduleOnce(() => list.select_item(0));
}
