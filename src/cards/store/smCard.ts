import type { GrowthOptions, PlayerGrowth } from '@/battle/attributes/growthOptions';
import { getCardExtraOpts } from '@/battle/attributes/playerGrowth';
import { CARD_BASE_ATTR_PER } from '@/battle/sim/terms/attrName';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { gxls } from '@/config/gxls';
import type { CardRow } from '@/config/rows/cards';
import { assign, clone, mixins } from '@/core/data/objects';
import { gd } from '@/core/data/gd';
import { addBaseAttr, multiBaseAttr } from '@/core/math/attributes';
import { CAMPTYPE, EFormationAssistType } from '../cardTypes';
import { withSharedEquipment } from '../gear/equipment/slotRules';
import { type EquipmentEntry, GOU_YU_ITEMS, GOU_YU_SLOTS, type GouYuRecord, type Slots } from '../gear/gearTypes';
import { type CardItem, type FullCardItem, withDefaults } from './cardItem';
import { CardAttr_Dirty, formationParts, wornParts, wornSkills } from './cardParts';

/** The level and gear that cards in a resonance slot take on. */
export interface Resonance {
  readonly lv: number;
  readonly equipment: Slots<EquipmentEntry>;
}

/** A card's interface to the store that holds it. A display-only card needs none. */
export interface CardHome {
  readonly resonance: Resonance;
  clearBindResonateCard(uniqueId: string): void;
  resetTryoutCard(uniqueId: string): void;
}

/** Fields that a push replaces, and what each makes stale. */
const dirtyByField: { [Field in keyof CardItem]?: CardAttr_Dirty | 0 } = {
  star: CardAttr_Dirty.BASE_DIRTY,
  lv: CardAttr_Dirty.BASE_DIRTY,
  starClass: CardAttr_Dirty.BASE_DIRTY,
  id: CardAttr_Dirty.CE_DIRTY,
  // Spells favour single camps.
  camp: CardAttr_Dirty.XIANSHU_DIRTY,
  isLock: 0,
  equipment: CardAttr_Dirty.EQUIP_DIRTY,
  faQi: CardAttr_Dirty.FA_QI,
  xiRang: CardAttr_Dirty.XIRANG_DIRTY,
  neiDan: CardAttr_Dirty.NEIDAN_DIRTY,
  qianNeng: CardAttr_Dirty.QIANNENG_DIRTY,
  resonateCard: 0,
  expiredTs: 0,
  fightNum: 0,
};

/** A card: the server's record, with the attributes and the power that screens show. They are computed when they are read. */
export class SMCard {
  /** On an owned card, this is the unique id of the trial card that mirrors it. */
  bindResonateCard = '';

  private _item!: FullCardItem;
  private _dirty = 0;
  private readonly _parts = new Map<CardAttr_Dirty, AttributeMap>();
  private _attr: AttributeMap = {};
  private _ce = 0;
  private _isResonance = false;
  private _inFormation = false;

  constructor(
    record: CardItem,
    private readonly _home?: CardHome,
    /** Supplies the owner's growth, which counts in a formation. The realm passes that of the player it is serving. */
    private readonly _ownerGrowth: () => PlayerGrowth = getCardExtraOpts,
  ) {
    this.init(record);
  }

  init(record: CardItem): void {
    this._item = withDefaults(record);
    this.bindResonateCard = '';
    this._inFormation = false;
    this.dirty = CardAttr_Dirty.CE_DIRTY;
  }

  get uniqueId(): string {
    return this._item.uniqueId;
  }
  get id(): number {
    return this._item.id;
  }
  get star(): number {
    return this._item.star;
  }
  get starClass(): FullCardItem['starClass'] {
    return this._item.starClass;
  }
  get isLock(): boolean {
    return this._item.isLock;
  }
  get source(): EFormationAssistType {
    return this._item.source;
  }
  get faQi(): FullCardItem['faQi'] {
    return this._item.faQi;
  }
  get xiRang(): FullCardItem['xiRang'] {
    return this._item.xiRang;
  }
  get gouYu(): GouYuRecord {
    return this._item.gouYu;
  }
  get neiDan(): FullCardItem['neiDan'] {
    return this._item.neiDan;
  }
  get qianNeng(): FullCardItem['qianNeng'] {
    return this._item.qianNeng;
  }
  get resonateCard(): string | undefined {
    return this._item.resonateCard;
  }
  get expiredTs(): number | undefined {
    return this._item.expiredTs;
  }
  get fightNum(): number {
    return this._item.fightNum;
  }

  /** A card that the tables do not know has no camp, no career and no attributes. */
  private get row(): CardRow | undefined {
    return gxls.getter.getSMOneCardById(this.id);
  }
  get camp(): CAMPTYPE {
    return this.row?.cardCamp ?? CAMPTYPE.NONE;
  }
  /** The camp that a saint has chosen, or none. */
  get subCamp(): CAMPTYPE {
    return this._item.camp;
  }
  get career(): number {
    return this.row?.career ?? 0;
  }
  get maxStar(): number {
    return this.row?.maxStar ?? 0;
  }

  /** The level that counts; in a resonance slot that is not the card's own. */
  get lv(): number {
    return this._resonance?.lv ?? this.realLv;
  }
  get equipment(): Slots<EquipmentEntry> {
    const shared = this._resonance?.equipment;
    return shared ? withSharedEquipment(this.realEquipment, shared) : this.realEquipment;
  }
  get realLv(): number {
    return this._item.lv;
  }
  get realEquipment(): Slots<EquipmentEntry> {
    return this._item.equipment;
  }
  private get _resonance(): Resonance | undefined {
    return this._isResonance ? this._home?.resonance : undefined;
  }

