import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { gxls } from '@/config/gxls';
import { getNumById } from '@/ui/frame/helpers/holdings';
import { getItemIconByID } from '@/config/lookups/icons';
import { convertNum } from '@/core/text/shortNumber';
import { UIBase } from '@/ui/frame/base/uiBase';
import { gui } from '@/ui/frame/gui';
import { EResourceId } from '@/core/constants/goods';
import type { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import type { Label } from '@/engine/text/label';
import { BagEvent } from '@/items/bag/bagData';
import { gotoItemSource, showItemDetail } from '@/items/cells/showItemDetail';
import { UserEvent } from '@/player/userEvents';
import { CommonEvent } from '../common/commonEvents';
import { uiLink } from '../links/uiLink';
import { redPointMgr } from '../redPoints/redPointMgr';

/** Ids below this are currencies, which stand in the player's record; all others lie in the bag. */
const FIRST_ITEM = 1000;
const RECHARGE = 3002;

/** How much the player has of one currency or item, and the way to more. */
export class PfMoneyItem extends UIBase {
  /** For a cell that always shows the same. */
  itemId = 0;
  iconS: Sprite | null = null;
  numL: Label | null = null;
  /** The button that leads to more. */
  nFrom: Node | null = null;

  /** The amount that is shown. */
  num = 0;
  /** The currency's key in the player's record, or the item's id. */
  private attr: string | number = '';
  /** Tells when the amount changes. */
  private lastOn = '';
  private cb: ((id: number) => void) | null = null;

  override onInit(): void {
    gui.onclick(this.iconS?.node, () => this.tell(), true);
    gui.onclick(this.nFrom, () => this.getMore(), true);
    this.on(CommonEvent.MONEYITEMNUM);
    if (!this.itemId) return;
    this.setId(this.itemId);
    if (this.itemId === EResourceId.XIAN_SHI) redPointMgr.setRedPointNode('lyYuShuMain', this.node, [74, 12]);
  }

  /** What a tap on the picture does in place of telling about the item. */
  setCB(cb: (id: number) => void): void {
    this.cb = cb;
  }

  setId(id?: number, num?: number): void {
    if (id) this.itemId = id;
    if (!this.itemId) return;
    const isCurrency = this.itemId < FIRST_ITEM;
    const event = isCurrency ? UserEvent.USERINFO_CHANGE : BagEvent.BAG_CHANGE;
    if (event !== this.lastOn) {
      if (this.lastOn) this.off(this.lastOn);
      this.on(event);
      this.lastOn = event;
    }
    this.attr = isCurrency ? (gxls.getter.getAttrNameById(this.itemId, 'attr') ?? '') : this.itemId;
    if (this.iconS) this.iconS.frame = getItemIconByID(this.itemId);
    this.refreshNum(num);
  }

  /** Without a number, what the player has. */
  refreshNum(num?: number): void {
    this.num = num || getNumById(this.attr);
    if (this.numL) this.numL.text = convertNum(this.num);
  }

  override onEvents(name: string, data?: unknown): void {
    if (!data) return;
    if (name === UserEvent.USERINFO_CHANGE) {
      if ((data as string[]).includes(String(this.attr))) this.refreshNum();
    } else if (name === BagEvent.BAG_CHANGE) {
      if ((data as { ids: number[] }).ids.includes(this.itemId)) this.refreshNum();
    } else {
      for (const { id, num } of (data as { ids: GoodsItem[] }).ids) if (id === this.itemId) this.refreshNum(num);
    }
  }

  private tell(): void {
    if (!this.itemId) return;
    if (this.cb) this.cb(this.itemId);
    else showItemDetail(this.itemId);
  }

  private getMore(): void {
    if (this.itemId === EResourceId.XIAN_SHI) uiLink.open('lyYuShuMain', undefined, {});
    else if (this.itemId === EResourceId.XIAN_YU) uiLink.goto(uiLink.checkLink(RECHARGE) ? RECHARGE : rechargeLink());
    else gotoItemSource({ id: this.itemId });
  }
}

const rechargeLink = () => gxls.getter.getByIdAndName('globalLayer', 'lyCZMain')?.lowestLinkId || RECHARGE;
