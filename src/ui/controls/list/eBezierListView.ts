import { game } from '@/engine/game';
import { cubic, type Point } from '@/engine/math';
import type { Node } from '@/engine/node';
import type { TileNode } from '../tile/tileNode';
import { EListView } from './eListView';
import { TileListView } from './listView';
import { ListViewDir, type ListOptions } from './listOptions';

/** Seconds that a selected cell takes to reach the centre. */
const CENTRE_SECONDS = 0.15;

/**
 * A row or column whose cells follow a Bézier curve and are largest at the centre of the viewport. Four nodes anywhere
 * in the prefab define the curve: its two ends and two control points.
 */
export class EBezierListView<Row = unknown> extends EListView<Row> {
  startNode: Node | null = null;
  endNode: Node | null = null;
  point1: Node | null = null;
  point2: Node | null = null;
  minScale = 1;
  maxScale = 1;
  /** Cells grow within this distance of the centre. */
  distance = 200;
  /** Scrolls a selected cell to the centre. */
  autoScroll = true;

  /** The four nodes in the space of the scroll view, as they are in this frame. */
  private _curve: Point[] = [];
  private _curveFrame = -1;

  override onLoad(): void {
    this.begin();
  }
  override start(): void {}

  protected override ownOptions(): Partial<ListOptions<Row>> {
    return { scrolling_cb: (cell) => this.scrollingFunc(cell) };
  }

  protected override createList(options: ListOptions<Row>): TileListView<Row> {
    return new TileListView(options);
  }

  override select_item(index: number): void {
    super.select_item(index);
    const item = this.listItems[this.selected_index];
    if (!item || !this._sv || !this.autoScroll) return;
    const { width, height } = this._sv.node;
    this._sv.scrollTo(this._isVertical ? { y: -item.y - height / 2 } : { x: item.x - width / 2 }, CENTRE_SECONDS);
  }

  private get _isVertical(): boolean {
    return this._list?.direction === ListViewDir.Vertical;
  }

  /** Places a cell on the curve and scales it by its distance from the centre. */
  scrollingFunc(cell: TileNode): void {
    const { content } = this._sv ?? {};
    if (!content || !cell.isValid) return;
    const along = this._isVertical ? 'y' : 'x';
    const across = this._isVertical ? 'x' : 'y';
    const offset = cell[along] + content[along];
    const [start, end, bend1, bend2] = this._markers();
    if (start && end && bend1 && bend2 && start[along] !== end[along]) {
      const t = Math.abs((offset - start[along]) / (end[along] - start[along]));
      cell[across] = cubic(start[across], bend1[across], bend2[across], end[across], t) - content[across];
    }
    const far = Math.abs(offset);
    cell.scale = far <= this.distance ? Math.max(this.maxScale - far / cell.width, this.minScale) : this.minScale;
  }

  private _markers(): Point[] {
    if (this._curveFrame === game.frames || !this._sv) return this._curve;
    this._curveFrame = game.frames;
    const { view } = this._sv;
    this._curve = [this.startNode, this.endNode, this.point1, this.point2].flatMap((node) =>
      node ? [view.toLocal(node.worldPosition)] : [],
    );
    return this._curve;
  }
}
