import { EMgr, gd, gui, gxls, isItemsEnough, sprintf_g } from '@/game';
import { BEFORE_OTHERS } from '@/core/events/serverData';
import { EMap } from '@/core/data/eMap';
import { cardReveal } from '@/items/rewards/cardReveal';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { addPointSources } from '@/shell/points/pointSources';
import { RedPointEvent, redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import type { Biography, CardData, CardPush, ResonancePush } from './cardData';
import { type CardRouteKey, SMCardEvent } from './cardEvents';
import { SMCARD_PROTO } from './cardProto';
import { handleReply } from './cardReplies';
import { CAMPTYPE, EFormationAssistType, SMMAINSELECTTYPE } from './cardTypes';
import { cardRowOf } from './cardValues';
import { smCheckCardInWork } from './formation/formationMgr';
import { EFormationType, FormationEvent } from './formation/formationTypes';
import { canComposeAny } from './rebirth/mix/compositions';
import { FIRST_ALTAR, FIRST_ENERGY_POOL, poolOf } from './recruit/drawRules';
import { RecruitDraws } from './recruit/recruitDraws';
import { presentCards } from './recruit/reveal/recruitShow';
import { CardDot, PAGE_DOTS } from './redPoints/cardDots';
import {
  type CampDots,
  campsWithCardsToRaise,
  campsWithFragments,
  campsWithRewards,
  teamCards,
} from './redPoints/hubDots';
import { hasResonanceNews } from './resonance/resonanceDot';
import { resonanceSlotPrice } from './resonance/slotPrice';
import { smResonance } from './resonance/smResonance';
import type { CardItem } from './store/cardItem';
import { CardAttr_Dirty } from './store/cardParts';
import { cardStorage } from './store/cardStorage';
import type { SMCard } from './store/smCard';
import { warmUpCards } from './store/warmUp';

declare module '@/core/registry' {
  interface Managers {
    card: CardManager;
  }
}

const { SELF, TRYOUT } = EFormationAssistType;
const SHARE_COOLDOWN_MS = 60_000;
const DOTS_OF_CARDS = [
  'lyDFMain_lyZSD_pfZSDResolve',
  'lyDFMain_lyZSD_pfZSDMix',
  CardDot.COLLECTION,
  ...PAGE_DOTS,
  CardDot.CARDS,
];

const tellPoint = (key: EPointKey) =>
  pointMgr.notify_structure([[gxls.getter.getPointType(key, EPointCycleType.FOREVER), 0]]);
const isExpired = ({ expiredTs = 0 }: CardItem) => expiredTs <= gd.sysTs;

/** Holds the player's cards, their biographies and the card capacity. Its base class handles the draws. */
export class CardManager extends RecruitDraws {
  /** The biographies by card id. */
  readonly cardMapZhuanJi = new EMap<Biography>();
  private _cardNumMax = -1;
  fightNum = 0;
  talentTree: unknown[] = [];
  readonly storage = cardStorage;
  /** Unique id of the card that the card details show. */
  detailCard = '';
  /** Unique ids of first saints whose art the player hasn't seen. */
  tempFirstCardsReds: string[] = [];
  private _shareNeiDanStamp = 0;

  constructor() {
    super(EMgr.CARD);
    this.onLoginData((isNew, { card }) => this.setCardsData(card, isNew), BEFORE_OTHERS);
    this.onPush('card', this.notify, BEFORE_OTHERS);
    cardStorage.resonance = smResonance;
    this.on(FormationEvent.SET, () => tellPoint(EPointKey.MORE_CARD_LV));
    this.on([SMCardEvent.COMM_NEWCARD, SMCardEvent.COMM_DELCARD], () => tellPoint(EPointKey.CARD_NUM));
    this.on(TimeTriggerEvent.H_24, () =>
      cardStorage.getCardUids(TRYOUT).forEach((id) => cardStorage.delTryoutCard(id)),
    );
    // The tab's dot sums up those of the pages, so it is counted again after each of them.
    this.on(
      PAGE_DOTS.map((dot) => RedPointEvent[dot]),
      () => redPointMgr.refresh(CardDot.CARDS),
    );
    for (const key of Object.keys(SMCARD_PROTO) as CardRouteKey[]) {
      // The base class follows draws, and the capacity's event is raised by the push.
      if (key === 'DFRECRUIT_EXTRACT' || key === 'DFRECRUIT_EXTENDCARDNUM') continue;
      this.onSuccess(SMCARD_PROTO[key], (reply) => handleReply(key, reply));
    }
  }

  // --- What the server tells

  setCardsData(card: CardData | null | undefined, reset = false): void {
    const { cardItems = [], cardResonance = {}, cardBiography = [], extract = {} } = card ?? {};
    if (reset) {
      this.cardMapZhuanJi.clear();
      this.tempFirstCardsReds = [];
      this.detailCard = '';
      cardStorage.clear();
    }
    const stale = this.getCardUids();
    // Cards may have come and gone while the connection was down.
    const missed = reset ? [] : this.unknownOf(cardItems);
    if (missed.length) this.noteFirstCards(missed);
    for (const item of cardItems) {
      if (!item.resonateCard) this.restore(item);
      else if (!isExpired(item)) cardStorage.addTryoutCardData(item);
    }
    const owned = new Set(cardItems.map(({ uniqueId }) => String(uniqueId)));
    const gone = stale.filter((uniqueId) => !owned.has(uniqueId));
    if (gone.length) cardStorage.del(SELF, gone);

    smResonance.setInfo(cardResonance);
    const resonating = smResonance.getCards();
    cardStorage.getCardMap().forEach((each, uniqueId) => void (each.isResonance = resonating.includes(uniqueId)));
    cardStorage.initTryoutCards();
    this.storeBiographies(cardBiography);
    this._cardNumMax = card?.cardNumMax ?? -1;
    this.fightNum = card?.fight ?? 0;
    this.talentTree = card?.talentTree ?? [];
    this.setExtract(extract, reset);
    warmUpCards();
    if (stale.length)
      this.announce(
        this.getCardUids(),
        missed.map(({ uniqueId }) => String(uniqueId)),
      );
  }

  /** A card that is known already keeps its object, since open screens hold it. */
  private restore(item: CardItem): void {
    const known = cardStorage.getCardByUid(String(item.uniqueId));
    if (known) known.init(item);
    else cardStorage.add(SELF, item);
  }

  notify(_route: string, push: CardPush | null | undefined): void {
    if (!push) return;
    const { cardNumMax, cardItems, delCards, cardResonance, cardBiography, extract } = push;
    if (cardNumMax) {
      this._cardNumMax = cardNumMax;
      this.emit(SMCardEvent.DFRECRUIT_EXTENDCARDNUM);
    }
    const { changed, added } = cardItems ? this.applyCards(cardItems) : { changed: [], added: [] };
    if (cardResonance) changed.push(...this.applyResonance(cardResonance));
    if (cardBiography) this.storeBiographies(cardBiography);
    if (extract) this.applyExtract(extract);
    if (delCards?.length) cardStorage.del(SELF, delCards);
    if (delCards || cardNumMax) redPointMgr.refreshIterChild('lyDFMain_lyZSD');
    const isHeld = (uniqueId: string) => this.getCardByUuid(uniqueId);
    this.announce([...new Set(changed)].filter(isHeld), added.filter(isHeld));
    if (cardResonance?.resonanceSlots) this.emit(SMCardEvent.RESONANCE_SLOTS);
    if (extract) this.emit(SMCardEvent.REFRESH_DFRECRUIT_EXTRACT);
  }

  private applyCards(items: readonly CardItem[]): { changed: string[]; added: string[] } {
    const changed: string[] = [];
    const added: string[] = [];
    let isTeamRaised = false;
    const newestFirst = items.toReversed();
    this.noteFirstCards(this.unknownOf(newestFirst));
    for (const item of newestFirst) {
      const uniqueId = String(item.uniqueId);
      const card = this.getCardByUuid(uniqueId);
      if (card) {
        isTeamRaised ||= card.realLv !== item.lv && smCheckCardInWork(uniqueId, EFormationType.DEFAULT);
        card.notify(item);
        changed.push(uniqueId);
      } else if (!item.resonateCard || !isExpired(item)) {
        if (item.resonateCard) cardStorage.addTryoutCard(item);
        else cardStorage.add(SELF, item);
        added.push(uniqueId);
      }
    }
    if (isTeamRaised) tellPoint(EPointKey.MORE_CARD_LV);
    return { changed, added };
  }

  private unknownOf(items: readonly CardItem[]): CardItem[] {
    return items.filter(
      (item) => !this.getCardByUuid(String(item.uniqueId)) && !(item.resonateCard && isExpired(item)),
    );
  }

  /** Notes which of the new cards are the player's first of their kind. Call it before they are added. */
  private noteFirstCards(items: readonly CardItem[]): void {
    const first = items.filter(({ id }) => !this.getCardById(id));
    this.tempFirstCards = first.map(({ id }) => id);
    for (const { id, uniqueId } of first)
      if (cardRowOf(id)?.cardCamp === CAMPTYPE.SHENG) this.tempFirstCardsReds.push(String(uniqueId));
  }

  /** Returns the unique ids of the cards that it changed. */
  private applyResonance(push: ResonancePush): string[] {
    const { dirty, newuuids = [], offuuids = [] } = smResonance.notify(push);
    const moved = [...newuuids, ...offuuids];
    const resonating = smResonance.getCards();
    for (const uniqueId of [...offuuids, ...resonating]) {
      const card = this.getCardByUuid(uniqueId);
      if (!card) continue;
      card.isResonance = resonating.includes(uniqueId);
      card.dirty = dirty;
      cardStorage.resetTryoutCard(card.bindResonateCard);
    }
    tellPoint(EPointKey.MORE_CARD_LV);
    return dirty & CardAttr_Dirty.BASE_DIRTY ? [...moved, ...resonating] : moved;
  }

  private storeBiographies(biographies: readonly Biography[]): void {
    for (const biography of biographies) this.cardMapZhuanJi.add(String(biography.id), { ...biography });
    redPointMgr.refresh(CardDot.COLLECTION);
  }

  private announce(updateuuids: string[], newuuids: string[]): void {
    if (updateuuids.length) this.emit(SMCardEvent.COMM_UPDATECARD, updateuuids);
    if (newuuids.length) this.emit(SMCardEvent.COMM_NEWCARD, newuuids);
    if (!updateuuids.length && !newuuids.length) return;
    redPointMgr.refresh(DOTS_OF_CARDS);
    this.emit(SMCardEvent.COMM_CARD_DIRTY, { updateuuids, newuuids, firstCards: this.tempFirstCards });
  }

  /** Marks parts of every card's attributes as stale; `bits` are of `CardAttr_Dirty`. */
  updateCardAttr(bits: number): void {
    for (const map of Object.values(cardStorage.cardMaps)) map.forEach((card) => void (card.dirty = bits));
    warmUpCards();
  }

  // --- What the player has

  /** The lookup includes lent and trial cards. */
  getCardByUuid(uniqueId: string | number): SMCard | undefined {
    return cardStorage.getCardByUidAllType(uniqueId);
  }
  getCardById(id: number): SMCard | undefined {
    return cardStorage.getCardByID(SELF, id);
  }
  getCardListById(id: number): SMCard[] {
    return cardStorage.getCardListByID(SELF, id);
  }
  /** Own cards of a camp, or of all camps. */
  getCardUids(camp?: number | null, filter?: (card: SMCard, uniqueId: string) => boolean): string[] {
    return cardStorage.getCardUids(SELF, camp ?? undefined, filter);
  }
  getCardCount(): number {
    return cardStorage.getCardCount();
  }
  getCardMaxNum(): number {
    return this._cardNumMax > 0 ? this._cardNumMax : cardStorage.maxSize;
  }
  getZhuanJiCardByID(id: number): Biography | undefined {
    return this.cardMapZhuanJi.get(String(id));
  }
  /** How many different cards the player has ever owned. */
  get tuJianCount(): number {
    return this.cardMapZhuanJi.count;
  }

  canShareNeiDan(showTip = false): boolean {
    const seconds = Math.ceil((this._shareNeiDanStamp + SHARE_COOLDOWN_MS - gd.sysTs) / 1000);
    if (seconds > 0 && showTip) gui.showTips(sprintf_g('CARD_SHARE_WAIT', seconds));
    return seconds <= 0;
  }
  updateShareNeiDanStamp(): void {
    this._shareNeiDanStamp = gd.sysTs;
  }

  // --- Red dots

  /** The camps that have something to do on a page of the card screen. */
  redForCamp(tab: SMMAINSELECTTYPE): CampDots {
    if (tab === SMMAINSELECTTYPE.SUIPIAN) return campsWithFragments();
    if (tab === SMMAINSELECTTYPE.SHENMO) return campsWithCardsToRaise();
    return campsWithRewards(this.cardMapZhuanJi.filter(() => true));
  }

  /** Whether the player can buy a resonance slot. */
  refreshUnlockRedPoint(): boolean {
    const price = resonanceSlotPrice(smResonance.slotSize);
    return !!price && isItemsEnough([price]);
  }
}

export const cardMgr = new CardManager();

cardReveal.show = (cards, whenShown) => presentCards(cards, cardMgr.tempFirstCards, whenShown);

addPointSources({
  [EPointKey.CARD_NUM]: () => cardMgr.getCardCount(),
  [EPointKey.MORE_CARD_LV]() {
    const levels = teamCards().map(({ lv }) => lv);
    return levels.length ? Math.min(...levels) : 0;
  },
});

const isAnyCampRed = (tab: SMMAINSELECTTYPE) => () => Object.keys(cardMgr.redForCamp(tab)).length > 0;

addRedPointRules({
  lyDFMain_lyZSD_pfZSDMix: canComposeAny,
  lyDFMain_lyZSD_pfZSDResolve: () => cardMgr.getCardCount() >= cardMgr.getCardMaxNum(),
  lyDFMain_lyDFGongMing: hasResonanceNews,
  [CardDot.FRAGMENTS]: isAnyCampRed(SMMAINSELECTTYPE.SUIPIAN),
  [CardDot.COLLECTION]: isAnyCampRed(SMMAINSELECTTYPE.ZHUANJI),
  lyDFMain_lyDFRecruit_normalRecruit: () => cardMgr.refreshRecruitRedPoint(1),
  lyDFMain_lyDFRecruit_friendRecruit: () => cardMgr.refreshRecruitRedPoint(2),
  lyDFMain_lyDFRecruit_hightRecruit: () => cardMgr.refreshRecruitRedPoint(3),
  lyDFMain_lyDFRecruit_enegerNum: () => cardMgr.PowerNum >= (poolOf(FIRST_ENERGY_POOL)?.spendPower ?? Infinity),
  lyDFMain_lyDFGuanShenTai_pfDFGuanShenTai() {
    const cost = poolOf(FIRST_ALTAR)?.multiItem;
    return !!cost && isItemsEnough(cost);
  },
});
