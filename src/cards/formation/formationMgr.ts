import { EMgr, EXlsName, gmgr, gnet, gxls, IManager, type Reply } from '@/game';
import { getCardExtraOpts, getRoleOpts } from '@/battle/attributes/playerGrowth';
import { assign } from '@/core/data/objects';
import type { CardData } from '../cardData';
import type { CardOptions } from '../formulas/cardAccessor';
import { CardDot, PAGE_DOTS } from '../redPoints/cardDots';
import { cardStorage } from '../store/cardStorage';
import type { SMCard } from '../store/smCard';
import { formationInContentList } from './formationKinds';
import {
  type CardFormation,
  EFormationType,
  type FormationEntry,
  FormationEvent,
  FormationLength,
  FormationProto,
} from './formationTypes';
import { readFormation } from './readFormation';

declare module '@/core/registry' {
  interface Managers {
    formation: FormationManager;
  }
}

const cardOf = ({ uniqueId }: FormationEntry): SMCard | undefined => cardStorage.getCardByUidAllType(uniqueId);

/** Manages the player's formations. */
export class FormationManager extends IManager {
  private _formations: CardFormation = {};
  /** Formations on their way to the server. They count at once, since a battle may follow right behind. */
  private readonly _sent = new Map<EFormationType, FormationEntry[]>();

  constructor() {
    super(EMgr.FORMATION);
    this.onLoginData((_isNew, { card }) => this.setFormationData(card?.cardFormation));
    this.onPush('card', this.notify);
    this.onproto(FormationProto.SET, this.onSet);
  }

  // --- What the server tells

  /** The formations of a login. */
  setFormationData(formations: CardFormation | null | undefined): void {
    this._formations = { ...formations };
    this._sent.clear();
    this.markCards();
  }

  notify(_route: string, { cardFormation }: Pick<CardData, 'cardFormation'>): void {
    if (!cardFormation) return;
    assign(this._formations, cardFormation);
    this.markCards();
  }

  private onSet({ rc, body }: Reply<typeof FormationProto.SET>): void {
    const type = body?.type as EFormationType;
    // A later one may be on its way already.
    if (this._sent.get(type) === body?.formations) this._sent.delete(type);
    this.markCards();
    if (!rc) this.emit(FormationEvent.SET, type);
  }

  /** Sect magic, spells and titles show in the attributes of those who fight. */
  private markCards(): void {
    const fighting = new Set(this.get(EFormationType.DEFAULT).map(({ uniqueId }) => uniqueId));
    for (const map of Object.values(cardStorage.cardMaps))
      map.forEach((card, uniqueId) => void (card.inFormation = fighting.has(uniqueId)));
    gmgr.get(EMgr.RED_POINT)?.refresh([...PAGE_DOTS, CardDot.CARDS]);
  }

  // --- Formations

  /** The key of a kind among the formations that the server sends. */
  _transKey(type: EFormationType): string {
    return String(type);
  }

  /** As it fights. For some kinds, that is the main formation until the player has saved one. */
  get(type: EFormationType): readonly FormationEntry[] {
    return readFormation(type, (each) => this.stored(each));
  }

  private stored(type: EFormationType): readonly FormationEntry[] {
    return this._sent.get(type) ?? this._formations[this._transKey(type)] ?? [];
  }

  /** False when nothing had to be saved or nothing could be sent. */
  set(type: EFormationType, formations: FormationEntry[]): boolean {
    if (!this.isNotEqualNew(type, formations) || !gnet.send(FormationProto.SET, { type, formations })) return false;
    this._sent.set(type, formations);
    this.markCards();
    return true;
  }

  /** Whether a save of this kind still waits for its reply. */
  isSaving(type: EFormationType): boolean {
    return this._sent.has(type);
  }

  /** Whether there is something to save, which there is while the main formation stands in for this kind. */
  isNotEqualNew(type: EFormationType, entries: readonly FormationEntry[]): boolean {
    return !this.isEqual(this.stored(type), entries);
  }

  /** The same cards on the same places, in whatever order. */
  isEqual(one: readonly FormationEntry[], other: readonly FormationEntry[]): boolean {
    const isIn = ({ position, uniqueId }: FormationEntry) =>
      other.some((entry) => entry.position === position && entry.uniqueId === uniqueId);
    return one.length === other.length && one.every(isIn);
  }

  exist_formations_line(uniqueId: string, type: EFormationType): boolean {
    return this.get(type).some((entry) => entry.uniqueId === uniqueId);
  }

  // --- Power

  /** As the formation screen shows it: of all teams, or of one, counted from 0. */
  ce(type: EFormationType, team?: number): number {
    const ofRole = Math.ceil((gmgr.get(EMgr.CE)?.user ?? 0) / FormationLength);
    const entries = this.get(type).filter(
      ({ position }) => team === undefined || Math.ceil(position / FormationLength) === team + 1,
    );
    return entries.reduce((sum, entry) => sum + (cardOf(entry) ? cardOf(entry)!.strictCe + ofRole : 0), 0);
  }

  /** The power of the cards as they enter battle, with all their skills and what a mode adds. */
  realCeOpt(type: EFormationType, options: CardOptions = {}): number {
    const cards = this.get(type).flatMap((entry) => cardOf(entry)?.cardItem ?? []);
    return gxls.getter.calcCardsCE(cards, { ...getRoleOpts(), ...getCardExtraOpts(), ...options });
  }

  /** Whether a place is free for which there is a card. */
  checkRed(type: EFormationType): boolean {
    const team = this.get(type).flatMap((entry) => cardOf(entry)?.id ?? []);
    const blocked = gxls.getter.getByIdAndName(EXlsName.FORMATION_TYPE, type)?.blockPosition?.length ?? 0;
    return (
      team.length < FormationLength - blocked && !!cardStorage.getCardMap().find((card) => !team.includes(card.id))
    );
  }

  // --- Formations that modes keep

  setOneFormationData(type: EFormationType, entries: FormationEntry[]): void {
    this.notify('', { cardFormation: { [this._transKey(type)]: entries } });
  }

  /** The groups of the sect war; one that is not there is empty. */
  setWarFormationData(groups: readonly { group: number; cards: FormationEntry[] }[]): void {
    const { WAR1, WAR8 } = EFormationType;
    for (let type = WAR1; type <= WAR8; type++)
      this.setOneFormationData(type, groups.find(({ group }) => group === type - WAR1 + 1)?.cards ?? []);
  }

  clearWarFormations(): void {
    this.setWarFormationData([]);
  }
}

export const formationMgr = new FormationManager();

/** Whether a card stands in a formation of these kinds; without kinds, in any that the formation screen lists. */
export function smCheckCardInWork(
  uniqueId: string,
  types: EFormationType | readonly EFormationType[] = formationInContentList().map(({ id }) => id),
): boolean {
  return [types].flat().some((type) => formationMgr.exist_formations_line(uniqueId, type));
}
