/*
 * Shows the resonance array and lets the player buy slots, fill them, empty them and end their
 * cooldowns. The state lives in `smResonance` and `cardMgr`; the page keeps no copy and redraws
 * everything in `initShow` whenever an event reports a change. A tap on a slot leads to a
 * purchase, a tip, a dialog or the card picker, depending on the slot's state. The requests sent
 * from there come back as events, which close the circle.
 */
import { convertSecondToTime, gd, gui, gutil_char } from '@/game';
import { CompCountDown, type ETileListView, fill, type Node, part, TapPage, type TileNode } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { UserEvent } from '@/player/userEvents';
import { uiLink } from '@/shell/links/uiLink';
import { SMCardEvent } from '../cardEvents';
import { cardMgr } from '../cardMgr';
import { setInfoLittleCard } from '../cells';
import { FigureView } from '../kit';
import { onCardsPicked } from '../pickers/cardPickerLayer';
import { markResonanceSeen } from './resonanceDot';
import { canAffordSlot, firstSlotTerms, offerSlot, offerToEndCooldown } from './slotOffers';
import { resonanceLimit } from './slotPrice';
import { smResonance } from './smResonance';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDFGongMing: void;
  }
}

const CARDS_LINK = 4;
const IN_ROW = 5;
const ICONS = { closed: 'ui:sign-lock', free: 'ui:sign-plus', forSale: 'ui:icon-padlock-open' };

/** The six cards that carry the array, and the slots whose cards share their level. */
export class PfDFGongMing extends TapPage {
  /** One tile for each base card. */
  etilePanel!: Node;
  grid!: ETileListView<number>;

  override init(): void {
    this.on(SMCardEvent.GM_ADDRESONANCECARDSLOT, () => {
      gui.tidTip('LYDFGONGMING_10');
      this.initShow();
    });
    this.on(
      [
        SMCardEvent.GM_REFRESHRESONANCESLOTTS,
        SMCardEvent.GM_UNWEARRESONANCECARD,
        SMCardEvent.GM_WEARRESONANCECARD,
        SMCardEvent.COMM_CARD_DIRTY,
        SMCardEvent.RESONANCE_SLOTS,
        // The next slot shows whether it can be paid.
        BagEvent.BAG_CHANGE,
        UserEvent.USERINFO_CHANGE,
      ],
      this.initShow,
    );
    // The picker returns the slot's index that `pickCard` gave it. An empty choice leaves
    // `uniqueId` undefined, and nothing is sent.
    onCardsPicked(this, ({ index, list: [uniqueId] }) => {
      if (uniqueId) cardMgr.wearResonanceCard({ uniqueId, idx: index });
    });
    fill(this, { btnAdd: () => this.addSlot(), btnUpLv: () => uiLink.goto(CARDS_LINK) });
    this.initShow();
  }

  private initShow(): void {
    // One closed row is enough to tell that there are more.
    const shown = (Math.ceil(smResonance.slotSize / IN_ROW) + 1) * IN_ROW;
    // With rows of five, no open slot shows 5 cells, five show 10 and six show 15, unless the
    // limit is lower.
    const indexes = Array.from({ length: Math.min(resonanceLimit(), shown) }, (_, index) => index);
    this.grid.setRows(indexes, this.onItemSetter, { keepPos: true, effect: false });
    const worn = smResonance.getCards().length;
    const count = `<b><color=#65c363>${worn}</color><color=#E7E7E0>/${smResonance.slotSize}</color></b>`;
    fill(this, {
      tNum: smResonance.slotSize ? count : firstSlotTerms(),
      tLevel: smResonance.lv,
    });
    this.showBaseCards();
    // Runs with each redraw, so news that arrives while the page is open counts as seen too.
    markResonanceSeen();
  }

  private showBaseCards(): void {
    // `flatMap` builds a new array, so the sorting leaves the order in `smResonance` alone. A card
    // that can't be found is left out, and the following ones move up a place.
    const sixHero = smResonance.baseCards
      .flatMap(({ uniqueId }) => cardMgr.getCardByUuid(uniqueId) ?? [])
      .sort((a, b) => b.lv - a.lv);
    this.etilePanel.children.forEach((tile, index) => {
      const card = sixHero[index];
      // The lowest card gets its own colour, as its level is the one that holds the others back.
      const color = index === sixHero.length - 1 ? '#8FFFD2' : '#e3c98c';
      part(tile, 'figure', FigureView).show(card?.id);
      fill(tile, { lv: { text: card ? `${gutil_char('LYDFGONGMING_8')}.${card.lv}` : '', color } });
    });
  }

  /**
   * Slots count from 0, so the index equal to `slotSize` is the next one to buy: with two open
   * slots that is 2. A card hides any cooldown, and a slot without `refreshTs` counts as ready.
   */
  private onItemSetter(cell: TileNode, index: number): void {
    const slot = smResonance.getSlotByIdx(index);
    const card = cardMgr.getCardByUuid(slot?.uniqueId ?? '');
    const isNext = index === smResonance.slotSize;
    const endTs = slot?.refreshTs ?? 0;
    const isCooling = !card && endTs > gd.sysTs;
    fill(cell, {
      card: !!card,
      icon: {
        show: !card && !isCooling,
        frame: slot ? ICONS.free : isNext && canAffordSlot() ? ICONS.forSale : ICONS.closed,
      },
      cooling: isCooling,
      nRedNode: isNext && cardMgr.refreshUnlockRedPoint(),
      '.': () => this.onSlotClick(index),
    });
    part(cell, 'ground').opacity = part(cell, 'icon').opacity = slot || isNext ? 255 : 110;
    if (card) setInfoLittleCard(part(cell, 'card'), card);
    const timer = part(cell, 'time', CompCountDown);
    // The redraw is put off with `scheduleOnce` because it calls `init` or `deInit` on the very
    // timer that is calling back. Cells are drawn again and again, so one that isn't cooling must
    // stop the timer of an earlier draw.
    if (isCooling) timer.init(endTs, () => this.scheduleOnce(this.initShow), undefined, convertSecondToTime);
    else timer.deInit();
  }

  /**
   * The next slot has no entry yet, so it must be tested before `!slot`, or a tap on it would only
   * give the tip. With two open slots, 2 offers a purchase and 3 gives the tip.
   */
  private onSlotClick(idx: number): void {
    const slot = smResonance.getSlotByIdx(idx);
    if (idx === smResonance.slotSize) this.addSlot();
    else if (!slot) gui.tidTip('LYDFGONGMING_9');
    else if (slot.uniqueId) gui.openLayer('lyDFGongMingUn', { idx, uniqueId: slot.uniqueId });
    else if ((slot.refreshTs ?? 0) > gd.sysTs) offerToEndCooldown(idx);
    else this.pickCard(idx);
  }

  private pickCard(index: number): void {
    const bases = smResonance.baseCards.map(({ uniqueId }) => uniqueId);
    // Leaves out cards already in a slot and the base cards, whose own levels the array is built
    // on.
    const list = cardMgr.getCardUids(0, ({ uniqueId, isResonance }) => !isResonance && !bases.includes(uniqueId));
    gui.openLayer('lyCardSelectSpend2', {
      opener: this,
      list,
      index,
      conditionNum: 1,
      tTile: gutil_char('LYDFGONGMING_3'),
    });
  }

  private addSlot(): void {
    // A tap while the page still waits for an answer does nothing, so a second offer can't start
    // during a purchase. The redraw follows from the event, not from here.
    if (!this.isWaiting) offerSlot(() => this.waitFor(cardMgr.addResonanceCardSlot()));
  }
}
