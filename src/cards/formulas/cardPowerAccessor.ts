import { type ActiveSuits, Equipment } from '@/battle/attributes/sources/equipment';
import { XiRang } from '@/battle/attributes/sources/xiRang';
import type { CardRecord, EffectConfig } from '@/battle/sim/terms/battleInput';
import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { EXlsName } from '@/config/xlsName';
import { BASE_VALUE } from '@/core/constants/numbers';
import type { EquipmentEntry, Slots, XiRangEntry } from '../gear/gearTypes';
import type { CardOptions } from './cardAccessor';

/** Combat power (CE) and scores, of cards and of what they wear. */
export class CardPower extends TableAccessor {
  calcCE(attributes: Readonly<AttributeMap>, skills: readonly (number | EffectConfig)[] = []): number {
    return skills.reduce<number>((sum, skill) => sum + this.powerOfSkill(skill), this.weigh(attributes, 'para'));
  }

  calcScore(attributes: Readonly<AttributeMap>): number {
    return this.weigh(attributes, 'score');
  }

  weigh(attributes: Readonly<AttributeMap>, weight: 'para' | 'score'): number {
    let sum = 0;
    for (const [name, value] of Object.entries(attributes)) {
      const factor = this.xlsMethod.getByIdAndName(EXlsName.POWER_CALCULATE, name)?.[weight];
      if (value && factor) sum += Math.ceil((factor * value) / BASE_VALUE);
    }
    return sum;
  }

  powerOfSkill(skill: number | EffectConfig): number {
    const { id, ce } = typeof skill === 'number' ? this.xlsMethod.parseSkillConfig(skill) : skill;
    return ce || Number(this.xlsMethod.getByIdAndName(EXlsName.SKILLS_EXT, id)?.ce ?? 0);
  }

  /** Sums the combat power of cards that are already built for battle. */
  calcICardsCE(cards: readonly Pick<CardRecord, 'id' | 'baseAttr' | 'skillConfigs'>[]): number {
    return cards.reduce(
      (sum, { id, baseAttr, skillConfigs }) => (id ? sum + this.calcCE(baseAttr, skillConfigs) : sum),
      0,
    );
  }

  /** Sums the combat power of cards given as server records. */
  calcCardsCE(cards: readonly (CardOptions & { id?: number })[], extra: CardOptions = {}): number {
    return this.calcICardsCE(
      cards.flatMap((card) => (card.id ? [this.xlsMethod.getCard(card.id, { ...card, ...extra, position: 0 })] : [])),
    );
  }

  calcEquipmentCE(equipment: Slots<EquipmentEntry>): number {
    return this.calcScore(this.getEquipmentAttr(equipment));
  }

  calcXiRangCE(xiRang: Slots<XiRangEntry>): number {
    return this.calcScore(new XiRang(this.xlsMethod, { xiRang }).attrValue);
  }

  getEquipmentAttr(equipment: Slots<EquipmentEntry>): AttributeMap {
    return new Equipment(this.xlsMethod, { equipment }).attrValue;
  }

  /** Returns the equipment's attributes without suits and weapon talents. */
  getEquipmentOriginAttr(equipment: Slots<EquipmentEntry>): AttributeMap {
    return new Equipment(this.xlsMethod, { equipment }).calcEquipmentAttr(equipment, false);
  }

  getEquipmentActiveSuit(equipment: Slots<EquipmentEntry>): ActiveSuits {
    return new Equipment(this.xlsMethod, { equipment }).getEquipmentActiveSuit(equipment);
  }
}

registerAccessor('CardPower', CardPower);

declare module '@/config/accessor' {
  interface Accessors extends CardPower {}
}
