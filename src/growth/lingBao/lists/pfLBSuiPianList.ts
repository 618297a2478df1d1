/*
 * Fills the page of fragments and offers the action that fits each treasure. `stateOf` drives it
 * all: the state decides the shelf, its title, the dot and, for an owned treasure, what a tap
 * opens. The page draws itself again when the bag, the player or a star changes, and presents a
 * new treasure when the manager announces one.
 */
import { getNumById, gui, gutil_char } from '@/game';
import { type ETileListView, TapPage } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { UserEvent } from '@/player/userEvents';
import { COLUMNS, type Shelf, type ShelfItem, showShelves } from '../../treasures/shelfList';
import { composeNeed, shelve } from '../../treasures/treasureRules';
import { lingBaoMgr } from '../lingBaoMgr';
import { lbCreateInitInfo, treasureIds, treasureRow } from '../lingBaoRules';
import { ELBDETAILENTERTYPE, ELBSUIPIANSTATE as State, LingBaoEvent } from '../lingBaoTypes';
import { showTreasure } from '../treasureDetails';

/**
 * Ownership is tested first, because `checkMaxStar` also returns false for a treasure that isn't
 * owned.
 */
function stateOf(id: number): State {
  if (!lingBaoMgr.getOneData(id)) return lingBaoMgr.checkUnlockRed(id) ? State.CANMIX : State.DIDNOTHAVE;
  if (lingBaoMgr.checkMaxStar(id)) return State.MAXSTAR;
  return lingBaoMgr.checkStarRed(id) ? State.UPSTAR : State.HAVE;
}

function itemOf(id: number): ShelfItem {
  const row = treasureRow(id)!;
  const held = getNumById(row.fragmentId);
  const state = stateOf(id);
  const onTap = () => {
    // Looks again at the time of the tap, since the treasure may have been composed after this
    // item was drawn.
    const owned = lingBaoMgr.getOneData(id);
    if (!owned) showTreasure(lbCreateInitInfo(id), ELBDETAILENTERTYPE.COMPOSITE, held);
    else if (state === State.UPSTAR) gui.openLayer('lyLBUpStar', { idx: 0, data: { id } });
    else if (state === State.MAXSTAR) gotoItemSource({ id: row.fragmentId });
    else showTreasure(owned, ELBDETAILENTERTYPE.LVSTAR, held);
  };
  return { row, fragments: [held, composeNeed(row.fragmentId)], dot: state === State.CANMIX, onTap };
}

/** The fragments of every treasure, grouped by what can be done with them. */
export class PfLBSuiPianList extends TapPage {
  list!: ETileListView<Shelf>;

  override init(): void {
    this.on([BagEvent.BAG_CHANGE, BagEvent.ITEM_USE, UserEvent.USERINFO_CHANGE, LingBaoEvent.STARUP], this.refresh);
    this.on(LingBaoEvent.NEW_LING_BAO, ([id = 0]) => {
      gui.openLayer('lyLBNew', { ext: { lbInfo: lingBaoMgr.getOneData(id)! } });
    });
    this.refresh();
  }

  override onTap(): void {
    this.refresh();
  }

  private refresh(): void {
    // A hidden page skips the work; `onTap` catches up.
    if (!this.node.active) return;
    const titleOf = (id: number) => gutil_char<string[]>('PFLBSUIPIAN_0')[stateOf(id)] ?? '';
    showShelves(
      this.list,
      shelve(treasureIds(), (id) => -stateOf(id), COLUMNS),
      titleOf,
      itemOf,
    );
  }
}
