import { convertNum, gui, gutil_char } from '@/game';
import { type ETileListView, fill, TapPage } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { COLUMNS, qualityName, type Shelf, type ShelfItem, showShelves } from '../../treasures/shelfList';
import { shelve } from '../../treasures/treasureRules';
import { shenQiMgr } from '../shenQiMgr';
import { artifactIds, artifactRow, sqCreateLeastInfo } from '../shenQiRules';
import { EShenQiDetailEnterType, ShenQiEvent } from '../shenQiTypes';

const qualityOf = (id: number) => artifactRow(id)?.quality ?? 0;

/** The collection: every artifact by quality, grey unless it is owned. */
export class PfBQTuJianList extends TapPage {
  list!: ETileListView<Shelf>;
  protected readonly enterType: EShenQiDetailEnterType = EShenQiDetailEnterType.withoutBtns;

  override init(): void {
    this.on([ShenQiEvent.LVUP, ShenQiEvent.STARUP, BagEvent.BAG_CHANGE], this.loadItems);
    fill(this, { btnAtrr: () => gui.openLayer('lySQAttr') });
    this.loadItems();
  }

  override onTap(): void {
    this.loadItems();
  }

  protected ids(): number[] {
    return artifactIds();
  }

  protected itemOf(id: number): ShelfItem {
    const row = artifactRow(id)!;
    const owned = shenQiMgr.getData(id);
    const ext = { sqInfo: owned ?? sqCreateLeastInfo(id), sqEnterType: this.enterType };
    const onTap = () =>
      gui.openLayer('lyItemDetail2', { id: row.fragmentId, detailType: ITEM_DETAIL_TYPE.SHENQI, ext });
    return { row, record: ext.sqInfo, grey: !owned, onTap };
  }

  private loadItems(): void {
    fill(this, { scoreL: `${gutil_char('TREASURE_POWER')} ${convertNum(shenQiMgr.totalCe)}` });
    const shelves = shelve(this.ids(), qualityOf, COLUMNS);
    showShelves(
      this.list,
      shelves,
      (id) => qualityName(qualityOf(id)),
      (id) => this.itemOf(id),
    );
  }
}

/** The owned artifacts, with a red dot on those that can be raised. */
export class PfBQList extends PfBQTuJianList {
  protected override readonly enterType = EShenQiDetailEnterType.sqSpace;

  protected override ids(): number[] {
    return shenQiMgr.list.map(({ id }) => id);
  }

  protected override itemOf(id: number): ShelfItem {
    return { ...super.itemOf(id), dot: shenQiMgr.checkStarRed(id) || shenQiMgr.checkLvRed(id) };
  }
}
