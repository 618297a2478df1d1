import { EXlsName, gd, gutil_char, gxls, sprintf_g } from '@/game';
import type { CarriedCard } from '@/battle/flow/battleModes';
import type { CAMPTYPE } from '../../cardTypes';
import { hasFallen } from '../../battleCard';
import { CardUtil } from '../../cardUtil';
import { cardNameOf, cardRowOf } from '../../cardValues';
import { sortByKeys } from '../../sortCard';
import { cardStorage } from '../../store/cardStorage';
import type { SMCard } from '../../store/smCard';
import { formationMgr } from '../formationMgr';
import { formationModeOf } from '../formationModes';
import { type EFormationType, type FormationEntry, FormationLength } from '../formationTypes';
import { formationQuickSet } from '../quickSet';

/** The restrictions that a battle puts on its formation. */
export interface DraftLimits {
  /** Carried hit points by unique id; absent where cards always start fresh. */
  hmp?: Record<string, CarriedCard | undefined>;
  /** The only camp that may fight. */
  camp?: CAMPTYPE;
  group?: number;
}

const POSITIONS = Array.from({ length: FormationLength }, (_, index) => index + 1);

const cardOf = (uniqueId: string) => cardStorage.getCardByUidAllType(uniqueId);
const isUsedUp = (card: SMCard) => !!card.resonateCard && card.fightNum <= 0;
const isExpired = (card: SMCard) => !!card.resonateCard && gd.sysTs >= (card.expiredTs ?? 0);
/** Whether one of the cards is on trial and mirrors the other, so that they can't fight together. */
const isPair = (one: SMCard, other: SMCard) =>
  one.resonateCard === other.uniqueId || other.resonateCard === one.uniqueId;
/** Keeps the stronger card of each such pair. */
const withoutPairs = (cards: readonly SMCard[]) =>
  cards.filter(
    (card, index) => !cards.some((other, at) => isPair(card, other) && (other.ce - card.ce || index - at) > 0),
  );

/** The formation screen's working copy of one kind. An operation that is refused returns the tip that says why. */
export class FormationDraft {
  readonly mode;
  readonly teamNum: number;
  /** Positions that stay empty in every team. */
  readonly blocked: readonly number[];
  readonly lockIds: readonly number[];
  /** Index of the team that is being edited. */
  teamIndex = 0;

  /** The positions of all teams, one after the other. */
  private _slots: (SMCard | undefined)[] = [];

  constructor(
    readonly type: EFormationType,
    readonly limits: DraftLimits = {},
  ) {
    const row = gxls.getter.getByIdAndName(EXlsName.FORMATION_TYPE, type);
    this.mode = formationModeOf(type);
    this.teamNum = row?.teamNum || 1;
    this.blocked = row?.blockPosition ?? [];
    this.lockIds = this.mode.lockIds?.() ?? [];
    this.revert();
  }

  /** The six positions of the edited team. */
  get team(): (SMCard | undefined)[] {
    return POSITIONS.map((position) => this._slots[this.indexOf(position)]);
  }

  get entries(): FormationEntry[] {
    return this._slots.flatMap((card, index) =>
      card ? { position: index + 1, uniqueId: card.uniqueId, type: card.source } : [],
    );
  }

  get power(): number {
    return this.powerOf(this.members);
  }

  get effectIds(): number[] {
    return gxls.getter.getCampEffectIds(
      this.members.map(({ id, camp, subCamp }) => ({ camp: subCamp || camp, quality: cardRowOf(id)?.quality })),
    );
  }

  /** Compares with the stored formation as it loads, so that a fallen or missing card doesn't count as an edit. */
  get isEdited(): boolean {
    return !formationMgr.isEqual(this.entries, this.storedEntries());
  }

  /** Index of the team that a card stands in, or -1. */
  teamOf(card: SMCard): number {
    return Math.floor(this._slots.indexOf(card) / FormationLength);
  }

  hasCopyOf({ id }: SMCard): boolean {
    return this.members.some((member) => member.id === id);
  }

  isFallen({ uniqueId }: SMCard): boolean {
    return hasFallen(this.limits.hmp?.[uniqueId]);
  }

  /** The share of its hit points that a card has left. */
  healthOf(card: SMCard): number {
    const carried = this.limits.hmp?.[card.uniqueId];
    if (carried?.hpPer !== undefined) return carried.hpPer;
    if (carried?.curHp === undefined) return 1;
    return Math.max(carried.curHp, 0) / (CardUtil.getCard(card.cardItem, undefined, carried).baseAttr.hp || 1);
  }

  /** The cards to offer, of one camp or of all, in list order. */
  getAllCard(camp: CAMPTYPE): SMCard[] {
    const cards = this.mode.cards(camp, this.limits.group ?? 0).flatMap((uniqueId) => cardOf(uniqueId) ?? []);
    const ids = new Set(this.members.map(({ id }) => id));
    return sortByKeys(cards, (card) => {
      const rank = this._slots.includes(card) ? 0 : ids.has(card.id) ? 2 : 1;
      return [Number(this.isFallen(card)), rank, -card.star, -card.ce, -card.camp, -card.id];
    });
  }

