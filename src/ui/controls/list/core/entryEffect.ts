import { tween } from '@/engine/tween';
import { ETw } from '../../tween/eTw';
import type { ListWindow } from './listWindow';
import { ListViewDir, type ListCell, type ListItem } from '../listOptions';

/** Plays the entry effect of an initially visible cell. The cell ends at its item's position, even if that changes. */
export function enter<Row, Cell extends ListCell>(
  list: ListWindow<Row, Cell>,
  item: ListItem<Row, Cell>,
  position: number,
): void {
  const { effect, row, col } = list;
  const cell = item.node!;
  const isVertical = list.direction === ListViewDir.Vertical;
  const isGrid = row > 1 || col > 1;
  const onScreen = isGrid ? list.row_max * list.col_max : isVertical ? list.row_max : list.col_max;
  if (effect === false || position >= onScreen) return;
  if (typeof effect === 'function') effect.call(list.cb_host, cell);
  else if (isGrid) grow(list, item, cell, effect === 'none');
  else if (isVertical) slideIn(list, item, cell);
}

function grow<Row, Cell extends ListCell>(
  { item_scale }: ListWindow<Row, Cell>,
  item: ListItem<Row, Cell>,
  cell: Cell,
  isPlain: boolean,
): void {
  if (isPlain) {
    tween<ListCell>(cell).to(0.5, { scale: item_scale }).start();
    return;
  }
  cell.scale = 0.2;
  ETw.fadeTo<ListCell>(cell, 0.2, 0, 255)?.start();
  const rise = (_: ListCell, ratio: number) => cell.setPosition(item.x, item.y - 10 * (1 - ratio));
  rise(cell, 0);
  tween<ListCell>(cell).to(0.2, { scale: item_scale }, { easing: 'circOut', onUpdate: rise }).start();
}

function slideIn<Row, Cell extends ListCell>(
  { effect, width }: ListWindow<Row, Cell>,
  item: ListItem<Row, Cell>,
  cell: Cell,
): void {
  const easing = effect === 'none' ? 'linear' : typeof effect === 'string' ? effect : 'sineOut';
  const slide = (_: ListCell, ratio: number) => cell.setPosition(item.x - (item.x + width) * (1 - ratio), item.y);
  slide(cell, 0);
  tween<ListCell>(cell).to(0.3, {}, { easing, onUpdate: slide }).start();
}
