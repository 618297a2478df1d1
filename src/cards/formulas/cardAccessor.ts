import { cardIncrease, additionalToCard, getRoleAttrValue } from '@/battle/attributes/cardIncrease';
import type { GrowthOptions } from '@/battle/attributes/growthOptions';
import { BaseAttackConfig } from '@/battle/sim/kinds/baseAttackConfig';
import type { CardRecord, EffectConfig } from '@/battle/sim/terms/battleInput';
import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import type { CardRow } from '@/config/rows/cards';
import { EXlsName } from '@/config/xlsName';
import { addBaseAttr } from '@/core/math/attributes';

const { BASE_VALUE, POSITION_NUM } = BaseAttackConfig;

/** Which classes of a star a card has reached, by class; the classes count from 1. */
export type StarClasses = readonly (boolean | number | undefined)[];

/** Everything that makes a card in battle. Monsters are cards as well. */
export interface CardOptions extends GrowthOptions {
  lv?: number;
  star?: number;
  starClass?: StarClasses;
  /** The camp that a saint has chosen. */
  camp?: number;
  /** The star of its big skill, when that is not the card's own. */
  cardSkillStar?: number;
  /** Further skills. */
  skillIds?: readonly number[];
  /** Scales of single base attributes by key, and of all, in parts of 10000. */
  attrScales?: AttributeMap;
  rate?: number;

  position?: number;
  /** The hit points left from the previous battle. `hpPer` gives them as a share of the maximum instead. */
  curHp?: number;
  curMp?: number;
  hpPer?: number;
}

/** Every star below a card's own is complete. */
const ALL_CLASSES: StarClasses = [0, 1, 1, 1, 1];

/**
 * Turns a card and its growth into what battles take. The server computes the same, so the order of every product and
 * the place of every rounding are binding.
 */
export class Card extends TableAccessor {
  getCard(id: number, options: CardOptions, withRole = true): CardRecord {
    const card = this.calcCardAttr(id, options);
    this.getCardAdditional(card, options, withRole);
    this.fixCardOptions(card, options);
    return card;
  }

  /** The card alone, without what it wears. */
  calcCardAttr(id: number, options: CardOptions): CardRecord {
    const row = this.xlsMethod.getByIdAndName(EXlsName.CARD_BASE, id);
    if (!row) throw new Error(`none card ${id}`);
    const { lv = 0, star = 0, cardSkillStar, camp, position = 0 } = options;
    const baseAttr = this.calcBaseAttr(row, options);
    const skillConfigs = this.getCardSkillIds(row, options).map((skill) =>
      this.xlsMethod.parseSkillConfig(skill, { star, lv }),
    );
    skillConfigs.push(this.xlsMethod.parseSkillConfig(row.skill, { star: cardSkillStar || star, lv }));
    const { quality, career } = row;
    return {
      id,
      cardId: id,
      lv,
      star,
      skillConfigs,
      camp: camp || row.cardCamp,
      quality,
      career,
      baseAttr,
      opts: { position },
    };
  }

  /** Adds what the card wears and the player's systems give, and a sixth of the role's attributes. */
  getCardAdditional(card: CardRecord, options: CardOptions, withRole = true): void {
    const growth = this.growthOf(card, options);
    cardIncrease(this.xlsMethod, card, growth);
    if (withRole) addBaseAttr(card.baseAttr, getRoleAttrValue(this.xlsMethod, growth), 1 / POSITION_NUM);
  }

  getCardWearAttr(card: CardRecord, options: CardOptions): { effectConfigs: EffectConfig[]; baseAttr: AttributeMap } {
    return additionalToCard(this.xlsMethod, this.growthOf(card, options));
  }

  /** The card's camp is the chosen one already; most records of cards name none. */
  growthOf({ camp, career }: CardRecord, options: CardOptions): GrowthOptions {
    return { baseValue: BASE_VALUE, positionNum: POSITION_NUM, career, ...options, camp };
  }

  fixCardOptions(card: CardRecord, { hpPer, curHp, curMp }: CardOptions): void {
    card.opts.curHp = hpPer ? Math.ceil(hpPer * (card.baseAttr.hp ?? 0)) : curHp;
    card.opts.curMp = curMp;
  }

  calcBaseAttr(row: CardRow, { lv = 0, star = 0, starClass = [], attrScales, rate }: CardOptions): AttributeMap {
    const level = this.xlsMethod.getByIdAndName(EXlsName.CARD_LEVEL, lv);
    if (!level) throw configError('level', lv);
    const starRow = this.xlsMethod.getByIdAndName(EXlsName.CARD_STAR_NEW, star);
    if (!starRow) throw configError('star', star);

    const attributes: AttributeMap = { mp: row.initialMp };
    const overall = (rate || BASE_VALUE) / BASE_VALUE;
    for (const [id, value] of row.attr) {
      const name = this.xlsMethod.getAttrNameById(id);
      if (!name) continue;
      const factor = level.attr.find(([attribute]) => attribute === id)?.[1] || 1;
      const scale = (attrScales?.[name] ?? BASE_VALUE) / BASE_VALUE;
      const grown = (((factor * value) / BASE_VALUE) * starRow.attrRate) / BASE_VALUE;
      attributes[name] = (attributes[name] ?? 0) + Math.ceil(grown * scale * overall);
    }
    for (let passed = 1; passed <= star; passed++) {
      this.getUnlockStarAttr(passed, attributes, passed === star ? starClass : ALL_CLASSES);
    }
    return attributes;
  }

  getUnlockStarAttr(star: number, attributes: AttributeMap, classes: StarClasses): void {
    const row = this.xlsMethod.getByIdAndName(EXlsName.CARD_STAR_NEW, star);
    if (!row) return;
    const byClass = [undefined, row.starAttr1, row.starAttr2, row.starAttr3, row.starAttr4];
    classes.forEach((held, index) => {
      if (held) this.xlsMethod.addAttrsByXlsGoods(byClass[index], attributes);
    });
  }

  /** All skills but the big one. */
  getCardSkillIds(row: CardRow, { lv = 0, star = 0, camp, skillIds = [] }: CardOptions): number[] {
    const ofCamp = camp ? row.campBuff?.find(([chosen]) => chosen === camp)?.[1] : undefined;
    return [
      row.normal,
      ...(row.fit ? [row.fit] : []),
      ...this.getTalent(row.lvTalent, row.lvTalentUnlock, lv),
      ...this.getTalent(row.starTalent, row.starTalentUnlock, star),
      ...(ofCamp ? [ofCamp] : []),
      ...skillIds,
    ];
  }

  /** The talents whose requirement the value meets; where requirements run out, the last one goes on. */
  getTalent(cell: number[] | undefined, requirementCell: number[] | undefined, value: number): number[] {
    const requirements = this.xlsMethod.xlxItem2Array(requirementCell);
    return this.xlsMethod
      .xlxItem2Array(cell)
      .filter((_, index) => value >= (requirements[index] || requirements.at(-1) || 0));
  }

  getSMOneCardById(id: number): CardRow | undefined {
    return this.xlsMethod.getByIdAndName(EXlsName.CARD_BASE, id);
  }
}

function configError(kind: 'level' | 'star', value: number): Error {
  console.error(`calcBaseAttr ${kind} error`);
  return new Error(`none ${kind} ${value}`);
}

registerAccessor('Card', Card);

declare module '@/config/accessor' {
  interface Accessors extends Card {}
}
