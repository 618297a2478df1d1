import { convertNum, EXlsName, getNumById, getTxt, gui, gxls } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, part, type TileNode, UIBase } from '@/ui';
import { linkGuards } from '@/shell/links/linkGuards';
import { uiLink } from '@/shell/links/uiLink';
import { AccountEvent } from '@/startup/account/accountEvents';
import { BagEvent } from '../bag/bagData';
import { setItemInfo } from '../cells/setItemInfo';
import { showItemDetail } from '../cells/showItemDetail';
import { itemDescription } from '../detail/itemDescription';
import { EBagUseType, ITEM_DETAIL_TYPE, NO_SOURCES_ID } from '../itemTypes';
import { drawShopCell } from '../kit/shopCell';
import { offerGood } from '../shop/buy/offerGood';
import { openBuyDialog } from '../shop/buy/purchaseKinds';
import { ShangHuiEvent } from '../shop/shopTypes';
import { drawLinkRow } from './linkRow';
import { goodOf, type StripEntry, stripOf, tidyStrip } from './sourceStrip';

const VOUCHER = 2226;
const DETAIL_LAYERS = ['lyItemDetail2', 'lyItemDetailBox', 'lyItemDetailMix'] as const;
/** Heights of the link list with and without the strip above it. */
const LINKS = { belowStrip: 380, alone: 682 };

/** Tells where an item can be had: from the bag or a shop at once, or through links to other screens. */
export class LyItemSource extends UIBase {
  content!: Node;
  strip!: ETileListView<StripEntry>;
  links!: ETileListView<number>;

  private _id = 0;
  /** The opener's count of an item that is kept outside the bag. */
  private _num: number | undefined;
  private _entries: StripEntry[] = [];

  override init(item: Layers['lyItemSource']): void {
    createDialog({ content: this.content, host: this, tid: 'LYITEMSOURCE_0' });
    this.on([ShangHuiEvent.BUY, ShangHuiEvent.REFRESH_AUTO, BagEvent.ITEM_USE, AccountEvent.LOGIN], this.refresh);
    this.reset(item);
  }

  override reset({ id, num }: Layers['lyItemSource']): void {
    const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
    this._id = id;
    this._num = num;
    this._entries = stripOf(id);
    setItemInfo({ item: part(this, 'head/pfItem'), id, cb: false });
    fill(this, {
      'head/name': getTxt(EXlsName.TXT_ITEM, row?.txtItem),
      'head/des': itemDescription(id),
      owned: id !== NO_SOURCES_ID && row?.effect !== EBagUseType.ONLYSHOW,
      'owned/num': convertNum(num ?? getNumById(id)),
    });
    this.showStrip(false);
    const isOpen = (link: number) => Number(uiLink.checkLink(link));
    const offered = (row?.link ?? []).map(Number).filter((link) => uiLink.isOffered(link));
    const links = offered.sort((a, b) => isOpen(b) - isOpen(a));
    this.links.setRows(links, (cell, link) => drawLinkRow(cell, link, 'name', () => this.follow(link)));
  }

  private refresh(): void {
    this._entries = tidyStrip(this._entries);
    fill(this, { 'owned/num': convertNum(this._num ?? getNumById(this._id)) });
    this.showStrip(true);
  }

  private showStrip(keepPos: boolean): void {
    const hasStrip = this._entries.length > 0;
    this.strip.node.active = hasStrip;
    this.links.node.height = hasStrip ? LINKS.belowStrip : LINKS.alone;
    if (hasStrip) this.strip.setRows(this._entries, this.drawEntry, { keepPos });
  }

  private drawEntry(cell: TileNode, entry: StripEntry): void {
    const { id, shopId = 0 } = entry;
    const good = goodOf(entry);
    if (good) return drawShopCell(cell, good, () => offerGood(good, () => openBuyDialog(shopId, id)));
    // An item of the bag looks like a free good.
    const num = getNumById(id);
    const owned = {
      row: { id, shopId, items: [[id, num] as [number, number]] },
      bought: 0,
      isSoldOut: false,
      isLocked: false,
    };
    const open = () => showItemDetail(id, ITEM_DETAIL_TYPE.BAG, num);
    drawShopCell(cell, owned, open);
    fill(cell, { showItem: open, tab: false, spendNum: { tid: 'sameless_190' } });
  }

  private follow(link: number): void {
    if (this._id === VOUCHER) {
      if (!uiLink.check(link)) return;
      gui.closeLayer('lyCZMain');
      gui.openLayer('lyCZMain', { idx: 1, data: { idx: 4 } });
    } else {
      if (linkGuards[link]?.() === false) return;
      // A layer that is open already may lie below others, where the player wouldn't see it change.
      const layer = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link)?.key ?? '';
      if (uiLink.open(link, undefined, { id: this._id }) !== false && gui.getLayer(layer)) gui.topLayer(layer);
    }
    for (const name of DETAIL_LAYERS) gui.closeLayer(name);
    gui.closeLayer(this);
  }
}
