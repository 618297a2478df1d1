import { gd, gui, gutil_char, today } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { SMCardEvent } from '@/cards/cardEvents';
import { cardMgr } from '@/cards/cardMgr';
import { ECardQuality } from '@/cards/cardTypes';
import { cardRowOf } from '@/cards/cardValues';
import { littleCardNodeShow, setInfoLittleCard } from '@/cards/cells';
import type { CampTabsView } from '@/cards/kit';
import { askToGiveUp, cardsToGiveUp, drawChoice } from '@/cards/rebirth/choosing';
import { mayGiveUp } from '@/cards/spend/cardFilter';
import { cardStorage } from '@/cards/store/cardStorage';
import type { SMCard } from '@/cards/store/smCard';
import type { CostLineView } from '@/items/kit';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { godCardPart } from '../godCardMgr';
import { exchangeOf } from '../godCardRules';
import { PfShenKaHeadItem } from '../headItem';
import { CAMPS } from '../loan/cardShelf';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenKaWSZH: void;
  }
}

/** Device storage: the day on which the player last looked at the exchange. */
const SEEN = 'shenKaZhiHuan';

/** Turns an own card into another one with the same stars, for some copies of the new card. */
export class LyShenKaWSZH extends UIBase {
  content!: Node;
  camps!: CampTabsView;
  grid!: ETileListView<SMCard>;
  cost!: CostLineView;

  private _source: SMCard | undefined;
  /** Unique ids of the copies that were picked for the source. */
  private _copies: string[] = [];

  override init(): void {
    gd.user.set(SEEN, today());
    redPointMgr.refresh('lyShenKaChallenge_pfXinYuanZhaoHuan');
    createDialog({ content: this.content, host: this, tid: 'LYSHENKAWSZH_1' });
    const theme = godCardPart('pfLevelChallenge')?.bg;
    for (const name of ['source', 'result']) part(this, name, PfShenKaHeadItem).uiChange({ theme });
    fill(this, { btnSpend: () => this.pickCopies(), btnReplaceCard: () => this.onClickCardReplace() });
    this.on(SMCardEvent.SKTZ_PERFECTCHANGE, () => this.choose(undefined));
    this.on([SMCardEvent.COMM_DELCARD, SMCardEvent.COMM_CARD_DIRTY], () => {
      const source = cardStorage.getCardByUid(this._source?.uniqueId ?? '');
      if (source) this.refresh();
      else this.choose(undefined);
    });
    this.camps.show(() => this.refresh(false), CAMPS);
    this.refresh(false);
  }

  /** Another source needs other copies. */
  private choose(source: SMCard | undefined): void {
    this._source = source;
    this._copies = [];
    this.refresh();
  }

  private refresh(keepPos = true): void {
    this.grid.setRows(
      cardsToGiveUp(this.camps.camp, (card) => !!exchangeOf(card)),
      this.drawCard,
      { keepPos },
    );
    this._refreshTop();
  }

  private drawCard(cell: TileNode, card: SMCard): void {
    drawChoice(cell, card, card === this._source, () => {
      if (card !== this._source) askToGiveUp(card, () => this.choose(card));
    });
  }

  private _refreshTop(): void {
    const source = this._source;
    const { spend = [], count = 0 } = (source && exchangeOf(source)) ?? {};
    this._copies = this._copies.filter((uniqueId) => cardStorage.getCardByUid(uniqueId));
    const copy = cardStorage.getCardByUid(this._copies[0] ?? '');
    const isReady = !!source && this._copies.length >= count;
    part(this, 'source', PfShenKaHeadItem).init(source);
    part(this, 'result', PfShenKaHeadItem).init(isReady && copy ? { id: copy.id, star: source.star } : undefined);
    const slot = part(this, 'spendCard');
    if (copy) setInfoLittleCard(slot, copy);
    else littleCardNodeShow(slot, false);
    this.cost.show(spend);
    fill(this, {
      hint: !source,
      cost: !!source,
      add: !copy,
      picked: { show: !!source, progress: this._copies.length / (count || 1), text: `${this._copies.length}/${count}` },
      btnReplaceCard: { disabled: !source },
    });
  }

  private pickCopies(): void {
    const exchange = this._source && exchangeOf(this._source);
    if (!exchange) return gui.tidTip('LYSHENKAWSZH_5');
    gui.openLayer('lyCardSelectSpend4', {
      list: cardMgr.getCardUids(0, (card) => exchange.accepts(card) && mayGiveUp(card)),
      hasSelectList: this._copies,
      conditionNum: exchange.count,
      camps: CAMPS,
      cb: (picked) => {
        this._copies = picked;
        this._refreshTop();
      },
    });
  }

  private onClickCardReplace(): void {
    const source = this._source;
    if (!source) return gui.tidTip('LYSHENKAWSZH_0');
    if (this._copies.length !== exchangeOf(source)?.count) return gui.tidTip('LYSHENKAWSZH_6');
    if (this.isWaiting || !this.cost.check()) return;
    const cardSpends = [source.uniqueId, ...this._copies];
    const isGod = (cardRowOf(source.id)?.quality ?? 0) >= ECardQuality.SHEN;
    askToGiveUp(source, () => this.waitFor(cardMgr.perfectChange({ cardSpends })), {
      ...(isGod && { warning: gutil_char('LYSHENKAWSZH_11') }),
      question: gutil_char('PFZSDREPLACE_0'),
    });
  }
}
