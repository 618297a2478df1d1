import { UIBase } from '@/ui/frame/base/uiBase';
import type { Point } from '@/engine/math';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import { TileNode } from '../tile/tileNode';
import { EScrollView } from './eScrollView';
import { ListViewDir } from './listOptions';
import { MixedListView } from './core/mixedListView';

/** A row may select its template by index. The default is the first template. */
export interface MixedRow {
  itemPIdx?: number;
}

export interface MixedItemKind<Row> {
  pfItem: Node;
  /** Fills a cell and gives its node the length that it needs. Called with the host as `this`. */
  itemSetter(cell: TileNode, row: Row, index: number): void;
}

/** A list with several cell templates, whose lengths are known only after they are filled. */
export class PfScrollView<Row extends MixedRow = MixedRow> extends UIBase {
  direction = ListViewDir.Vertical;
  spacing: Point = { x: 0, y: 0 };
  pandingBegin = 0;
  pandingEnd = 0;
  /** Lays out from the bottom up or from right to left. */
  inverted = false;

  /** The cached row lengths by index. Code that removes rows from the front must remove their lengths too. */
  readonly _heights: (number | undefined)[] = [];
  readonly _widths: (number | undefined)[] = [];
  private _itemDatas: readonly MixedItemKind<Row>[] = [];
  private _host: object | null = null;
  private _list: MixedListView<Row, TileNode> | null = null;

  initDatas({ host, itemDatas }: { host: object | null; itemDatas: readonly MixedItemKind<Row>[] }): void {
    this._host = host;
    this._itemDatas = itemDatas;
    this._list?.destroySelf();
    const isVertical = this.direction === ListViewDir.Vertical;
    const lengths = isVertical ? this._heights : this._widths;
    const kindOf = ({ itemPIdx = 0 }: Row) => itemPIdx;
    this._list = new MixedListView<Row, TileNode>({
      scrollview: this.SV,
      cb_host: this,
      direction: this.direction,
      inverted: this.inverted,
      gap_x: this.spacing.x,
      gap_y: this.spacing.y,
      padding_begin: this.pandingBegin,
      padding_end: this.pandingEnd,
      templates: itemDatas.map(({ pfItem }) => pfItem),
      kindOf,
      makeCell: (template) => TileNode.tile(copyNode(template)),
      item_setter: (cell, row, index) => this._itemDatas[kindOf(row)]?.itemSetter.call(this._host, cell, row, index),
      lengthOf: (_row, cell) => (isVertical ? cell.height : cell.width),
      knownLength: (index) => lengths[index],
      onMeasured: (index, length) => (lengths[index] = length),
    });
  }

  /** With `keep` the scroll position is preserved. */
  setItems(rows: Row[], keep = false): void {
    this._heights.length = this._widths.length = rows.length;
    this._list?.set_data(rows, keep);
    this.SV.stopInertiaTween();
  }

  /** Adds or replaces a row. A visible cell shows the new row only after it has scrolled out and back. */
  setOneItem(row: Row, index = this.items.length): void {
    const item = this._list?.listItems[index];
    if (item) this.items[index] = item.data = row;
    else this._list?.append_data(row);
    this.refreshSVList();
    this.SV.stopInertiaTween();
  }

  /** Updates the visible cells after the content has moved. Cells that stay visible are not measured again. */
  refreshSVList(): void {
    this._list?.on_scrolling();
  }
  onScrolling(): void {
    this.refreshSVList();
  }

  get items(): Row[] {
    return this._list?.datas ?? [];
  }
  get SV(): EScrollView {
    return this.node.getOrAddComponent(EScrollView);
  }
  get content(): Node | null {
    return this.SV.content;
  }
  /** The nodes that have the size of the content and of the viewport. */
  get contentTF(): Node | null {
    return this.SV.content;
  }
  get svTF(): Node {
    return this.node;
  }
}
