import { EAttrName as Attr } from '@/battle/sim/terms/attrName';
import { EJmMagicId } from '@/battle/attributes/sources/magic';
import { ECareerType } from '@/cards/cardTypes';
import { EXlsName } from '@/config/xlsName';
import type { Goods } from '@/config/tables';
import { EResourceId } from '@/core/constants/goods';
import type { SectMagicLevelRow } from '@/sect/sectRows';
import { attributeId } from '../../cards/attributes';
import { idsOf } from '../../ids';
import { range } from '../../numbers';
import { parameters } from '../../parameters';
import { t, table } from '../../table';

const id = idsOf('sect');
const MERIT = 211;
const TOP_LEVEL = 30;

/** Four steps raise these in every magic; the last two are the magic's own. */
const COMMON = [Attr.ATTACK, Attr.HP, Attr.DEF, Attr.M_DEF];

const magics = [
  {
    id: EJmMagicId.SHU_LING, career: ECareerType.XUAN_SHU, own: [Attr.DIZZINESS_INCR, Attr.HIT_PER],
    name: t('术灵阵', 'Art of the fox'), desc: t('月下结印，灵狐引路。强化控制型神魔。', 'The fox leads whoever draws her sign by moonlight. Strengthens control cards.'),
  },
  {
    id: EJmMagicId.WU_LING, career: ECareerType.MAN_WU, own: [Attr.CRITICAL_PER, Attr.HARM_INCR],
    name: t('武灵阵', 'Art of the tiger'), desc: t('鼓声如雷，白虎出林。强化输出型神魔。', 'Drums like thunder, and the tiger leaves the wood. Strengthens attack cards.'),
  },
  {
    id: EJmMagicId.XUAN_JIA, career: ECareerType.TIE_JIA, own: [Attr.TENACITY_PER, Attr.HARM_DECR],
    name: t('玄甲阵', 'Art of the tortoise'), desc: t('龟甲为盾，万击不移。强化防御型神魔。', 'Behind the tortoise\'s shell no blow is felt. Strengthens defence cards.'),
  },
  {
    id: EJmMagicId.XUAN_JI, career: ECareerType.FU_ZHU, own: [Attr.TREAT_INCR, Attr.MISS_PER],
    name: t('玄机阵', 'Art of the crane'), desc: t('仙鹤衔芝，枯木逢春。强化辅助型神魔。', 'The crane brings the herb that wakes dead wood. Strengthens support cards.'),
  },
]; // prettier-ignore

const attributesOf = (own: readonly string[]) => [...COMMON, ...own];

/** At the first level; later ones grow faster than the level. */
const COMMON_VALUES = [14, 110, 7, 7];
const OWN_VALUE = 25;
const valuesAt = (lv: number) => [
  ...COMMON_VALUES.map((first) => Math.round((first * lv * (lv + 10)) / 11)),
  OWN_VALUE * lv,
  OWN_VALUE * lv,
];

const costsAt = (lv: number, [item, num]: Goods): Goods[] => range(1, 6).map((): Goods => [item, num * lv]);

export default table(
  EXlsName.JIE_MENG_MAGIC,
  magics.map((magic) => ({
    id: magic.id,
    career: magic.career,
    attribute: [attributesOf(magic.own).map(attributeId)],
    isPer: [attributesOf(magic.own).map((attribute) => (COMMON.includes(attribute as never) ? 0 : 1))],
    txtDesc: id(100 + magic.id),
    level: TOP_LEVEL,
  })),
  { txtDesc: EXlsName.TXT_DESC },
);

export const names = table(
  EXlsName.TXT_DESC,
  magics.map((magic) => ({ id: id(100 + magic.id), name: magic.name, desc: magic.desc })),
);

export const levels = table(
  EXlsName.JIE_MENG_MAGIC_LV,
  range(1, TOP_LEVEL).map((lv): SectMagicLevelRow => ({
    id: lv,
    spend1: costsAt(lv, [EResourceId.XIAN_SHI, 1000]),
    spend2: costsAt(lv, [MERIT, 6]),
    ...Object.fromEntries(magics.map((magic) => [`magic${magic.id}`, [valuesAt(lv)]])),
  })),
  { spend1: EXlsName.GLOBAL_ITEM, spend2: EXlsName.GLOBAL_ITEM },
);

export const reset = parameters({
  jmMagicFirstReset: [[EResourceId.XIAN_SHI, 10_000]],
  jmMagicInitReset: [[10, EResourceId.XIAN_YU, 100]],
  jmMagicResetInc: [[EResourceId.XIAN_YU, 2]],
  jmMagicReturn1: 0.5,
  jmMagicReturn2: 1,
});
