/*
 * Fills the dialog that takes a card out of a resonance slot. It builds a second card from the
 * same origin data, to show level and power without the slot, and sends the request once the
 * player confirms.
 */
import { convertNum, convertSecondToTime, gui, gutil_char, sprintf_g } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { cardMgr } from '../cardMgr';
import { setInfoLittleCard } from '../cells';
import { SMCard } from '../store/smCard';
import { cooldownSeconds } from './slotPrice';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDFGongMingUn: { idx: number; uniqueId: string };
  }
}

const levelText = ({ lv }: SMCard) => `${gutil_char('LYDFGONGMING_8')}.${lv}`;

/** Shows what a card loses when it leaves its slot, and takes it out. */
export class LyDFGongMingUn extends UIBase {
  content!: Node;

  override init({ idx, uniqueId }: Layers['lyDFGongMingUn']): void {
    createDialog({ content: this.content, host: this, tid: 'RESONANCE_TAKE_OUT' });
    const card = cardMgr.getCardByUuid(uniqueId);
    // Without a card the details and the confirm button stay hidden, which leaves a dialog that
    // can only be closed.
    fill(this, { details: !!card, btnSure: { show: !!card, click: () => this.takeOut(idx) } });
    if (!card) return;
    const plain = new SMCard(card.originData);
    // Both cards need the same formation flag, so that the difference in power comes from the slot
    // alone.
    plain.inFormation = card.inFormation;
    setInfoLittleCard(part(this, 'littleCard1'), card);
    setInfoLittleCard(part(this, 'littleCard2'), { id: plain.id, star: plain.star, lv: plain.lv });
    // The loss is kept from going below zero: 1200 against 900 shows 300, and 900 against 950
    // shows 0.
    fill(this, {
      tLvNum1: levelText(card),
      tLvNum2: levelText(plain),
      tZhanDouLi: convertNum(Math.max(card.ce - plain.ce, 0)),
      tContent: sprintf_g('LYDFGONGMINGUn_2', convertSecondToTime(cooldownSeconds())),
    });
  }

  /**
   * Closes without waiting for the answer; the page behind redraws on `GM_UNWEARRESONANCECARD`.
   */
  private takeOut(idx: number): void {
    cardMgr.unWearResonanceCard({ idx });
    gui.closeLayer(this);
  }
}
