/*
 * Shows the handbook in a dialog with one tab per page. Choosing a tab hands that page's entries
 * to the list, and a shared function outside the class draws each entry into its cell.
 */
import {
  createDialog,
  type ETapButtonGroup,
  type ETileListView,
  fill,
  type Node,
  part,
  type TileNode,
  UIBase,
} from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { type HandbookEntry, handbookPages } from './handbook';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanHelpBook: void;
  }
}

/** Everything that can be met in the abyss, floor by floor. */
export class LyShenYuanHelpBook extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  list!: ETileListView<HandbookEntry>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYSHENYUANHELPBOOK_0' });
    const pages = handbookPages();
    // The index of the chosen tab picks the page, so names and entries have to come from the same
    // array in the same order.
    this.tabs.setTabs(
      pages.map(({ name }) => name),
      (index) => this.list.setRows(pages[index]!.entries, drawEntry),
    );
  }
}

function drawEntry(cell: TileNode, { name, desc, heading, monster, picture, rewards }: HandbookEntry): void {
  fill(cell, {
    name,
    desc,
    heading,
    monster: { show: !!monster, frame: monster ?? null },
    picture: { show: !!picture, frame: picture ?? null },
  });
  part(cell, 'goods', GoodsRowView).show(rewards);
}
