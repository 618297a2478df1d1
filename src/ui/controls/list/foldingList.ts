import { input } from '@/engine/input/input';
import type { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import type { ScrollView } from '@/engine/widgets/scrollView';
import { gui } from '@/ui/frame/gui';
import { fill, part } from '@/ui/frame/helpers/parts';
import type { TileNode } from '../tile/tileNode';
import { TileRSListView } from './rsListView';

/** How a list fills its rows. A row has an `UnfoldButton`, and below its own part the node "detail". */
export interface FoldingOptions<Row> {
  scrollview: ScrollView;
  item_tpl: Node;
  host: Component;
  draw(cell: TileNode, row: Row): void;
  /** Fills the expandable part and returns its height. */
  drawDetail(detail: Node, row: Row): number;
}

const ARROW = 'btnShow/arrow';
const UNFOLD = 0.3;
const GAP = 10;

/** An accordion list in which one row at a time can be expanded. */
export class FoldingList<Row> {
  private readonly list: TileRSListView<Row>;
  private readonly rowHeight: number;
  private open = -1;
  /** Whether the open row still has its folded height, because the list had not reached it yet. */
  private isLate = false;
  private readonly way = { height: 0 };

  constructor(private readonly options: FoldingOptions<Row>) {
    const { scrollview, item_tpl, host } = options;
    this.rowHeight = item_tpl.height;
    this.list = new TileRSListView<Row>({
      scrollview,
      item_tpl,
      cb_host: host,
      gap_y: GAP,
      padding_begin: 16,
      padding_end: 16,
      item_setter: (cell, row, index) => this.fill(cell, row, index),
    });
  }

  /** Shows the rows. With an index, it scrolls to that row and unfolds it. */
  show(rows: Row[], unfolded = -1): void {
    stopTweens(this.way);
    this.open = -1;
    this.isLate = false;
    this.list.set_data(rows);
    if (!rows[unfolded]) return;
    this.list.scroll_to(unfolded);
    this.toggle(rows[unfolded], unfolded);
  }

  /**
   * Redraws the same rows with new data. The unfolded row and the scroll position stay. Another number of rows is shown
   * anew, since a list that was opened before its data arrived has none.
   */
  update(rows: Row[], unfolded?: number): void {
    if (rows.length !== this.list.listItems.length) return this.show(rows, unfolded);
    this.list.listItems.forEach((item, index) => {
      item.data = rows[index] ?? item.data;
      if (item.node) this.fill(item.node, item.data, index);
    });
  }

  private fill(cell: TileNode, row: Row, index: number): void {
    const isOpen = index === this.open;
    const detail = part(cell, 'detail');
    this.options.draw(cell, row);
    detail.active = isOpen;
    if (isOpen) this.options.drawDetail(detail, row);
    const arrow = part(cell, ARROW);
    stopTweens(arrow);
    arrow.angle = isOpen ? 180 : 0;
    gui.onclick(part(cell, 'btnShow'), () => this.toggle(row, index), false);
    if (isOpen && this.isLate) this.unfold(cell, row, index);
  }

  private toggle(row: Row, index: number): void {
    input.cover();
    const before = this.open;
    if (before >= 0) this.fold(before);
    if (before === index) return;
    this.open = index;
    const cell = this.list.listItems[index]?.node;
    if (cell) this.unfold(cell, row, index);
    else this.isLate = true;
  }

  private unfold(cell: TileNode, row: Row, index: number): void {
    this.isLate = false;
    const detail = part(cell, 'detail');
    detail.active = true;
    const height = this.rowHeight + this.options.drawDetail(detail, row);
    detail.opacity = 0;
    tween(detail).delay(0.1).to(0.2, { opacity: 255 }).start();
    tween(part(cell, ARROW)).to(UNFOLD, { angle: 180 }).start();
    this.way.height = this.rowHeight;
    tween(this.way)
      .to(UNFOLD, { height }, { easing: 'quadOut', onUpdate: () => this.grow(index) })
      .call(() => this.reveal(index))
      .start();
  }

  /** A list that is at its end would follow the growing row and push its head out of sight, so the offset is restored. */
  private grow(index: number): void {
    const { scrollview } = this.options;
    const { y } = scrollview.offset;
    this.list.resize_one(index, this.way.height);
    this.list.layout();
    if (scrollview.offset.y !== y) scrollview.scrollTo({ y });
  }

  private fold(index: number): void {
    stopTweens(this.way);
    this.open = -1;
    const cell = this.list.listItems[index]?.node;
    if (cell) {
      fill(cell, { detail: false });
      tween(part(cell, ARROW)).to(UNFOLD, { angle: 0 }).start();
    }
    this.list.resize_one(index, this.rowHeight);
  }

  /** Scrolls up an expanded row that extends below the viewport, but keeps its header visible. */
  private reveal(index: number): void {
    const { scrollview } = this.options;
    const item = this.list.listItems[index];
    if (!item) return;
    const bottom = 0 - item.y + item.height / 2 + GAP;
    const { y } = scrollview.offset;
    const missing = Math.min(bottom - scrollview.view.height, bottom - item.height - 2 * GAP) - y;
    if (missing > 0) scrollview.scrollTo({ y: y + missing }, 0.2);
  }
}
