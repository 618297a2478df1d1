import type { RowOf } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import { EShopId } from '@/core/constants/shops';
import { EBagType } from '@/core/constants/bagTypes';
import { BaseAdditional } from '../source';

/** The VIP level. */
export class Vip extends BaseAdditional {
  get config(): RowOf<typeof EXlsName.VIP_BASE> {
    return this.row(EXlsName.VIP_BASE, this.options.vip ?? 0);
  }

  get shenYouProduct(): Record<number, number> {
    const { xianShiIncrease, xiuWeiIncrease, lingQiIncrease } = this.config;
    return {
      [EResourceId.XIAN_SHI]: xianShiIncrease,
      [EResourceId.XIU_WEI]: xiuWeiIncrease,
      [EResourceId.LING_QI]: lingQiIncrease,
    };
  }
  get shenYouTime(): number {
    return this.config.timeLimitIncrease;
  }
  get huanJingPayCount(): number {
    return this.config.resScriptBuy;
  }
  get shopRefreshCount(): Record<number, number> {
    const { hunQiBuy, xiRangBuy } = this.config;
    return { [EShopId.SHOP10]: hunQiBuy, [EShopId.SHOP14]: xiRangBuy };
  }
  get bagNumCount(): Record<number, number> {
    return { [EBagType.CARD]: this.config.cardBagIncrease };
  }
  get lxysAdd(): number {
    return this.config.langXuanIncrease;
  }
  get starPrayDiscount(): number {
    return this.config.xingXiuDiscount;
  }
}
