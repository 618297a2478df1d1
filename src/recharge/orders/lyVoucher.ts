import { gui, sprintf_g } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { bagMgr } from '@/items/bag/bagMgr';
import { getItemNameByID, getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { chongZhiMgr } from '../chongZhiMgr';
import { GIFT_VOUCHER, rechargeRow, vouchersFor } from '../rechargeRules';
import { priceText } from '../rechargeUtils';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `cb` creates the order. */
    lyVoucher: {
      needNum?: number;
      rechargeId: number;
      giftId: number;
      cb(useCoupon?: boolean): void;
      idxArr?: number[];
    };
  }
}

/** Lets the player pay for a purchase with vouchers or with money. */
export class LyVoucher extends UIBase {
  content!: Node;

  override init({ needNum = 0, rechargeId, cb }: Layers['lyVoucher']): void {
    createDialog({ content: this.content, host: this, tid: 'TIP' });
    const [voucher] = vouchersFor(0);
    const pay = (useCoupon?: boolean) => () => {
      cb(useCoupon);
      gui.closeLayer('lyVoucher');
    };
    fill(this, {
      lblProduct: `${rechargeRow(rechargeId)?.name ?? ''}  ${priceText(chongZhiMgr.getPrice(rechargeId))}`,
      lblDescribe: sprintf_g('LTVOUCHER_2', bagMgr.getVoucherIcon() ?? '', needNum),
      btnVoucher: pay(true),
      btnRecharge: pay(),
    });
    this.showHeld('voucher', voucher, bagMgr.getVoucherNum());
    this.showHeld('voucher2', GIFT_VOUCHER, bagMgr.getVoucherNum2());
  }

  private showHeld(name: string, id: number, num: number): void {
    fill(part(this, name), { icon: { frame: getItemSpriteFrameById(id) }, name: getItemNameByID(id), num });
  }
}
