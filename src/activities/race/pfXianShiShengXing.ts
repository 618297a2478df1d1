import { EXlsName, gnet, gui, gutil_char, rowsOf, sprintf_g } from '@/game';
import { type CountdownView, type ETileListView, fill, part, TapPage, type TileNode } from '@/ui';
import { setInfoLittleCard } from '@/cards/cells';
import { cardNameOf, cardRowOf } from '@/cards/cardValues';
import { FigureView } from '@/cards/kit';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { NormalActivityProto } from '../activityProto';
import { EActivityNormalType } from '../activityTypes';
import { activityNormal } from '../normal/activityNormal';
import type { StarGiftRow } from '../tables/activityRows';
import { drawStarGift } from './starGift';
import { chosenCardOf, starGiftGoods } from './starGiftRules';

/** The star gifts: the higher the chosen card's stars, the more of them open. */
export class PfXianShiShengXing extends TapPage {
  countdown!: CountdownView;
  list!: ETileListView<StarGiftRow>;

  override init(): void {
    this.on([ActivityEvent.BEREADY, NormalActivityEvent.GET_XFCB_SETCARD, NormalActivityEvent.CHANGE], this.refresh);
    this.on(NormalActivityEvent.REFRESH_XFCB_ACTIVITY, this.showEnd);
    const { REFLASH_KFCB_RECEIVE, CHUANG_JIAN_DING_DAN, GET_RECEIVE_STAR } = ChongZhiEvent;
    this.on([REFLASH_KFCB_RECEIVE, CHUANG_JIAN_DING_DAN, GET_RECEIVE_STAR], this.drawRows);
    fill(this, { btnChoose: () => this.choose() });
    this.showEnd();
    this.refresh();
  }

  private showEnd(): void {
    this.countdown.until(activityNormal.getkfcbInfo().starEndTs, {
      template: gutil_char('PFXIANSHISHENGXING_7'),
      ended: gutil_char('LYACTIVITYXFCB_1'),
      onEnd: () => this.emit(ActivityEvent.CHANGE_ROTATEINFO, [EActivityNormalType.KFCB]),
    });
  }

  private refresh(): void {
    const { cardId, star } = activityNormal.getXFCBStarData();
    const card = chosenCardOf(cardId);
    const [choose, chosen] = gutil_char<string[]>('PFXIANSHISHENGXING_0');
    const cell = part(this, 'pfCardLittleSmiple');
    cell.active = !!card;
    if (card) setInfoLittleCard(cell, { id: card, lv: 1, star: star || cardRowOf(card)?.initialStar });
    part(this, 'art', FigureView).show(card || null);
    fill(this, {
      nobody: !card,
      btnChoose: { text: card ? chosen : choose, grey: !!card },
      cardName: card ? cardNameOf(card) : gutil_char('PFXIANSHISHENGXING_6'),
      cardStar: card ? sprintf_g('XFCB_STAR_NOW', star) : '',
    });
    this.drawRows();
  }

  private drawRows(): void {
    this.list.setRows(rowsOf(EXlsName.STAR_GIFT), this.drawRow, { keepPos: true });
  }

  private drawRow(cell: TileNode, row: StarGiftRow, index: number): void {
    const { cardId, star } = activityNormal.getXFCBStarData();
    const { pay = [], free = [] } = chongZhiMgr.getRechargeKFCBData().star ?? {};
    const has = (list: readonly { id: number }[]) => list.some(({ id }) => id === row.id);
    drawStarGift(cell, {
      row,
      goods: starGiftGoods(row, cardId),
      hasCard: !!cardId,
      star,
      isFirst: !index,
      isLast: index === rowsOf(EXlsName.STAR_GIFT).length - 1,
      isBought: has(pay),
      isClaimed: has(free),
      onBuy: () => this.allows(row, has(pay)) && chongZhiMgr.chong(row.pay, row.id),
      onClaim: () => {
        if (!this.isWaiting && this.allows(row, has(free))) this.waitFor(chongZhiMgr.getReceiveStar(row.id));
      },
    });
  }

  /** Says why a gift can't be had yet. */
  private allows({ star: needed }: StarGiftRow, isTaken: boolean): boolean {
    const { cardId, star } = activityNormal.getXFCBStarData();
    if (!cardId) gui.tidTip('LYXFCBCHOOSESHENMO_0');
    else if (isTaken) gui.tidTip('sameless_3');
    else if (star < needed) gui.tidTip('PFXIANSHISHENGXING_2', needed);
    else return true;
    return false;
  }

  private choose(): void {
    const { cardId } = activityNormal.getXFCBStarData();
    if (cardId) return gui.tidTip('XFCB_CHOSEN_FOR_GOOD');
    gui.openLayer('lyXFCBChooseShenmo', {
      cb: ({ spId }) => this.waitFor(gnet.request(NormalActivityProto.GET_XFCB_SETCARD, { cardId: spId })),
    });
  }
}
