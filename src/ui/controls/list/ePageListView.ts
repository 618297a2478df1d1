import { EListView } from './eListView';
import type { ListOptions } from './listOptions';
import { listViewType, PageListView, type PageListOptions } from './pageListView';

/** A list that turns page by page, set up in a prefab. */
export class EPageListView<Row = unknown> extends EListView<Row> {
  listType = listViewType.PAGE_ONE;

  protected override ownOptions(): Partial<PageListOptions<Row>> {
    return { type: this.listType };
  }

  protected override createList(options: ListOptions<Row>): PageListView<Row> {
    return new PageListView(options);
  }
}
