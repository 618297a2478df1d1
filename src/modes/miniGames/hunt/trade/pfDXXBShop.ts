/*
 * Turns the pairs of recharge id and picture number in the parameter dxxbGiftRecharge into packs,
 * which drawPack then draws. The recharge table gives price, goods and limit, and chongZhiMgr
 * counts what has been bought. Both events that the page listens to rebuild all the packs.
 */
import { EXlsName, goodsOf, gui, gxls, hasEnoughSpends, sprintf_g } from '@/game';
import { type ETileListView, part, TapPage } from '@/ui';
import { endWithRows } from '@/ui/controls/list/endWithRows';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { huntParam } from '../huntRules';
import { drawPack, type Pack } from './packCell';
import { PfDXXBStyle, type StyleParams } from './pfDXXBStyle';

/** Packs with keys, for amber or for money. */
export class PfDXXBShop extends TapPage<StyleParams> {
  list!: ETileListView<Pack>;

  override init(params: StyleParams): void {
    endWithRows(this.list);
    part(this, 'pfDXXBStyle', PfDXXBStyle).init(params);
    this.on([ChongZhiEvent.RECHARGE_SUCCEED, TimeTriggerEvent.H_24], () => this.refresh());
    this.refresh(false);
  }

  private refresh(keepPos = true): void {
    const packs = huntParam('dxxbGiftRecharge').flatMap(([id, iconIdx]): Pack[] => {
      const row = gxls.getter.getByIdAndName(EXlsName.RECHARGE, id);
      // An empty array lets flatMap drop an id that has no row in the table.
      if (!row) return [];
      // With a limit of 5 and 2 bought, 3 are left. A row without a limit counts as 0 and is shown
      // as sold out.
      const left = (row.limit ?? 0) - chongZhiMgr.getCZItemNum(id);
      const { money, xianYu = [] } = row;
      const buy = () => {
        // The cell passes on taps on a sold-out pack too, so this check comes before the costs and
        // the order.
        if (left <= 0) gui.tidTip('PFDXXBPROPSHOP_1');
        else if (hasEnoughSpends(xianYu)) chongZhiMgr.chong(id, id);
      };
      return [
        {
          iconIdx,
          money,
          price: xianYu[0],
          reward: goodsOf(row.reward),
          isSoldOut: left <= 0,
          onBuy: buy,
          left: sprintf_g('sameless_191', left),
        },
      ];
    });
    this.list.setRows(packs, drawPack, { keepPos });
  }
}
