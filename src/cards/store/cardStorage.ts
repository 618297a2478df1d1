import { clone } from '@/core/data/objects';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { EMgr, gmgr } from '@/core/registry';
import { SMCardEvent } from '../cardEvents';
import { EFormationAssistType } from '../cardTypes';
import { CardDot } from '../redPoints/cardDots';
import { type CardItem, withDefaults } from './cardItem';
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
  /** Cards on trial as they came last, by unique id. */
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
    this._trials.set(String(trial.uniqueId), trial);
  }

  /** Once all own cards are in. */
  initTryoutCards(): void {
    for (const trial of this._trials.values()) this.addTryoutCard(trial);
  }

  /** One that is known already is fitted to its source anew. */
  addTryoutCard(trial: CardItem): void {
    this.addTryoutCardData(trial);
    const known = this.getCardByUid(String(trial.uniqueId), TRYOUT);
    if (known) this.fit(known, trial);
    else this.add(TRYOUT, this.mirrorOf(trial));
  }

  /** Fits a card on trial to its source anew. */
  resetTryoutCard(uniqueId: string): void {
    const card = this.getCardByUid(uniqueId, TRYOUT);
    if (card?.resonateCard) this.fit(card, card.originData);
  }

  /** The whole record is replaced, so nothing of a former source stays. */
  private fit(card: SMCard, trial: CardItem): void {
    const { inFormation } = card;
    card.init({ ...this.mirrorOf(trial), source: TRYOUT });
    card.inFormation = inFormation;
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

  /** The growth is that of the own card that it mirrors, which learns of it; without one, that which it came with. */
  private mirrorOf(trial: CardItem): CardItem {
    const uniqueId = String(trial.uniqueId);
    const own = this.getCardByUid(trial.resonateCard ?? '');
    if (own) own.bindResonateCard = uniqueId;
    const source = own?.cardItem ?? withDefaults(clone(this._trials.get(uniqueId) ?? trial));
    return tranTryoutData(packItem(source, trial), trial);
  }
}

export const cardStorage = new CardStorage();
