import type { Accessors } from '@/config/accessor';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { addBaseAttr, multiBaseAttr } from '@/core/math/attributes';
import { CARD_BASE_ATTR_PER } from '../sim/terms/attrName';
import type { CardRecord, EffectConfig } from '../sim/terms/battleInput';
import type { GrowthOptions } from './growthOptions';
import type { BaseIncrease, SourceClass } from './source';
import { QianNeng } from './sources/cardSkills';
import { Equipment } from './sources/equipment';
import { GouYu } from './sources/gouYu';
import { LingBao } from './sources/lingBao';
import { Magic } from './sources/magic';
import { NeiDan } from './sources/neiDan';
import { DanYao, Role } from './sources/role';
import { ShenQi } from './sources/shenQi';
import { Clothes, Plat } from './sources/skins';
import { Title } from './sources/title';
import { XianShu } from './sources/xianShu';
import { XiRang } from './sources/xiRang';

/**
 * Whose attributes and skills every card gets, and whose attributes the role gets. The order is that of the cards' skills
 * and binding; a further source joins by pushing its class.
 */
export const cardSources: SourceClass[] = [Equipment, XiRang, GouYu, LingBao, Magic, XianShu, Title, QianNeng, NeiDan];
export const roleSources: SourceClass[] = [XianShu, DanYao, ShenQi, LingBao, Clothes, Plat];

/** What a card gets beyond its own attributes and skills. */
export function additionalToCard(
  xls: Accessors,
  options: GrowthOptions,
): { effectConfigs: EffectConfig[]; baseAttr: AttributeMap } {
  const baseAttr: AttributeMap = { ...options.attr };
  const effectConfigs: EffectConfig[] = [];
  for (const Source of cardSources) {
    const source: BaseIncrease = new Source(xls, options);
    addBaseAttr(baseAttr, source.attrValue);
    effectConfigs.push(...source.skills);
  }
  return { effectConfigs, baseAttr };
}

/** Adds it all to the card. Percentages of the four primary attributes act on the sum, all others are attributes themselves. */
export function cardIncrease(
  xls: Accessors,
  card: Pick<CardRecord, 'baseAttr' | 'skillConfigs'>,
  options: GrowthOptions,
): void {
  const { effectConfigs, baseAttr } = additionalToCard(xls, options);
  card.skillConfigs.push(...effectConfigs);
  const percentages: AttributeMap = {};
  for (const key of CARD_BASE_ATTR_PER) {
    percentages[key] = baseAttr[key] ?? 0;
    delete baseAttr[key];
  }
  addBaseAttr(card.baseAttr, baseAttr);
  multiBaseAttr(card.baseAttr, percentages, options.baseValue);
}

/** The attributes of the player's role, percentages applied; with the flag, those are listed as well. */
export function getRoleAttrValue(xls: Accessors, options: GrowthOptions, withPercentages = false): AttributeMap {
  const sum = new Role(xls, options).attrValue;
  for (const Source of roleSources) addBaseAttr(sum, new Source(xls, options).roleAttrValue);
  const { attrValue, attrPer } = xls.splitBaseAttr(sum);
  multiBaseAttr(attrValue, attrPer, options.baseValue);
  return withPercentages ? { ...attrValue, ...attrPer } : attrValue;
}
