import { gd, gui } from '@/game';
import type { ETemplateActivity } from '@/core/constants/activities';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import type { ShopGridView } from '@/items/kit';
import { purchaseKinds } from '@/items/shop/buy/purchaseKinds';
import { goodRowOf } from '@/items/shop/shopTerms';
import { ELySHOpenParmType } from '@/items/shop/shopTypes';
import { tempActivityMgr } from '../tempActivityMgr';
import { TemplateActivityEvent } from '../templateEvents';
import { contentsOf, partRow } from '../templateRules';

const shopOf = (activityId: number, shopId: number) =>
  tempActivityMgr.getActivityInfoByActivityId(activityId).shops?.find(({ id }) => id === shopId) ?? { id: shopId };

purchaseKinds[ELySHOpenParmType.TEMPLATE_ACTIVITY] = ({ activityID = 0, shopId = 0, xlsId = 0 }) => {
  const row = goodRowOf(xlsId);
  const bought = shopOf(activityID, shopId).buyItems?.find(({ id }) => id === xlsId)?.num ?? 0;
  return row && { ...row, bought };
};

/** Shows and sells the goods of an activity's shop, and follows the activity's record. */
export class PfTemplateActivityShangHui extends UIComponentBase {
  goods!: ShopGridView;

  private _type: ETemplateActivity | 0 = 0;
  private _screen = '';

  override onLoad(): void {
    this.on([TemplateActivityEvent.BEREADY, TimeTriggerEvent.H_24], () => this.refresh(false));
    this.on([TemplateActivityEvent.CHANGE, TemplateActivityEvent.CHANGE_INFO], (data) => {
      const ids = Array.isArray(data) ? data : data.ids;
      if (ids.includes(this.ids.activityId)) this.refresh();
    });
  }

  /** `screen` names the activity's part that is the shop. */
  init(type: ETemplateActivity, screen: string): void {
    [this._type, this._screen] = [type, screen];
    this.refresh(false);
  }

  private get ids() {
    const { activityId, subId } = this._type
      ? tempActivityMgr.getActivityIdsByName(this._type, this._screen)
      : { activityId: 0, subId: 0 };
    return { activityId, subId, shopId: contentsOf(partRow(subId))[0] ?? 0 };
  }

  private refresh(keepPos = true): void {
    if (keepPos) return this.goods.redraw();
    this.goods.show({
      record: () => {
        const { activityId, shopId } = this.ids;
        return shopOf(activityId, shopId);
      },
      onBuy: (goodId) => this.choose(goodId),
    });
  }

  private choose(goodId: number): void {
    const { activityId, shopId } = this.ids;
    gui.openLayer('lyShangHuiSelect', {
      type: ELySHOpenParmType.TEMPLATE_ACTIVITY,
      shopId,
      xlsId: goodId,
      activityID: activityId,
      cb: (num) => this.buy(goodId, num),
    });
  }

  private buy(shopItemId: number, num: number): void {
    const { activityId, subId, shopId } = this.ids;
    const { endTs = 0 } = tempActivityMgr.getActivityInfoByActivityId(activityId);
    if (gd.sysTs >= endTs) return gui.tidTip('LYJZFYMAIN_23');
    if (!this.isWaiting)
      this.waitFor(tempActivityMgr.buyShopItem({ activityId, subActivityId: subId, shopId, shopItemId, num }));
  }
}
