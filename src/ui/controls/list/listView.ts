import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import { TileNode } from '../tile/tileNode';
import { IListView } from './core/iListView';

/** The usual list, grid or row. Its cells are tiles: `cell.link('icon', Sprite)`. */
export class TileListView<Row> extends IListView<Row, TileNode> {
  protected override instantiate_node(): TileNode {
    return TileNode.creat(this.template);
  }
}

/** Like `TileListView`, with plain nodes as cells. */
export class ListView<Row> extends IListView<Row, Node> {
  protected override instantiate_node(): Node {
    return copyNode(this.template);
  }
}
