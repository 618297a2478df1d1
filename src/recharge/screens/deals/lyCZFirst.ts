import { EXlsName, gnet, goodsOf, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { type ETapButtonGroup, type ETileListView, fill, part, type TileNode, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { chongZhiMgr } from '../../chongZhiMgr';
import { BestGoodView } from '../../kit/bestGood';
import { ChongZhiEvent, ChongZhiProto } from '../../rechargeProto';
import { isFirstChargeDue } from '../../rechargeRedPoints';
import type { FirstChargeRow } from '../../rechargeRows';
import { firstChargeTiers } from '../../rechargeRules';
import { RechargeLink } from '../../rechargeTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyCZFirst: void;
  }
}

/** The first-charge tiers: once an amount has been recharged, its tier has a reward for each of the following days. */
export class LyCZFirst extends UIBase {
  tapBtns!: ETapButtonGroup;
  svList!: ETileListView<FirstChargeRow>;

  private _tier = 0;

  override init(): void {
    this.on(ChongZhiEvent.CHANGE, () => this.loadTier(true));
    const xlsKeys = firstChargeTiers();
    const names = xlsKeys.map((tier) => sprintf_g('LYACTIVITYMRSC_0', tier));
    this.tapBtns.setTabs(names, (index) => {
      this._tier = xlsKeys[index] ?? 0;
      this.loadTier(false);
    });
  }

  private loadTier(keepPos: boolean): void {
    const items = gxls.getter.getTempByIdAndName(EXlsName.TEMP_FIRST_CHARGE, this._tier) ?? [];
    const canGetReward = items.some((row) => isFirstChargeDue(chongZhiMgr, row));
    const isReached = chongZhiMgr.getFirstChargeCurDay(this._tier) > 0;
    this.svList.setRows(items, this.drawDay, { keepPos });
    part(this, 'best', BestGoodView).show(items.flatMap(({ reward }) => goodsOf(reward)));
    fill(this, {
      note: sprintf_g('LYCZFIRSTCHARGE_3', this._tier),
      btn: {
        tid: canGetReward ? 'GETALL' : isReached ? 'sameless_1' : 'LYCZFIRSTCHARGE_2',
        grey: isReached && !canGetReward,
        click: () => (canGetReward ? this.claim() : isReached ? gui.tidTip('LYDZXLMAIN_7') : this.goRecharge()),
      },
    });
  }

  private drawDay(cell: TileNode, row: FirstChargeRow): void {
    const isDue = isFirstChargeDue(chongZhiMgr, row);
    const received = chongZhiMgr.rechargeData.firstCharge?.receivedIds.includes(row.id);
    part(cell, 'rewardNodes', GoodsRowView).show(goodsOf(row.reward), { received });
    fill(cell, {
      '.': { frame: isDue ? 'ui:plate-lit' : 'ui:plate' },
      lTip: isDue ? gutil_char('sameless_71') : sprintf_g('LYCZFIRSTCHARGE_0', row.day),
    });
  }

  private claim(): void {
    if (!this.isWaiting) this.waitFor(gnet.request(ChongZhiProto.GET_FIRSTCHARGE_REWARD, { pay: this._tier }));
  }

  private goRecharge(): void {
    gui.closeLayer(this);
    uiLink.open(RechargeLink.RECHARGE);
  }
}
