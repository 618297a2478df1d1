/*
 * Keeps the chosen items and their counts while the player moves between tabs, and hands them on
 * for preview or confirmation. A tab loads its rows from the bag; a tap on a cell opens the item
 * details, which answer through an event with a count and the row's index. That answer changes the
 * map of counts and redraws the grid and the totals.
 */
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { convertSecondToTime, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { XianShuEvent } from '@/growth/spells/spellTypes';
import { createDialog, type ETapButtonGroup, type ETileListView, fill, type Node, type TileNode, UIBase } from '@/ui';
import { bagMgr } from '../../bag/bagMgr';
import { setItemInfo } from '../../cells/setItemInfo';
import { ITEM_DETAIL_TYPE } from '../../itemTypes';
import { stRongLianParm } from '../makeRules';
import { MakeEvent } from '../makeTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySTRongLianSelect: void;
  }
}

/** Lets the player choose the items to smelt, across all tabs. */
export class LySTRongLianSelect extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  grid!: ETileListView<GoodsItem>;

  private rows: GoodsItem[] = [];
  /** The chosen count by item id. */
  private readonly chosen = new Map<number, number>();

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYSTRONGLIANSELECT_1' });
    // Confirming closes only the confirmation layer; this one stays open until the event arrives.
    this.on(MakeEvent.CHOOSEMAKE, () => gui.closeLayer(this));
    // `ext` is the object that `drawItem` passed to the details, so its index counts within the
    // rows of the open tab.
    this.on(XianShuEvent.STRLTOSELECT, ({ num, ext }) => this.choose(this.rows[Number(ext.index)], num));
    fill(this, {
      btnSmelt: () => this.review('lySTRongLianReConfirm'),
      btnPreview: () => this.review('lySTRongLianYuLan'),
    });
    const types = gxls.getter.getGlobalParamById('stSpendTabs')?.[0] ?? [];
    const names = gutil_char<string[]>('LYSTRONGLIANSELECT_7');
    this.tabs.setTabs(
      types.map((type) => names[type]),
      (index) => {
        this.rows = bagMgr.stRLGetList(types[index]);
        // Another tab brings another list, so the scroll position isn't kept, unlike after a
        // choice.
        this.refresh(false);
      },
    );
  }

  /**
   * Builds a new array at each call, so a layer that was opened with it isn't affected by later
   * changes to the map.
   */
  private get items(): GoodsItem[] {
    return [...this.chosen].map(([id, num]) => ({ id, num }));
  }

  private choose(item: GoodsItem | undefined, num: number): void {
    // An index that matches no row leaves the choice as it is.
    if (!item) return;
    // The count replaces the earlier one: 5 and then 3 leaves 3. Zero deletes the entry, so the
    // map's size tells whether anything is chosen.
    if (num > 0) this.chosen.set(item.id, num);
    else this.chosen.delete(item.id);
    this.refresh(true);
  }

  private refresh(keepPos: boolean): void {
    // The totals cover the whole map, not only the open tab, and are also asked for with an empty
    // list.
    const { rcInfo, rcSecond } = stRongLianParm(this.items);
    this.grid.setRows(this.rows, this.drawItem, { keepPos });
    fill(this, {
      gain: sprintf_g('LYSTRONGLIANSELECT_0', rcInfo.num),
      time: convertSecondToTime(rcSecond),
      bar: { progress: this.chosen.size ? 1 : 0 },
    });
  }

  private drawItem(cell: TileNode, item: GoodsItem): void {
    const { id, num } = item;
    const isChosen = this.chosen.has(id);
    // The details start at the earlier choice, or else at the full count: a row of 40 proposes 40,
    // and 12 once 12 were chosen.
    const ext = { index: this.rows.indexOf(item), curNum: this.chosen.get(id) ?? num, isChosen };
    const cb = () => gui.openLayer('lyItemDetail2', { id, num, detailType: ITEM_DETAIL_TYPE.STRONGLIAN, ext });
    setItemInfo({ item: cell, id, num, cb });
    fill(cell, { picked: isChosen });
  }

  private review(layer: 'lySTRongLianReConfirm' | 'lySTRongLianYuLan'): void {
    if (this.chosen.size) gui.openLayer(layer, { items: this.items });
    else gui.tidTip('LYSTRONGLIANSELECT_6');
  }
}
