import { EListView } from './eListView';
import { TileListView } from './listView';
import type { ListOptions } from './listOptions';

/** The standard list component. It needs only a sized node, and creates its own scroll view and content. */
export class ETileListView<Row = unknown> extends EListView<Row> {
  /** Data is shown immediately, so that a screen can fill the list and select a row in one go. */
  override loadOnStart = false;

  protected override createList(options: ListOptions<Row>): TileListView<Row> {
    return new TileListView(options);
  }
}
