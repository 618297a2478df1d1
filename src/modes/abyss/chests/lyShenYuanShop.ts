import { gd, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { CountdownView, fill, part, showRows, UIBase, UIType } from '@/ui';
import { type FigureView } from '@/cards/kit/figure';
import { ERechargeType } from '@/core/constants/recharge';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { RechargeUtils } from '@/recharge/rechargeUtils';
import { TRADER_CARD } from '../explore/eventLooks';
import { shenyuanMgr } from '../shenYuanMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanShop: void;
  }
}

/** The trader of the deep and his only offer. He leaves with the light. */
export class LyShenYuanShop extends UIBase {
  protected override _uiType = UIType.DIALOG;
  figure!: FigureView;

  override init(): void {
    this.figure.show(TRADER_CARD);
    const [row] = chongZhiMgr.getRechargeDataByType(ERechargeType.SYMY_EVENT);
    if (!row) return gui.closeLayer(this);

    const bought = chongZhiMgr.getCZItemNum(row.id);
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, () => {
      if (chongZhiMgr.getCZItemNum(row.id) > bought) gui.closeLayer(this);
    });
    const left = Math.max(0, (row.limit ?? 0) - bought);
    showRows(part(this, 'goods'), gxls.getter.getRewardById(row.reward ?? 0) ?? [], (cell, [id, num]) => {
      setItemInfo({ item: part(cell, 'pfItem'), id, num });
      fill(cell, { name: getItemNameByID(id) });
    });
    fill(this, {
      left: sprintf_g('LYLPQIYUN_1', left),
      btnBuy: {
        text: RechargeUtils.localizedPrice(gutil_char('LYCZMAIN_5') + row.money),
        grey: !left,
        click: () => left && this.buy(row.id),
      },
    });
    this.countDown();
  }

  private buy(id: number): void {
    chongZhiMgr.chong(id, id);
    gui.closeLayer(this);
  }

  /** The layer closes when the offer ends. One that has ended before can still be looked at. */
  private countDown(): void {
    const expiredTs = shenyuanMgr.getSYMYData().liBao?.[0]?.expiredTs;
    if (expiredTs === undefined) return fill(this, { countdown: false });
    const onEnd = () => gui.closeLayer(this);
    const isRunning = expiredTs > gd.sysTs;
    part(this, 'countdown', CountdownView).until(expiredTs, {
      template: gutil_char('LYACTIVITYSYXSRANK_0'),
      ended: '',
      ...(isRunning && { onEnd }),
    });
  }
}
