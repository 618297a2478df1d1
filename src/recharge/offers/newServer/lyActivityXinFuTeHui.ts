import { convertSecondToTime7, EXlsName, gd, goodsOf, gui, gutil_char, sprintf_g } from '@/game';
import { ActivityHeaderView, type ETileListView, part, UIBase, UIType } from '@/ui';
import { activityMgr } from '@/activities/activityMgr';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { type Gift, GiftRowView } from '@/items/kit';
import { EClickType } from '@/sdk/messages/clickType';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { chongZhiMgr } from '../../chongZhiMgr';
import { ChongZhiEvent } from '../../rechargeProto';
import { rechargeRow } from '../../rechargeRules';
import { priceText } from '../../rechargeUtils';
import type { NewServerGiftRow } from '../offerRows';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityXinFuTeHui: void;
  }
}

const isOnSale = () => gd.sysTs < activityMgr.getNewServerRotateInfo();

/** The discount packs of a new server. Each can be bought a few times a day until the sale ends. */
export class LyActivityXinFuTeHui extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  header!: ActivityHeaderView;
  list!: ETileListView<Gift>;

  override init(): void {
    sdk.onMsg(SdkMsg.TRACK_CLICK_EVENT, EClickType.DISCOUNTS_GIFT);
    this.on(ChongZhiEvent.REFRESH_NEWSERVER, this.refresh);
    this.refresh();
  }

  private drawHeader(): void {
    this.header.show({
      text: gutil_char(isOnSale() ? 'LYACTIVITYXINFUTEHUI_TEXT' : 'LYACTIVITYXINFUTEHUI_OVER'),
      endTs: isOnSale() ? activityMgr.getNewServerRotateInfo() : undefined,
      template: gutil_char('LYACTIVITYXINFUTEHUI_1'),
      format: convertSecondToTime7,
      onEnd: () => this.refresh(),
    });
  }

  private refresh(): void {
    this.drawHeader();
    const gifts = getConfigByFilter(EXlsName.NEW_SEVER_GIFT, () => true).map((pack) => this.giftOf(pack));
    this.list.setRows(gifts, (cell, gift) => part(cell, '.', GiftRowView).show(gift), { keepPos: true });
  }

  private giftOf({ id, pay, dailyLimit, rewards }: NewServerGiftRow): Gift {
    const money = chongZhiMgr.getPrice(pay);
    return {
      title: rechargeRow(pay)?.name ?? '',
      goods: goodsOf(rewards),
      price: money ? priceText(money) : undefined,
      limit: dailyLimit,
      bought: chongZhiMgr.getNewServerData().pay?.find((bought) => bought.id === id)?.num,
      tag: sprintf_g('LYACTIVITYXINFUTEHUI_0', dailyLimit),
      isClosed: !isOnSale(),
      onBuy: () => this.buy(pay, id),
    };
  }

  /** The sale can end while the screen is open, so its end is checked at the tap. */
  private buy(pay: number, id: number): void {
    if (isOnSale()) chongZhiMgr.chong(pay, id);
    else gui.tidTip('LYJZFYMAIN_23');
  }
}
