import { EListView } from './eListView';
import { TileListView } from './listView';
import type { ListOptions } from './listOptions';

/** The usual list, set up in a prefab. It needs no more than its node's size: scroll view and content come with it. */
export class ETileListView<Row = unknown> extends EListView<Row> {
  /** So that a screen can fill its list and select a row at once. */
  override loadOnStart = false;

  protected override createList(options: ListOptions<Row>): TileListView<Row> {
    return new TileListView(options);
  }
}
