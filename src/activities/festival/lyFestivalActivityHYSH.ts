/*
 * Draws the packs sold through the recharge manager during the festival, one cell for every pay id
 * in the gifts part of the festival. refresh reads that list and hands each pay id to drawPack,
 * which joins the recharge row, the gift table and the record of purchases. The layer keeps no
 * copy of this data, so an event that changes it leads to a full redraw. When the countdown to the
 * festival's end is over, the layer closes itself.
 */
import { EXlsName, getTxt, goodsOf, gui, gutil_char, rowsOf, sprintf_g } from '@/game';
import { type CountdownView, fill, type Node, part, showRows, UIBase, UIType } from '@/ui';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { rechargeRow } from '@/recharge/rechargeRules';
import { RechargeUtils } from '@/recharge/rechargeUtils';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { tempActivityMgr } from '../template/tempActivityMgr';
import { TemplateActivityEvent } from '../template/templateEvents';
import { contentsOf } from '../template/templateRules';
import { festivalId, festivalInfo, festivalPart } from './festivalRecord';
import { FestivalSub } from './festivalTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFestivalActivityHYSH: void;
  }
}

/** Places of one to four goods around the middle of a pack. */
const PLACES = [
  [[0, 0]],
  [[-52, 0], [52, 0]],
  [[0, 52], [-52, -52], [52, -52]],
  [[-52, 52], [52, 52], [-52, -52], [52, -52]],
] as const; // prettier-ignore
/** Of three packs, the middle one hangs lower. */
const LOWER = 32;

/** The lantern stand: packs that hang from its beam. */
export class LyFestivalActivityHYSH extends UIBase {
  protected override _uiType = UIType.NORMAL;
  countdown!: CountdownView;

  override init(): void {
    this.on([TemplateActivityEvent.BEREADY, TemplateActivityEvent.CHANGE_INFO, ChongZhiEvent.RECHARGE_SUCCEED], () =>
      this.refresh(),
    );
    this.on(TimeTriggerEvent.H_24, () => this.scheduleOnce(() => this.refresh(), 3));
    fill(this, { btnClose: () => gui.closeLayer(this) });
    this.refresh();
  }

  private refresh(): void {
    // Purchase records cannot be read yet; BEREADY is among the events that call this method
    // again.
    if (!tempActivityMgr.hasInit) return;
    const packs = contentsOf(festivalPart(FestivalSub.GIFTS));
    showRows(part(this, 'packs'), packs, (cell, pay, index) => {
      // The zero matters too, so that a cell drawn before among three packs does not keep its
      // shift.
      part(cell, 'board').y = packs.length === 3 && index === 1 ? -LOWER : 0;
      this.drawPack(cell, pay);
    });
    this.countdown.until(festivalInfo().endTs ?? 0, {
      template: gutil_char('LYFESTIVALACTIVITYHYSH_0'),
      onEnd: () => gui.closeLayer(this),
    });
  }

  private drawPack(cell: Node, pay: number): void {
    const { reward, limit = 0, limitType } = rechargeRow(pay) ?? {};
    const { multiple = 0, txtDesc } = rowsOf(EXlsName.GREAT_FESTI_GIFT).find((gift) => gift.pay === pay) ?? {};
    // A limit counts only when the row has a limitType. 0 stands for unlimited, which leaves the
    // limit text empty and the pack on sale.
    const most = limitType ? limit : 0;
    const { num } = tempActivityMgr.getRecordInfoByPayId(festivalId(), pay);
    // With a limit of 3, the third purchase brings num to 3 and the buy button gives way to the
    // sold-out sign.
    const isSoldOut = most > 0 && num >= most;
    const goods = goodsOf(reward).slice(0, PLACES.length);
    showRows(part(cell, 'goods'), goods, (item, [id, count], index) => {
      // Three goods take PLACES[2], one above and two below. The slice to four keeps both lookups
      // inside the table.
      const [x, y] = PLACES[goods.length - 1]![index]!;
      item.setPosition(x, y);
      setItemInfo({ item, id, num: count });
    });
    const price = sprintf_g('LYFESTIVALACTIVITYHYSH_3', chongZhiMgr.getPrice(pay));
    fill(cell, {
      title: getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'),
      rebate: sprintf_g('LYFESTIVALACTIVITYHYSH_1', `${multiple}%`),
      limit: most ? sprintf_g('LYFESTIVALACTIVITYHYSH_2', `${num}/${most}`) : '',
      soldOut: isSoldOut,
      btnBuy: {
        show: !isSoldOut,
        text: RechargeUtils.localizedPrice(price),
        // The festival's id goes with the purchase, the same id by which the record above is
        // looked up.
        click: () => chongZhiMgr.chong(pay, festivalId()),
      },
    });
  }
}
