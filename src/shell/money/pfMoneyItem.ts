import { convertNum, EResourceId, getItemIconByID, getNumById, gui, gxls } from '@/game';
import { type Label, type Node, type Sprite, UIBase } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { gotoItemSource, showItemDetail } from '@/items/cells/showItemDetail';
import { UserEvent } from '@/player/userEvents';
import { CommonEvent } from '../common/commonEvents';
import { uiLink } from '../links/uiLink';
import { redPointMgr } from '../redPoints/redPointMgr';

/** Ids below this are currencies, kept in the player's record. All others are items in the bag. */
const FIRST_ITEM = 1000;
const RECHARGE = 3002;

/** Shows the player's amount of one currency or item, with a button to get more. */
export class PfMoneyItem extends UIBase {
  /** Set this for a cell that always shows the same item. */
  itemId = 0;
  iconS!: Sprite;
  numL!: Label;
  /** The button that opens the item's sources. */
  nFrom!: Node;

  /** The amount that is shown. */
  num = 0;
  /** The currency's key in the player's record, or the item's id. */
  private attr: string | number = '';
  private cb: ((id: number) => void) | null = null;

  override onInit(): void {
    gui.onclick(this.iconS.node, () => this.tell(), true);
    gui.onclick(this.nFrom, () => this.getMore(), true);
    this.on(CommonEvent.MONEYITEMNUM, ({ ids }) => {
      for (const { id, num } of ids) if (id === this.itemId) this.refreshNum(num);
    });
    this.on(UserEvent.USERINFO_CHANGE, (keys) => {
      if (keys.includes(String(this.attr))) this.refreshNum();
    });
    this.on(BagEvent.BAG_CHANGE, ({ ids }) => {
      if (this.itemId >= FIRST_ITEM && ids.includes(this.itemId)) this.refreshNum();
    });
    if (!this.itemId) return;
    this.setId(this.itemId);
    if (this.itemId === EResourceId.XIAN_SHI) redPointMgr.setRedPointNode('lyYuShuMain', this.node, [74, 12]);
  }

  /** Sets the icon's click handler, in place of opening the item's details. */
  setCB(cb: (id: number) => void): void {
    this.cb = cb;
  }

  setId(id?: number, num?: number): void {
    if (id) this.itemId = id;
    if (!this.itemId) return;
    const isCurrency = this.itemId < FIRST_ITEM;
    this.attr = isCurrency ? (gxls.getter.getAttrNameById(this.itemId, 'attr') ?? '') : this.itemId;
    if (this.iconS) this.iconS.frame = getItemIconByID(this.itemId);
    this.refreshNum(num);
  }

  /** Shows `num`, by default the amount that the player has. */
  refreshNum(num?: number): void {
    this.num = num || getNumById(this.attr);
    if (this.numL) this.numL.text = convertNum(this.num);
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
