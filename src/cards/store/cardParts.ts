import type { GrowthOptions } from '@/battle/attributes/growthOptions';
import type { BaseIncrease, SourceClass } from '@/battle/attributes/source';
import { QianNeng } from '@/battle/attributes/sources/cardSkills';
import { Equipment } from '@/battle/attributes/sources/equipment';
import { GouYu } from '@/battle/attributes/sources/gouYu';
import { Magic } from '@/battle/attributes/sources/magic';
import { NeiDan } from '@/battle/attributes/sources/neiDan';
import { Title } from '@/battle/attributes/sources/title';
import { XianShu } from '@/battle/attributes/sources/xianShu';
import { XiRang } from '@/battle/attributes/sources/xiRang';
import type { EffectConfig } from '@/battle/sim/terms/battleInput';
import { gxls } from '@/config/gxls';

/** Bit flags for the parts of a card that must be recomputed. */
export enum CardAttr_Dirty {
  BASE_DIRTY = 1 << 0,
  EQUIP_DIRTY = 1 << 1,
  TALENT_DIRTY = 1 << 2, // has no part of its own yet
  MAGIC_DIRTY = 1 << 3,
  XIANSHU_DIRTY = 1 << 4,
  TITLE_DIRTY = 1 << 5,
  XIRANG_DIRTY = 1 << 6,
  GOUYU_DIRTY = 1 << 7,
  NEIDAN_DIRTY = 1 << 8,
  QIANNENG_DIRTY = 1 << 9,
  FA_QI = 1 << 10, // skills alone
  ATTR_DIRTY = 1 << 11, // the sum and the power
  CE_DIRTY = (1 << 12) - 1, // everything
}

type Part = [bit: CardAttr_Dirty, source: SourceClass<BaseIncrease>];

/** These parts are added to a card's own attributes, in this order. */
export const wornParts: readonly Part[] = [
  [CardAttr_Dirty.EQUIP_DIRTY, Equipment],
  [CardAttr_Dirty.XIRANG_DIRTY, XiRang],
  [CardAttr_Dirty.GOUYU_DIRTY, GouYu],
  [CardAttr_Dirty.NEIDAN_DIRTY, NeiDan],
  [CardAttr_Dirty.QIANNENG_DIRTY, QianNeng],
];

/** These parts count only while the card is in a formation. */
export const formationParts: readonly Part[] = [
  [CardAttr_Dirty.MAGIC_DIRTY, Magic],
  [CardAttr_Dirty.XIANSHU_DIRTY, XianShu],
  [CardAttr_Dirty.TITLE_DIRTY, Title],
];

/** The skills that count in a card's power; its own ones do not. */
export const wornSkills = (growth: GrowthOptions): EffectConfig[] =>
  [XiRang, GouYu, NeiDan, QianNeng, Equipment].flatMap((Source) => new Source(gxls.getter, growth).skills);
