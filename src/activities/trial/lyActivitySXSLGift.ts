import { EXlsName, goodsOf, gui, gxls, rowsOf, sprintf_g } from '@/game';
import { createDialog, fill, type Node, part, renewWith, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { rechargeRow } from '@/recharge/rechargeRules';
import { RechargeUtils } from '@/recharge/rechargeUtils';
import { activityNormal } from '../normal/activityNormal';
import { trialLevel } from './trialRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivitySXSLGift: void;
  }
}

/** Sells the trial's paid track, and compares what both tracks give in all. */
export class LyActivitySXSLGift extends UIBase {
  content!: Node;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYACTIVITYSXSLGIFT_0' });
    this.on(ChongZhiEvent.RECHARGE_SUCCEED, () => gui.closeLayer(this));
    renewWith(this, () => trialLevel(activityNormal.getSXSLData()?.jf));
    const { sxslPay } = gxls.getter.getSxslPara();
    const level = trialLevel(activityNormal.getSXSLData()?.jf);
    fill(this, {
      giftLv: sprintf_g('SXSL_GIFT_PAID', level),
      normalLv: sprintf_g('SXSL_GIFT_FREE', level),
      btnBuy: () => this.buy(sxslPay),
    });
    const row = rechargeRow(sxslPay);
    if (row) fill(this, { btnBuy: RechargeUtils.localizedPrice(sprintf_g('sameless_196', row.money)) });
    const sumOf = (track: 'commonReward' | 'payReward') =>
      gxls.getter.accIdNumByXlsGoods(rowsOf(EXlsName.SXSL_REWARD).flatMap((tier) => goodsOf(tier[track])));
    part(this, 'hhSv', GoodsRowView).show(sumOf('payReward'));
    part(this, 'normalSv', GoodsRowView).show(sumOf('commonReward'));
  }

  private buy(pay: number): void {
    if (!pay) return;
    chongZhiMgr.chong(pay, 0);
    gui.closeLayer(this);
  }
}