  get isResonance(): boolean {
    return this._isResonance;
  }
  set isResonance(value: boolean) {
    if (this._isResonance !== value) this.dirty = CardAttr_Dirty.BASE_DIRTY | CardAttr_Dirty.EQUIP_DIRTY;
    this._isResonance = value;
  }

  /** Sect magic, spells and titles count in the card's attributes only while this is true. */
  get inFormation(): boolean {
    return this._inFormation;
  }
  set inFormation(value: boolean) {
    if (this._inFormation !== value) for (const [bit] of formationParts) this.dirty = bit;
    this._inFormation = value;
  }

  /** Whether it is on trial and can still fight. */
  get validResonateCard(): boolean {
    return this.source === EFormationAssistType.TRYOUT && (this.expiredTs ?? 0) > gd.sysTs && this.fightNum > 0;
  }

  get dirty(): number {
    return this._dirty;
  }
  /** Adds to what is stale. */
  set dirty(bits: number) {
    if (bits) this._dirty |= bits | CardAttr_Dirty.ATTR_DIRTY;
  }

  get attr(): Readonly<AttributeMap> {
    this.updateAttr();
    return this._attr;
  }
  get gouYuAttr(): Readonly<AttributeMap> {
    this.updateAttr();
    return this._parts.get(CardAttr_Dirty.GOUYU_DIRTY) ?? {};
  }
  get ce(): number {
    this.updateAttr();
    return this._ce;
  }
  /** The card's contribution to the power of a formation. */
  get strictCe(): number {
    return this.ce;
  }

  /** A record of the card as it counts, for battles and for copies; it may be changed. */
  get cardItem(): FullCardItem {
    return clone({ ...this._item, lv: this.lv, equipment: this.equipment as FullCardItem['equipment'] });
  }
  /** The same with its own level and gear. */
  get originData(): FullCardItem {
    return clone(this._item);
  }

  /** Takes over what a push has changed. */
  notify(change: Partial<CardItem>): void {
    const { resonateCard, gouYu } = change;
    if (resonateCard && resonateCard !== this.resonateCard) {
      if (this.resonateCard) this._home?.clearBindResonateCard(this.resonateCard);
      this._item.resonateCard = resonateCard;
      this._home?.resetTryoutCard(this.uniqueId);
      return;
    }
    for (const [field, bits] of Object.entries(dirtyByField)) {
      const value = change[field as keyof CardItem];
      if (value === undefined) continue;
      assign(this._item, { [field]: value });
      this.dirty = bits;
    }
    if (gouYu) this._mergeGouYu(gouYu);
    if (this.bindResonateCard) this._home?.resetTryoutCard(this.bindResonateCard);
  }

  /** An empty slot is emptied; a piece that is neither yin nor yang loses what being so gave it. */
  private _mergeGouYu(change: Partial<GouYuRecord>): void {
    for (const slot of GOU_YU_SLOTS) {
      const changed = change[slot];
      if (changed && !Object.keys(changed).length) this.gouYu[slot] = {};
      for (const item of GOU_YU_ITEMS) if (changed?.[item]?.type === 0) delete this.gouYu[slot][item]?.attr;
    }
    mixins(change, this.gouYu);
    this.dirty = CardAttr_Dirty.GOUYU_DIRTY;
  }

  updateAttr(): void {
    if (!this._dirty) return;
    const growth = this._growth;
    const { row, lv, star, starClass } = this;
    const isStale = (bit: CardAttr_Dirty) => (this._dirty & bit) !== 0;
    if (isStale(CardAttr_Dirty.BASE_DIRTY)) {
      this._parts.set(CardAttr_Dirty.BASE_DIRTY, row ? gxls.getter.calcBaseAttr(row, { lv, star, starClass }) : {});
    }
    for (const [bit, Source] of this._addedParts) {
      if (isStale(bit)) this._parts.set(bit, new Source(gxls.getter, growth).attrValue);
    }
    this._dirty = 0;
    this._updateCE(growth);
  }

  /** The sum with its percentages applied, as in battle but without the role's share. Screens show the percentages too. */
  private _updateCE(growth: GrowthOptions): void {
    this._attr = { ...this._parts.get(CardAttr_Dirty.BASE_DIRTY) };
    for (const [bit] of this._addedParts) addBaseAttr(this._attr, this._parts.get(bit) ?? {});
    const percentages = Object.fromEntries(CARD_BASE_ATTR_PER.map((key) => [key, this._attr[key] ?? 0]));
    multiBaseAttr(this._attr, percentages);
    this._ce = gxls.getter.calcCE(this._attr, wornSkills(growth));
  }

  private get _addedParts(): typeof wornParts {
    return this.inFormation ? [...wornParts, ...formationParts] : wornParts;
  }

  private get _growth(): GrowthOptions {
    const { equipment, faQi, xiRang, gouYu, neiDan, qianNeng, camp, subCamp, career } = this;
    const ofOwner = this.inFormation ? this._ownerGrowth() : {};
    return { ...ofOwner, equipment, faQi, xiRang, gouYu, neiDan, qianNeng, camp: subCamp || camp, career };
  }
}
