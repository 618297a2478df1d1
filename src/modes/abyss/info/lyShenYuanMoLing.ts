/*
 * Fills a dialog with two views of the same data. One pass over the configured spirits pairs each
 * with the number held and sums up its attributes. The sums go to the attribute list, the pairs to
 * the tiles.
 */
import { EXlsName, gxls, rowsOf } from '@/game';
import { AttrListView, createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { shenyuanMgr } from '../shenYuanMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanMoLing: void;
  }
}

/** The spirits that the player has gathered in this season, and what they add up to. */
export class LyShenYuanMoLing extends UIBase {
  content!: Node;
  list!: ETileListView<{ id: number; num: number }>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYSHENYUANMOLING_0' });
    // Keyed by spirit id. A missing bag or entry counts as 0, so a spirit not yet held still gets
    // its cell, drawn grey.
    const { attrBag = {} } = shenyuanMgr.getSYMYData();
    const totals = new Map<number, number>();
    const spirits = rowsOf(EXlsName.SYMY_MO_LING).map(({ id, attr = [] }) => {
      const num = attrBag[id] ?? 0;
      for (const [attribute, value] of attr) totals.set(attribute, (totals.get(attribute) ?? 0) + value * num);
      return { id, num };
    });
    const lines = [...totals].sort(([one], [other]) => one - other);
    // Totals are hundredths of a percent: two spirits worth 150 each add up to 300, shown as +3%.
    part(this, 'attrs', AttrListView).show(
      lines.map(([attribute, total]) => ({
        attr: attribute,
        name: gxls.getter.getByIdAndName(EXlsName.ID_TO_ATTR, attribute)?.name,
        value: `+${total / 100}%`,
      })),
    );
    this.list.setRows(spirits, drawSpirit);
  }
}

function drawSpirit(cell: TileNode, { id, num }: { id: number; num: number }): void {
  setItemInfo({ item: part(cell, 'pfItem'), id });
  fill(cell, { pfItem: { grey: !num }, count: `×${num}` });
}
