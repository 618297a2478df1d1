import {
  convertNum,
  convertSecondToTime7,
  EMgr,
  EXlsName,
  getNumById,
  getTxt,
  gmgr,
  gutil_char,
  gxls,
  rowsOf,
} from '@/game';
import { type CountdownView, fill, part, showRows, TapPage } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { GoodsRowView } from '@/items/kit';
import { ShangHuiEvent } from '@/items/shop/shopTypes';
import { UserEvent } from '@/player/userEvents';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import type { BalanceView } from './balance';
import { exchangeThemes, type XshdRow } from './exchangeThemes';

/** What the market trades this week: its treasures weighed against the player's tokens, and its rules. */
export class PfActivityExchange extends TapPage {
  balance!: BalanceView;
  countdown!: CountdownView;

  override init(): void {
    this.on([ActivityEvent.GET_ACTIVITY, ActivityEvent.CHANGE_ROTATEINFO, NormalActivityEvent.CHANGE], this._initBase);
    this.on([UserEvent.USERINFO_CHANGE, ShangHuiEvent.BUY], this.drawDot);
    this.on(BagEvent.BAG_CHANGE, () => {
      this.drawTokens();
      this.drawDot();
    });
    fill(this, { btnGo: () => this.goToShop() });
    this._initBase();
  }

  private get row(): XshdRow | undefined {
    return gxls.getter.getByIdAndName(EXlsName.XSHD, gmgr.get(EMgr.ACTIVITY).getXSDHCurRotateInfo().id);
  }

  private _initBase(): void {
    const { id, endTs } = gmgr.get(EMgr.ACTIVITY).getXSDHCurRotateInfo();
    this.countdown.until(endTs, {
      template: gutil_char('PFXIANSHISHENGXING_3'),
      format: convertSecondToTime7,
      ended: gutil_char('LYJZFYMAIN_23'),
    });
    const link = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, exchangeThemes[id]?.page);
    const rules = getTxt(EXlsName.TXT_DESC, link?.txtDesc, 'desc').split('\n');
    if (link) showRows(part(this, 'rules'), rules, (row, desc) => fill(row, { '.': desc }));
    const [highlights = []] = this.row?.reward ?? [];
    if (highlights[0]) {
      part(this, 'panel', GoodsRowView).show(highlights.map((item) => ({ id: item })));
      setItemInfo({ item: part(this, 'treasure'), id: highlights[0] });
    }
    this.drawTokens();
    this.drawDot();
  }

  private drawTokens(): void {
    const { row } = this;
    if (!row) return;
    const held = getNumById(row.propId);
    fill(this, { 'spendBg/num': convertNum(held), 'spendBg/icon': { frame: getItemSpriteFrameById(row.propId) } });
    const treasure = row.reward[0]?.[0];
    const good = rowsOf(EXlsName.SHOP_ITEMS).find(
      ({ shopId, items }) => shopId === row.shopId && items[0]?.[0] === treasure,
    );
    this.balance.weigh(held / (good?.price?.[0]?.[1] || 1));
  }

  private drawDot(): void {
    fill(this, { 'btnGo/dot': gmgr.get(EMgr.SHANG_HUI).canExchangeProps() });
    redPointMgr.refresh('lyActivityXSDH_pfActivityExchang');
  }

  private goToShop(): void {
    const theme = exchangeThemes[gmgr.get(EMgr.ACTIVITY).getXSDHCurRotateInfo().id];
    if (theme) uiLink.open(theme.shop);
  }
}
