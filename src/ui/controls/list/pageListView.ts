import type { NodeWheel } from '@/engine/input/touch';
import { clamp } from '@/engine/math';
import { hasTweens, stopTweens, tween } from '@/engine/tween';
import { ScrollFade } from '@/engine/widgets/scrollFade';
import { PfPageBreak } from '../pickers/pfPageBreak';
import { TileNode } from '../tile/tileNode';
import { IListView } from './core/iListView';
import { LayoutUtil, type Place } from './core/layoutUtil';
import { ListViewDir, type ListItem, type ListOptions } from './listOptions';

/** When the list snaps to the nearest page. */
export enum listViewType {
  /** When scrolling has almost stopped, so that a flick turns one page or more. */
  PAGE = 0,
  /** On release, so that a page turns only if it was dragged half way. */
  PAGE_ONE = 1,
}

export interface PageListOptions<Row> extends ListOptions<Row> {
  /** Without a type the list doesn't snap. */
  type?: listViewType;
}

/** The movement per step below which the content is about to stop, and the number of such steps still to come. */
const NEARLY_STILL = 10;
const STEPS_LEFT = 25;
const TURN_SECONDS = 0.2;

/** A paged list in which each page is as large as the viewport. */
export class PageListView<Row> extends IListView<Row, TileNode> {
  private readonly type: listViewType | undefined;
  /** The page indicator, taken from the scroll view's child "pfPageBreak" if there is one. */
  private readonly dots: PfPageBreak | null;
  private readonly perPage: number;
  /** The viewport's length minus one page's length. */
  private readonly pageGap: number;
  private lastOffset = Number.NaN;
  /** The direction of a pending mouse wheel turn. */
  private wheelTurn = 0;
  private readonly move = { offset: 0 };

  constructor(options: PageListOptions<Row>) {
    super(options);
    const { scrollview, gap_x, gap_y, item_width, item_height } = this;
    this.type = options.type;
    this.dots = scrollview.node.childByName('pfPageBreak')?.getComponent(PfPageBreak) ?? null;
    scrollview.inertia = options.type !== listViewType.PAGE_ONE;
    scrollview.bounce = false;
    // A page always ends with a whole cell.
    scrollview.getComponent(ScrollFade)?.destroy();
    const columns = Math.max(1, LayoutUtil.getAutoCol(this.width, item_width, gap_x));
    const rows = Math.max(1, LayoutUtil.getAutoRow(this.height, item_height, gap_y));
    if (this.direction === ListViewDir.Horizontal) {
      this.perPage = columns * this.row;
      this.pageGap = this.width - (columns * (item_width + gap_x) - gap_x);
      this.col_max = columns;
    } else {
      this.perPage = rows * this.col;
      this.pageGap = this.height - (rows * (item_height + gap_y) - gap_y);
      this.row_max = rows;
    }
    scrollview.node.on('scroll-ended', this.checkPage, this);
    scrollview.node.on('mouse-wheel', this.onWheel, this);
  }

  get pageTotalNum(): number {
    return Math.ceil(this.count / this.perPage);
  }

  protected override instantiate_node(): TileNode {
    return TileNode.creat(this.template);
  }

  protected override getItemPos(index: number): Place {
    const { item_width, item_height, gap_x, gap_y, perPage, pageGap } = this;
    if (this.direction === ListViewDir.Horizontal)
      return LayoutUtil.horizontal_layout_page(
        index,
        item_width,
        item_height,
        this.row,
        gap_x,
        gap_y,
        perPage,
        pageGap,
      );
    return LayoutUtil.vertical_layout_page(
      index,
      item_width,
      item_height,
      this.col,
      gap_x,
      gap_y,
      perPage,
      pageGap,
      this.auto_center,
      this.items.length,
    );
  }

  protected override lengthTo(): number {
    return Math.ceil(this.items.length / this.perPage) * this.windowLength;
  }

  protected override startOf(item: ListItem<Row>): number {
    return Math.floor(this.items.indexOf(item) / this.perPage) * this.windowLength;
  }

  // A page is filled row by row, so its cells come into sight in another order than that of the items.

  protected override firstBeyond(distance: number): number {
    const page = Math.floor((distance - this.padding_begin) / this.windowLength);
    return clamp(page * this.perPage, 0, this.items.length - 1);
  }

  protected override lastBefore(distance: number): number {
    const pages = Math.max(1, Math.ceil(distance / this.windowLength));
    return Math.min(pages * this.perPage, this.items.length) - 1;
  }

  // --- Turning pages

  /** Rows that change end a running turn, whose page may be gone. */
  protected override arrange(from: number): void {
    stopTweens(this.move);
    super.arrange(from);
  }

  protected override jump(offset: number): void {
    stopTweens(this.move);
    super.jump(offset);
  }

  override on_scrolling(): void {
    super.on_scrolling();
    if (this.scrollview.isDragging) {
      stopTweens(this.move);
      this.wheelTurn = 0;
    }
    this.checkPage();
  }

  private checkPage(): void {
    if (this.scrollview.isDragging || hasTweens(this.move) || this.type === undefined) return;
    const { offset } = this;
    const { isScrolling } = this.scrollview;
    const step = isScrolling ? offset - this.lastOffset : 0;
    this.lastOffset = offset;
    // An enclosing list may have consumed the wheel event.
    if (!isScrolling) this.wheelTurn = 0;
    if (this.wheelTurn || this.type === listViewType.PAGE_ONE) this.turn(offset);
    else if (Math.abs(step) <= NEARLY_STILL) this.turn(offset + step * STEPS_LEFT);
  }

  /** Snaps to the page nearest to where the content would come to rest. */
  private turn(heading: number): void {
    const { offset, move, windowLength } = this;
    const nearest = Math.round(heading / windowLength);
    const page = clamp(nearest + this.wheelTurn, 0, Math.max(0, this.pageTotalNum - 1));
    this.wheelTurn = 0;
    this.scrollview.stopAutoScroll();
    this.dots?.setData(page, this.pageTotalNum);
    const to = page * windowLength;
    if (Math.abs(to - offset) < 0.01) return;
    move.offset = offset;
    const step = () => {
      this.scrollview.stopAutoScroll();
      this.offset = move.offset;
      super.on_scrolling();
    };
    tween(move).to(TURN_SECONDS, { offset: to }, { onUpdate: step }).start();
  }

  private onWheel(wheel: NodeWheel): void {
    if (!hasTweens(this.move)) this.wheelTurn = -Math.sign(wheel.scrollY || wheel.scrollX);
  }

  override destroy(): void {
    stopTweens(this.move);
    super.destroy();
  }
}
