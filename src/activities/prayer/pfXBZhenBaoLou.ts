import { convertNum, getItemIconByID, getTxt, EXlsName, gui } from '@/game';
import { type ETileListView, fill, type Node, TapPage, type TileNode } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { type TreasureItem, xunBaoMgr } from './xunBaoMgr';
import { XunBaoEvent } from './xunBaoTypes';

/** The shelves of the treasure pavilion. The first treasure stands on a pedestal of its own. */
export class PfXBZhenBaoLou extends TapPage {
  featured!: Node;
  list!: ETileListView<TreasureItem>;

  override init(): void {
    this.on([XunBaoEvent.KAI_QI_XUN_BAO, BagEvent.BAG_CHANGE], this.loadItems);
    this.loadItems();
  }

  override onTap(): void {
    this.loadItems();
  }

  private loadItems(): void {
    const [first, ...others] = xunBaoMgr.getZblItems();
    if (first) drawTreasure(this.featured, first);
    this.list.setRows(others, drawTreasure, { keepPos: true });
  }
}

function drawTreasure(cell: Node | TileNode, item: TreasureItem): void {
  const { lock, lockTxt, spendId, spendNum, currNum } = item;
  const shade = lock ? '#646464' : '#ffffff';
  const open = () => (lock ? gui.showTips(lockTxt) : gui.openLayer('lyXBZhenBaoLouDetail', item));
  fill(cell, {
    '.': open,
    ground: { frame: `treasures:${item.background}`, color: shade },
    picture: { frame: `treasures:${item.icon}`, color: shade, dot: !lock && currNum >= spendNum },
    plaque: { frame: `treasures:${item.titleAct}`, color: shade },
    title: getTxt(EXlsName.TXT_DESC, item.txtDesc),
    'bar/txt': `${convertNum(currNum)}/${spendNum}`,
    bar: { progress: Math.min(1, currNum / (spendNum || 1)) },
    cost: { frame: getItemIconByID(spendId), click: () => showItemDetail(spendId) },
    lock,
    lockTxt: { show: lock, text: lockTxt },
  });
}
