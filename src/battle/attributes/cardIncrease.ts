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
 * The bonus sources for cards, then those for the role. Their order decides the order of a card's skills and affects
 * battle results. Add a source by pushing its class.
 */
export const cardSources: SourceClass[] = [Equipment, XiRang, GouYu, LingBao, Magic, XianShu, Title, QianNeng, NeiDan];
const roleSources: SourceClass[] = [XianShu, DanYao, ShenQi, LingBao, Clothes, Plat];

/** The bonus attributes and skills that a card gets from all sources. */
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

/**
 * Applies all bonuses to the card. Percentages of the four primary attributes multiply the sum; other percentages are
 * attributes in their own right.
 */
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

/** The role's attributes with percentages applied. `withPercentages` also includes the percentages in the result. */
export function getRoleAttrValue(xls: Accessors, options: GrowthOptions, withPercentages = false): AttributeMap {
  const sum = new Role(xls, options).attrValue;
  for (const Source of roleSources) addBaseAttr(sum, new Source(xls, options).roleAttrValue);
  const { attrValue, attrPer } = xls.splitBaseAttr(sum);
  multiBaseAttr(attrValue, attrPer, options.baseValue);
  return withPercentages ? { ...attrValue, ...attrPer } : attrValue;
}
