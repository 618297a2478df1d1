import { clone } from '@/core/data/objects';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { EMgr, gmgr } from '@/core/registry';
import { SMCardEvent } from '../cardEvents';
import { EFormationAssistType } from '../cardTypes';
import { CardDot } from '../redPoints/cardDots';
import type { CardItem } from './cardItem';
import { CardMaps } from './cardMaps';
import { type CardHome, type Resonance, SMCard } from './smCard';
import { packItem, tranTryoutData } from './trialCard';

const { SELF, TRYOUT } = EFormationAssistType;

/** Red dots that may change when cards go. */
const CARD_DOTS = [CardDot.UP_STAR, CardDot.POTENTIAL, CardDot.CARDS];

/**
 * Every card that the client knows: own ones, those that modes lend, and those on trial. A card on trial carries the star,
 * level and gear of an own card, its source, and follows it.
 */
class CardStorage extends CardMaps implements CardHome {
  /** The level and equipment that cards in resonance slots take on. The resonance system sets it. */
  resonance: Resonance = { lv: 1, equipment: [] };
  /** Cards on trial as they first came, by unique id. */
  private readonly _trials = new Map<string, CardItem>();

  /** A unique id that is there already keeps its card. */
  add(type: EFormationAssistType = SELF, record: CardItem): void {
    const card = new SMCard({ ...record, source: type }, this);
    const map = this.getCardMap(type);
    if (!map.has(card.uniqueId)) map.add(card.uniqueId, card);
  }

  del(type: EFormationAssistType = SELF, uniqueIds: string | number | readonly (string | number)[]): void {
    const ids = [uniqueIds].flat().map(String);
    for (const id of ids) {
      const mirror = this.getCardMap(type).remove(id)?.bindResonateCard;
      if (mirror) this.resetTryoutCard(mirror);
    }
    eventDispatcher.dispatchEvent(SMCardEvent.COMM_DELCARD, ids);
    gmgr.get(EMgr.RED_POINT)?.refresh(CARD_DOTS);
  }

  clear(): void {
    for (const map of Object.values(this.cardMaps)) map.clear();
    this._trials.clear();
  }

  addTryoutCardData(trial: CardItem): void {
    const id = String(trial.uniqueId);
    if (!this._trials.has(id)) this._trials.set(id, trial);
  }

  /** Once all own cards are in. */
  initTryoutCards(): void {
    for (const trial of this._trials.values()) this.addTryoutCard(trial);
  }

  addTryoutCard(trial: CardItem): void {
    const source = this.sourceOf(trial);
    if (!source) return;
    this.addTryoutCardData(trial);
    this.add(TRYOUT, tranTryoutData(packItem(source, trial), trial));
  }

  /** Fits a card on trial to its source anew. */
  resetTryoutCard(uniqueId: string): void {
    const card = this.getCardByUid(uniqueId, TRYOUT);
    if (!card?.resonateCard) return;
    const trial = card.originData;
    const source = this.sourceOf(trial);
    if (source) card.notify(tranTryoutData(packItem(source, trial), trial));
  }

  /** Hands a change of an own card on to the one that mirrors it. */
  notifyTryoutCards(uniqueId: string, change: Partial<CardItem>): void {
    const mirror = this.getCardByUid(this.getCardByUid(uniqueId)?.bindResonateCard ?? '', TRYOUT);
    if (mirror) mirror.notify(tranTryoutData(clone(change), mirror.originData));
  }

  clearBindResonateCard(uniqueId: string): void {
    const card = this.getCardByUid(uniqueId);
    if (card) card.bindResonateCard = '';
  }

  /** Removes a card on trial when its time is over. */
  delTryoutCard(uniqueId: string): void {
    const { expiredTs = 0, resonateCard = '' } =
      this.getCardByUid(uniqueId, TRYOUT) ?? this._trials.get(uniqueId) ?? {};
    if (gd.sysTs < expiredTs) return;
    this.clearBindResonateCard(resonateCard);
    this._trials.delete(uniqueId);
    this.cardMaps[TRYOUT].remove(uniqueId);
    eventDispatcher.dispatchEvent(SMCardEvent.COMM_DELCARD, [uniqueId]);
  }

  /** The own card that a card on trial mirrors, which learns of it; without one, the trial's first record. */
  private sourceOf({ uniqueId, resonateCard = '' }: CardItem): CardItem | undefined {
    const own = this.getCardByUid(resonateCard);
    if (own) own.bindResonateCard = String(uniqueId);
    return own?.cardItem ?? clone(this._trials.get(String(uniqueId)));
  }
}

export const cardStorage = new CardStorage();
