/*
 * Fills the two treasure lists and groups them by the sort that the player chose. `loadItems` does
 * the work for both: it reads the stored sort, fills the header and the sort panel, then puts what
 * `records` returns on shelves and draws each through `itemOf`. The list of owned treasures
 * overrides those two and inherits the rest. As both lists read the same stored sort, a choice
 * made in one shows in the other once its tab is tapped.
 */
import { convertNum, gd, gutil_char, gxls, sprintf_g } from '@/game';
import { type ETileListView, fill, type Node, TapPage } from '@/ui';
import { input } from '@/engine/input/input';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { uiLink } from '@/shell/links/uiLink';
import { COLUMNS, qualityName, type Shelf, type ShelfItem, showShelves } from '../../treasures/shelfList';
import { shelve, type Treasure } from '../../treasures/treasureRules';
import { lingBaoMgr } from '../lingBaoMgr';
import { lbCreateInitInfo, lbTranSuiPianID, passiveOf, treasureIds, treasureRow } from '../lingBaoRules';
import { ELBDETAILENTERTYPE, LingBaoEvent, lingBaoSortType } from '../lingBaoTypes';
import { showTreasure } from '../treasureDetails';

const SORT_KEY = 'lingBaoSortType';
const TREASURE_HUNT = 3019;

const qualityOf = ({ id }: Treasure) => treasureRow(id)?.quality ?? 0;
/**
 * A skill without an attribute gets Infinity, which puts it in the last group, under the fallback
 * title.
 */
const attributeOf = ({ id }: Treasure) => Number(passiveOf(id)?.effectType1 ?? Infinity);

/** The groups of each sort. The highest key comes first, so attributes come in the order of their ids. */
const sorts: Record<lingBaoSortType, { keyOf(record: Treasure): number; titleOf(record: Treasure): string }> = {
  [lingBaoSortType.pinZhi]: { keyOf: qualityOf, titleOf: (record) => qualityName(qualityOf(record)) },
  [lingBaoSortType.dengJi]: { keyOf: ({ lv }) => lv, titleOf: ({ lv }) => sprintf_g('PFLBLIST_3', lv) },
  [lingBaoSortType.shuXing]: {
    // Attributes 3 and 5 give the keys -3 and -5, so 3 comes first.
    keyOf: (record) => -attributeOf(record),
    titleOf: (record) => gxls.getter.getAttrNameById(attributeOf(record), 'name') ?? gutil_char('PFLBLIST_4'),
  },
};

/** The collection: every treasure, grey unless it is owned. */
export class PfLBTuJianList extends TapPage {
  list!: ETileListView<Shelf>;
  /** Has one button for each sort. */
  sortPlane!: Node;

  override init(): void {
    this.on([LingBaoEvent.LVUP, LingBaoEvent.STARUP], this.loadItems);
    const showSorts = () => {
      input.cover();
      this.sortPlane.active = !this.sortPlane.active;
    };
    // The click is set once here; `loadItems` later fills only the button's text.
    fill(this, { btnSort: showSorts });
    this.loadItems();
  }

  /**
   * Reads everything again, as the sort may have been changed in the other list.
   */
  override onTap(): void {
    this.loadItems();
  }

  protected records(): Treasure[] {
    // A treasure that isn't owned stands in at level 0 and star 1, so by level it shares a shelf
    // with owned ones at level 0.
    return treasureIds().map((id) => lingBaoMgr.getOneData(id) ?? lbCreateInitInfo(id));
  }

  protected itemOf(record: Treasure): ShelfItem {
    const onTap = () => showTreasure(record, ELBDETAILENTERTYPE.WITHOUTBTNS);
    return { row: treasureRow(record.id)!, record, grey: !lingBaoMgr.getOneData(record.id), onTap };
  }

  private loadItems(): void {
    const stored = gd.user.get<lingBaoSortType>(SORT_KEY, lingBaoSortType.pinZhi);
    // A stored value that names no sort falls back to quality; without this, the lookup in `sorts`
    // below would fail.
    const sortType = stored in sorts ? stored : lingBaoSortType.pinZhi;
    const names = gutil_char<string[]>('PFLBLIST_1');
    // Counts only owned treasures, in the collection too.
    const power = gxls.getter.getLingBaoCe(lingBaoMgr.Data.actList);
    // Also closes the sort panel, so picking a sort needs no closing step of its own.
    fill(this, {
      btnSort: names[sortType]!,
      sortPlane: false,
      scoreL: `${gutil_char('TREASURE_POWER')} ${convertNum(power)}`,
    });
    this.sortPlane.children.forEach((button, type) =>
      fill(button, { '.': { text: names[type], click: () => this.sortBy(type) }, slcNode: type === sortType }),
    );
    const { keyOf, titleOf } = sorts[sortType];
    showShelves(this.list, shelve(this.records(), keyOf, COLUMNS), titleOf, (record) => this.itemOf(record));
  }

  private sortBy(type: lingBaoSortType): void {
    // Has to be stored first, because `loadItems` takes the sort from there and not from an
    // argument.
    gd.user.set(SORT_KEY, type);
    this.loadItems();
  }
}

/** The owned treasures, with a red dot on those that can be raised. */
export class PfLBlist extends PfLBTuJianList {
  override init(): void {
    super.init();
    fill(this, { empty: findTreasures });
  }

  protected override records(): Treasure[] {
    return lingBaoMgr.Data.actList;
  }

  protected override itemOf(record: Treasure): ShelfItem {
    const dot = lingBaoMgr.checkLvRed(record.id) || lingBaoMgr.checkStarRed(record.id);
    // `onTap` must follow the spread to replace the inherited one, which opens the details without
    // buttons.
    return { ...super.itemOf(record), dot, onTap: () => showTreasure(record, ELBDETAILENTERTYPE.LVSTAR) };
  }
}

/**
 * Leads from the empty list to the treasure hunt if that is offered, or else to the sources of the
 * first treasure's fragments.
 */
function findTreasures(): void {
  if (uiLink.isOffered(TREASURE_HUNT)) uiLink.goto(TREASURE_HUNT);
  else gotoItemSource({ id: lbTranSuiPianID(treasureIds()[0]!) });
}
