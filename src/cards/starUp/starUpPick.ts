import { gui, gutil_char, gxls, hasEnoughSpends } from '@/game';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { NO_SOURCES_ID } from '@/items/itemTypes';
import { openCardSpendConfirmation } from '@/ui/frame/helpers/cardSpend';
import { CARDTYPE, SMUPSTARSPENDCAP } from '../cardTypes';
import type { StarClassInfo } from '../formulas/cardSpendAccessor';
import { CardFilter, ESpendTag, type SpendCandidate } from '../spend/cardFilter';
import { universalItemOf } from '../spend/spendRules';
import type { SMCard } from '../store/smCard';
import { starGoods } from './starRules';

/** The materials that are picked for one class of a card's star, by slot. */
export class StarUpPick {
  readonly starInfo: StarClassInfo;
  readonly selectUuids: string[][];
  /** Everything that may be spent in each slot. */
  private readonly _candidates: SpendCandidate[][];

  /**
   * A slot in `byHand` keeps the player's choice, as far as that is still there. The others are filled with the weakest
   * cards; universal cards are never picked for the player, and valuable ones only as copies of the card itself.
   */
  constructor(
    readonly card: SMCard,
    readonly starClass: number,
    byHand: ReadonlyMap<number, readonly string[]> = new Map(),
  ) {
    this.starInfo = gxls.getter.getStarInfoByStarAndClass(card.star, starClass);
    const filter = new CardFilter();
    const requests = this.starInfo.cardSpends.map((spend) => ({ id: card.id, spend, ignoreUid: [card.uniqueId] }));
    this._candidates = requests.map((request) => filter.getCardsInFilter(request, false).rcList);
    filter.markTag([...byHand.values()].flat(), ESpendTag.PICKED);
    this.selectUuids = requests.map((request, slot) => {
      const chosen = byHand.get(slot);
      if (chosen) return chosen.filter((each) => this._candidates[slot].some(({ uniqueId }) => uniqueId === each));
      const [rule, count] = request.spend;
      const { rcList } = filter.getCardsInFilter(request, true, rule !== SMUPSTARSPENDCAP.SELF);
      const cards = rcList.filter(({ cardType }) => cardType === CARDTYPE.CARD);
      const taken = cards.slice(0, count).map(({ uniqueId }) => uniqueId);
      filter.markTag(taken, ESpendTag.PICKED);
      return taken;
    });
  }

  /** Returns the slot's candidates, except those picked for another slot. */
  offered(slot: number): SpendCandidate[] {
    const elsewhere = this.selectUuids.filter((_picked, each) => each !== slot).flat();
    return this._candidates[slot].filter(({ uniqueId }) => !elsewhere.includes(uniqueId));
  }

  get hasEnoughCandidates(): boolean {
    const { cardSpends } = this.starInfo;
    return cardSpends.length > 0 && cardSpends.every(([, count], slot) => this.offered(slot).length >= count);
  }

  /** Tells the player what is missing, or asks for the sacrifice and then calls `send` with the request. */
  confirm(send: (body: { uniqueId: string; starClass: number; cardSpends: string[] }) => void): void {
    const { card, starClass, starInfo, selectUuids } = this;
    if (card.star >= card.maxStar) return gui.tidTip('sameless_11');
    if (!starInfo.cardSpends.length) return gui.tidTip('sameless_9');
    const canPay = hasEnoughSpends(starGoods(starInfo));
    if (!this.hasEnoughCandidates) gotoItemSource({ id: NO_SOURCES_ID });
    if (starInfo.cardSpends.some(([, count], slot) => selectUuids[slot].length < count))
      return gui.tidTip('sameless_8');
    if (!canPay) return;
    const cards = selectUuids.flat().map((uniqueId) => String(universalItemOf(uniqueId) ?? uniqueId));
    openCardSpendConfirmation({
      cards,
      txt: gutil_char('PFSMCARDDETAILUPSTAR_6'),
      tTitle: gutil_char('PFSMCARDDETAILUPSTAR_7'),
      noTipKey: 'PfSMCardDeTailUpStar',
      cb: () => send({ uniqueId: card.uniqueId, starClass, cardSpends: cards }),
    });
  }
}
