import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { isAlive } from '@/engine/component';
import type { Point } from '@/engine/math';
import type { Node } from '@/engine/node';
import { TileNode } from './tileNode';

export enum TilePanelDir {
  Vertical = 1,
  Horizontal = 2,
}

/** A fixed grid of cells, such as a row of rewards. The children of its node can be its first cells, see `tile`. */
export class ETilePanel extends UIComponentBase {
  /** The number of rows, or of columns in the vertical direction. 0 turns the layout off. */
  grid = 1;
  align = TilePanelDir.Horizontal;
  spacing: Point = { x: 0, y: 0 };
  /** Margins left and right, or with the vertical direction above and below. */
  pandingBegin = 0;
  pandingEnd = 0;
  /** The node takes the size of the grid. */
  autoSize = false;
  /** The node's children become cells when it is first shown. */
  tileOnLoad = false;
  /** Lays out automatically when a cell is added or removed. */
  autoLayout = false;
  /** Centres a single line that is not full. */
  alignCenter = false;
  layoutInOnload = true;

  private _tiles: TileNode[] = [];
  private _isDirty = false;

  override onLoad(): void {
    if (this.tileOnLoad) this.tile();
    if (this.layoutInOnload) this.layout();
  }

  size(): number {
    return this._tiles.length;
  }

  /** -1 is the last one. */
  get(index: number): TileNode | null {
    return this._tiles[index === -1 ? this._tiles.length - 1 : index] ?? null;
  }

  /** A panel without cells makes them of its node's children. */
  tile(layout = false): void {
    if (!this._tiles.length) {
      this._tiles = this.node.children.map((child) => TileNode.tile(child));
      this._changed();
    }
    if (layout) this.layout();
  }

  add(cell: Node | TileNode): TileNode {
    const tile = cell instanceof TileNode ? cell : TileNode.tile(cell);
    this._tiles.push(tile);
    tile.parent = this.node;
    if (this.autoLayout) this.layout();
    return tile;
  }

  /** Destroys a cell; -1 is the last one. */
  remove(which: number | TileNode | Node): void {
    const index =
      typeof which === 'number'
        ? which === -1
          ? this._tiles.length - 1
          : which
        : this._tiles.findIndex((tile) => tile === which || tile.node === which);
    const [tile] = index < 0 ? [] : this._tiles.splice(index, 1);
    if (tile) tile.destroy();
    else if (typeof which !== 'number') which.destroy();
    this._changed();
  }

  forEach(callback: (tile: TileNode, index: number) => void): void {
    this._tiles.forEach(callback);
  }

  /** Reorders the cells: `order[i]` is the current index of the cell that moves to position i. */
  sort(order: readonly number[]): void {
    this._tiles = order.flatMap((index) => this._tiles[index] ?? []);
    this.layout();
  }

  private _changed(): void {
    if (this._isDirty || !this.autoLayout) return;
    this._isDirty = true;
    this.scheduleOnce(() => {
      if (this._isDirty) this.layout();
    });
  }

  layout(resize = false): void {
    this._isDirty = false;
    const shown = this._tiles.filter((tile) => tile.active && isAlive(tile));
    const [first] = shown;
    if (!this.grid || !first) return;
    const { node, spacing, pandingBegin: begin } = this;
    const isHorizontal = this.align === TilePanelDir.Horizontal;
    const lines = this.alignCenter ? Math.min(this.grid, this._tiles.length) : this.grid;
    const others = Math.ceil(shown.length / lines);
    const [rows, columns] = isHorizontal ? [lines, others] : [others, lines];
    const width = first.width * first.scale.x;
    const height = first.height * first.scale.y;
    const margins = begin + this.pandingEnd;
    const wide = columns * (width + spacing.x) - spacing.x + (isHorizontal ? margins : 0);
    const tall = rows * (height + spacing.y) - spacing.y + (isHorizontal ? 0 : margins);
    if (resize || this.autoSize) node.setSize(wide, tall);

    const left = (isHorizontal ? begin : 0) - wide * node.anchorX;
    const top = tall * (1 - node.anchorY) - (isHorizontal ? 0 : begin);
    shown.forEach((tile, index) => {
      const x = left + (index % columns) * (width + spacing.x);
      const y = top - Math.floor(index / columns) * (height + spacing.y);
      tile.setPosition(x + width * first.anchorX, y - height * (1 - first.anchorY));
    });
  }

  override onRemove(): void {
    for (const tile of this._tiles) tile.destroy();
  }
}
