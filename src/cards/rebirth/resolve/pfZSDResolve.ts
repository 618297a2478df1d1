import { gui, gutil_char, sprintf_g } from '@/game';
import { copyNode, type ETileListView, fill, type Node, part, TapPage, type TileNode, tween } from '@/ui';
import { input } from '@/engine/input/input';
import type { GoodsRowView } from '@/items/kit';
import { openCardSpendConfirmation } from '@/ui/frame/helpers/cardSpend';
import { SMCardEvent } from '../../cardEvents';
import { cardMgr } from '../../cardMgr';
import { DRAWN_IN } from '../../cardReplies';
import { cardNameOf } from '../../cardValues';
import { setInfoLittleCard } from '../../cells';
import { smCheckCardInWork } from '../../formation/formationMgr';
import type { CampTabsView } from '../../kit';
import type { SMCard } from '../../store/smCard';
import { askToGiveUp, cardsForTheTeam, cardsToGiveUp, drawChoice } from '../choosing';
import { listReturns, maxSelect, resolveReturnOf } from '../returns';

/** From this star on, a card is neither selected automatically nor resolved without a question. */
const needTipStar = 4;

/** Turns unwanted cards back into items. */
export class PfZSDResolve extends TapPage {
  camps!: CampTabsView;
  grid!: ETileListView<SMCard>;
  goods!: GoodsRowView;
  slots!: Node;

  private items1: SMCard[] = [];
  /** The slots; a deselected card leaves a gap. */
  private items2: (SMCard | undefined)[] = Array.from({ length: maxSelect });

  private get selected(): SMCard[] {
    return this.items2.filter((card) => !!card);
  }

  override init(): void {
    this.on([SMCardEvent.COMM_DELCARD, SMCardEvent.COMM_CARD_DIRTY], () => this.refresh());
    this.camps.show(() => this.refresh(false));
    fill(this, { btnSelectAll: () => this.selectAll(), btnGo: () => this.go(), selectBG: () => this.toggleAuto() });
    this.refresh(false);
  }

  override onTap(): void {
    this.items2.fill(undefined);
    this.refresh(false);
  }

  private refresh(keepPos = true): void {
    this.items2.forEach((card, index) => {
      if (card && !cardMgr.getCardByUuid(card.uniqueId)) this.drawIn(this.slots.children[index]!);
    });
    this.items2 = this.items2.map((card) => (card && !card.isLock ? cardMgr.getCardByUuid(card.uniqueId) : undefined));
    this.items1 = cardsToGiveUp(this.camps.camp);
    this.grid.setRows(this.items1, this.drawCell, { keepPos, effect: !keepPos });
    this.items2.forEach((card, index) => this.drawSlot(this.slots.children[index], card));
    const records = this.selected.map(({ originData }) => originData);
    this.goods.show(listReturns(records.flatMap(resolveReturnOf), records));
    fill(this, { hint: !records.length, selectNode: cardMgr.isResolve });
  }

  private drawCell(cell: TileNode, card: SMCard): void {
    drawChoice(cell, card, this.items2.includes(card), () => this.toggle(card));
  }

  private drawSlot(slot: Node, card: SMCard | undefined): void {
    fill(slot, { itemNull: !card, item: !!card });
    if (!card) return;
    setInfoLittleCard(part(slot, 'item'), card);
    fill(slot, { name: cardNameOf(card.id), item: () => this.toggle(card) });
  }

  /** A resolved card's picture is drawn into the vortex. */
  private drawIn(slot: Node): void {
    const ghost = copyNode(part(slot, 'item'));
    this.slots.addChild(ghost);
    ghost.setPosition(slot.x, slot.y);
    ghost.scale = slot.scale;
    tween(ghost)
      .to(DRAWN_IN, { x: 0, y: 0, angle: 220, scaleX: 0.05, scaleY: 0.05 }, { easing: 'quadIn' })
      .call(() => ghost.destroy())
      .start();
  }

  private toggle(card: SMCard): void {
    const put = (index: number, value?: SMCard) => {
      this.items2[index] = value;
      this.refresh();
    };
    const free = this.items2.indexOf(undefined);
    if (this.items2.includes(card)) put(this.items2.indexOf(card));
    else if (free < 0) gui.tidTip('PFZSDRESOLVE_1');
    else askToGiveUp(card, () => put(free, card), { chosen: this.selected });
  }

  /**
   * It never asks, so it stops at the first card that would need a question. It passes over what the team's next stars
   * ask for, and says so.
   */
  private selectAll(): void {
    const before = this.selected.length;
    const wanted = cardsForTheTeam();
    const kept = new Set<number>();
    for (const card of this.items1) {
      if (card.isLock || this.items2.includes(card)) continue;
      const free = this.items2.indexOf(undefined);
      if (free < 0 || card.star >= needTipStar || card.isResonance || smCheckCardInWork(card.uniqueId)) break;
      if (wanted.includes(card)) kept.add(card.id);
      else this.items2[free] = card;
    }
    if (this.selected.length > before) this.refresh(false);
    if (kept.size) gui.showTips(sprintf_g('REBIRTH_KEPT', [...kept].map(cardNameOf).join(gutil_char('REBIRTH_AND'))));
    else if (this.selected.length === before) gui.tidTip(before < maxSelect ? 'PFZSDRESOLVE_7' : 'PFZSDRESOLVE_1');
  }

  private go(): void {
    if (this.isWaiting) return;
    const cards = this.selected.map(({ uniqueId }) => uniqueId);
    const cb = () => this.waitFor(cardMgr.resolveCard(cards));
    if (!cards.length) gui.tidTip('PFZSDRESOLVE_8');
    else if (this.selected.every(({ star }) => star < needTipStar)) cb();
    else
      openCardSpendConfirmation({
        cards,
        txt: sprintf_g('PFZSDRESOLVE_3', needTipStar),
        tTitle: gutil_char('PFZSDRESOLVE_6'),
        noTipKey: 'pfZSDResolve',
        cb,
      });
  }

  private toggleAuto(): void {
    if (this.isWaiting) gui.tidTip('PFZSDRESOLVE_12');
    else
      this.waitFor(cardMgr.toggleExtractSwitch(), () => {
        input.cover();
        fill(this, { selectNode: cardMgr.isResolve });
      });
  }
}