  /** The power of the six strongest of these cards. */
  getMaxCe(cards: readonly SMCard[]): number {
    const best = withoutPairs(cards)
      .toSorted((a, b) => b.ce - a.ce)
      .slice(0, FormationLength);
    return this.powerOf(best.filter((card) => !this.isFallen(card)));
  }

  /** Drops the edits. */
  revert(): void {
    this._slots = [];
    this.place(this.storedEntries());
  }

  /** Empties the positions of cards that the player no longer has. */
  dropMissing(): void {
    this._slots = this._slots.map((card) => card && cardOf(card.uniqueId));
  }

  /** Puts a card on the first free position, or takes it out. */
  toggle(card: SMCard): string | undefined {
    if (!cardOf(card.uniqueId)) return gutil_char('LYFORMATION_5');
    const team = this.teamOf(card);
    if (team === this.teamIndex) return this.remove(this.team.indexOf(card) + 1);
    if (team >= 0) return sprintf_g('LYFORMATION_17', team + 1);

    const free = this.openPositions.find((position) => !this._slots[this.indexOf(position)]);
    if (!free) return gutil_char('LYFORMATION_0');
    if (this.hasCopyOf(card)) return gutil_char('LYFORMATION_4');
    if (isExpired(card)) return gutil_char('LYFORMATION_26');
    if (isUsedUp(card)) return gutil_char('LYFORMATION_25');
    this._slots[this.indexOf(free)] = card;
    return undefined;
  }

  remove(position: number): string | undefined {
    if (this.lockIds.includes(this.team[position - 1]?.id ?? 0)) return gutil_char('LYFORMATION_24');
    this._slots[this.indexOf(position)] = undefined;
    return undefined;
  }

  swap(one: number, other: number): void {
    const [a, b] = [this.indexOf(one), this.indexOf(other)];
    [this._slots[a], this._slots[b]] = [this._slots[b], this._slots[a]];
  }

  /** Replaces the edited team with the best of these cards. */
  quickSet(cards: readonly SMCard[]): string | undefined {
    const candidates = cards.filter(
      (card) =>
        !isUsedUp(card) && !isExpired(card) && !this.isFallen(card) && [-1, this.teamIndex].includes(this.teamOf(card)),
    );
    const fit = withoutPairs(candidates).toSorted((a, b) => b.ce - a.ce);
    const favoured = fit.filter((card) => this.mode.favours?.(card));
    const entries = formationQuickSet(
      fit.map(({ uniqueId }) => uniqueId),
      { locked: [...this.lockIds.map(String), ...favoured.map(({ uniqueId }) => uniqueId)], blocked: this.blocked },
    );
    if (!entries.length) return gutil_char('LYQXMAIN_12');
    for (const position of POSITIONS) this._slots[this.indexOf(position)] = undefined;
    this.place(entries.map((entry) => ({ ...entry, position: this.indexOf(entry.position) + 1 })));
    return undefined;
  }

  /** Why the draft can't be saved. */
  check(): string | undefined {
    const cards = this._slots.filter((card) => !!card);
    if (this.teamNum > 1) {
      const teams = Array.from({ length: this.teamNum }, (_, team) => team);
      const empty = teams.filter((team) => !cards.some((card) => this.teamOf(card) === team));
      const labels = empty.map((team) => sprintf_g('LYFORMATION_16', team + 1));
      if (empty.length) return `${labels.join(',')} ${gutil_char('LYFORMATION_3')}`;
    } else if (!cards.length && !this.mode.mayBeEmpty) return gutil_char('LYFORMATION_3');

    const missing = this.lockIds.filter((id) => !cards.some((card) => card.id === id));
    if (missing.length) return sprintf_g('LYFORMATION_22', missing.map((id) => `${cardNameOf(id)} `).join(''));

    for (const { id, resonateCard } of cards) {
      const partner = cards.find(({ uniqueId }) => uniqueId === resonateCard);
      if (partner) return sprintf_g('LYFORMATION_23', cardNameOf(id), cardNameOf(partner.id));
    }
    return undefined;
  }

  private powerOf(cards: readonly SMCard[]): number {
    return cards.reduce((sum, card) => sum + (this.mode.isLent ? card.ce : CardUtil.inWorkCardCE(card)), 0);
  }

  private get members(): SMCard[] {
    return this.team.filter((card) => !!card);
  }

  private get openPositions(): number[] {
    return POSITIONS.filter((position) => !this.blocked.includes(position));
  }

  private indexOf(position: number): number {
    return this.teamIndex * FormationLength + position - 1;
  }

  private place(entries: readonly FormationEntry[]): void {
    for (const { position, uniqueId } of entries) this._slots[position - 1] = cardOf(uniqueId);
  }

  /** The stored formation without the cards that can't fight. */
  private storedEntries(): FormationEntry[] {
    const initial = this.mode.initialCards?.();
    const entries = initial
      ? this.openPositions.slice(0, initial.length).map((position, index) => ({ position, uniqueId: initial[index] }))
      : formationMgr.get(this.type);
    const { camp } = this.limits;
    return entries.filter(({ uniqueId }) => {
      const card = cardOf(uniqueId);
      return card && !isUsedUp(card) && !this.isFallen(card) && (!camp || card.camp === camp);
    });
  }
}
