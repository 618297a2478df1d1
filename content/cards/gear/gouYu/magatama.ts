import { EAttrName as Attr } from '@/battle/sim/terms/attrName';
import type { GouYuParams, GouYuRow, GouYuSkillRow } from '@/cards/gear/gearRows';
import type { AttributeCell } from '@/config/rows/cards';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EBagUseType } from '@/items/itemTypes';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { idsOf } from '../../../ids';
import { items } from '../../../items/items';
import { goods } from '../../../items/shops/define';
import { foundAt } from '../../../items/sources';
import { range, roughly } from '../../../numbers';
import { layer, layers, links, tab } from '../../../shell/link';
import { addTo, t, table } from '../../../table';
import { attributeId } from '../../attributes';
import { effects, grantedSkills } from '../grantedSkills';
import { JADE, STONES } from '../materials';
import { joined } from '../names';

const id = idsOf('gear');
export const POWDER = id(60001);
export const MOON_DEW = id(60002);
export const SUN_SPARK = id(60003);
export const WAKING_STONE = id(60004);
export const POUCH = id(60005);
const STARS = range(1, 5);
const TOP_LEVEL = 30;
const TREASURY = 3044;

const cell = (...pairs: [attr: string, value: number][]): AttributeCell =>
  pairs.map(([attr, value]) => [attributeId(attr), value]);

export const magatamaKinds = [
  { type: 1, name: t('风', 'Wind'), attr: cell([Attr.ATTACK, 20], [Attr.M_DEF, 10]) },
  { type: 2, name: t('火', 'Fire'), attr: cell([Attr.ATTACK, 24], [Attr.HP, 60]) },
  { type: 3, name: t('水', 'Water'), attr: cell([Attr.HP, 180], [Attr.M_DEF, 16]) },
  { type: 4, name: t('地', 'Earth'), attr: cell([Attr.HP, 180], [Attr.DEF, 16]) },
];

export const magatamaOf = (star: number, kind: number): number => id(60100 + 10 * star + kind);

const pieces = STARS.flatMap((star) =>
  magatamaKinds.map((kind) => {
    const quenching: Partial<GouYuRow> = { awakeSpend: [[WAKING_STONE, 5]], yinSpend: [[MOON_DEW, 3]], yangSpend: [[SUN_SPARK, 3]] };
    const row: GouYuRow = {
      id: magatamaOf(star, kind.type), star, type: kind.type,
      attr: kind.attr.map(([attr, value]) => [attr, roughly(value * 1.9 ** (star - 1))]),
      ...(star === STARS.length && quenching),
    };
    return { row, kind };
  }),
); // prettier-ignore

const [OFFENCE, DEFENCE, SUPPORT] = [1, 2, 3];

/** Every two kinds make a pair. */
const pairs = [
  { number: 0, kinds: [1, 1], show: DEFENCE, name: t('无踪', 'Gale'), icon: 'whirlwind', effect: effects.mist },
  { number: 1, kinds: [1, 2], show: OFFENCE, name: t('燎原', 'Wildfire'), icon: 'fire-ring', effect: effects.frenzy },
  { number: 2, kinds: [1, 3], show: OFFENCE, name: t('惊涛', 'Tempest'), icon: 'big-wave', effect: effects.opener },
  { number: 3, kinds: [1, 4], show: OFFENCE, name: t('飞沙', 'Sandstorm'), icon: 'dust-cloud', effect: effects.finisher },
  { number: 4, kinds: [2, 2], show: OFFENCE, name: t('焚天', 'Inferno'), icon: 'flame', effect: effects.heavy },
  { number: 5, kinds: [2, 3], show: SUPPORT, name: t('既济', 'Steam'), icon: 'swirl-ring', effect: effects.temper },
  { number: 6, kinds: [2, 4], show: DEFENCE, name: t('熔甲', 'Obsidian'), icon: 'volcano', effect: effects.shell },
  { number: 7, kinds: [3, 3], show: SUPPORT, name: t('甘霖', 'Rainfall'), icon: 'droplets', effect: effects.mercy },
  { number: 8, kinds: [3, 4], show: SUPPORT, name: t('润物', 'Wellspring'), icon: 'plant-roots', effect: effects.mending },
  { number: 9, kinds: [4, 4], show: DEFENCE, name: t('不动', 'Mountain'), icon: 'mountains', effect: effects.guard },
] as const; // prettier-ignore

const sides = [
  { prefix: '', colour: 'jade', bonus: 0 },
  { prefix: t('阴·', 'Yin '), colour: 'violet', bonus: 2 },
  { prefix: t('阳·', 'Yang '), colour: 'gold', bonus: 3 },
];

const pairRows = STARS.flatMap((star) =>
  pairs.map((pair) => {
    const [skill, yin, yang] = range(id(61000 + 1000 * star + 10 * pair.number), 3);
    const row: GouYuSkillRow = { id: 100 * star + pair.number, star, type: pair.number + 1, active: [[...pair.kinds]], show: pair.show, skill, yin, yang };
    return { row, pair };
  }),
); // prettier-ignore

/** Yin quenches towards defence and yang towards offence, so the stronger yang skill has its price. */
const params: Omit<GouYuParams, 'gouYuUnlockSlots'> & { gouYuUnlockSlots: [number[]] } = {
  gouYuUnlockCard: 6,
  gouYuUnlockSlots: [[0, 2, 6, 10, 15, 20]],
  compound: 5,
  transform: 2,
  starMax: STARS.length,
  changeRate: [[1, 4000], [2, 10000]],
  refineYin: cell([Attr.HP_PER, 500], [Attr.HARM_DECR, 300], [Attr.TENACITY_PER, 500], [Attr.MISS_PER, 300], [Attr.DEF_PER, 600], [Attr.M_DEF_PER, 600]),
  refineYang: cell([Attr.ATTACK_PER, 300], [Attr.HARM_INCR, 200], [Attr.CRITICAL_PER, 300], [Attr.HIT_PER, 400], [Attr.CRITICAL_INCR, 600], [Attr.SKILL_INCR, 300]),
}; // prettier-ignore

const type = EBagType.MATERIAL;
const develop = { key: 'lyGouYuDevelop', level: 48 };

export default [
  table(EXlsName.GOU_YU_BASE, pieces.map(({ row }) => row), { awakeSpend: EXlsName.GLOBAL_ITEM, yinSpend: EXlsName.GLOBAL_ITEM, yangSpend: EXlsName.GLOBAL_ITEM }),
  table(EXlsName.GOU_YU_SKILL, pairRows.map(({ row }) => row), { skill: EXlsName.SKILLS_EXT, yin: EXlsName.SKILLS_EXT, yang: EXlsName.SKILLS_EXT }),
  table(EXlsName.GOU_YU_PARA, Object.entries(params).map(([key, content]) => ({ id: key, content }))),
  table(
    EXlsName.GOU_YU_SLOT_LEVEL,
    range(0, TOP_LEVEL + 1).map((level) => ({
      id: level,
      attr: cell([Attr.ATTACK, 15 * level], [Attr.HP, 120 * level], [Attr.DEF, 8 * level], [Attr.M_DEF, 8 * level]),
      ...(level < TOP_LEVEL && { levelSpend: [[POWDER, 5 + 3 * level], [STONES, 2000 * (level + 1)]] satisfies Goods[] }),
    })),
    { levelSpend: EXlsName.GLOBAL_ITEM },
  ),
  ...grantedSkills(
    pairRows.flatMap(({ row, pair }) =>
      sides.map(({ prefix, colour, bonus }, side) => ({
        id: row.skill + side, name: joined(prefix, pair.name), icon: `${pair.icon}.${colour}`, features: t('勾玉', 'Magatama'),
        effect: pair.effect, strength: row.star + bonus,
      })),
    ),
  ),
  ...items([
    ...pieces.map(({ row, kind }) => ({
      id: row.id, type: EBagType.GOU_YU, quality: row.star + 1, star: row.star, icon: `magatama_${kind.type}`,
      sellPrice: [[STONES, 200 * 4 ** (row.star - 1)]] satisfies Goods[],
      name: joined(kind.name, t('之勾玉', ' magatama')),
      desc: t('两枚勾玉同槽而居，便生共鸣。', 'Two magatama in one slot resound as a pair and grant a skill.'),
    })),
    { id: POWDER, type, quality: 3, icon: 'powder.jade', name: t('玉屑', 'Jade dust'), desc: t('提升勾玉等级所用。', "Raises a card's magatama level.") },
    { id: MOON_DEW, type, quality: 5, icon: 'moon.violet', name: t('太阴精', 'Moon essence'), desc: t('将勾玉向阴淬炼。', 'Quenches a magatama towards yin.') },
    { id: SUN_SPARK, type, quality: 5, icon: 'sun.gold', name: t('太阳精', 'Sun essence'), desc: t('将勾玉向阳淬炼。', 'Quenches a magatama towards yang.') },
    { id: WAKING_STONE, type, quality: 6, icon: 'yin-yang', name: t('两仪石', 'Stone of two forms'), desc: t('唤醒五星勾玉的阴阳。', 'Awakens yin or yang in a five-star magatama.') },
    { id: POUCH, type: EBagType.PROP, quality: 4, icon: 'swap-bag.jade', effect: EBagUseType.RANDOM_GIFT, effectPara: POUCH, name: t('勾玉锦囊', 'Magatama pouch'), desc: t('内有一枚一至三星勾玉。', 'It holds a magatama of one to three stars.') },
  ]),
  table(EXlsName.GLOBAL_REWARD, [{ id: POUCH, reward: pieces.filter(({ row }) => row.star <= 3).map(({ row }): Goods => [row.id, 1, [12, 9, 4][row.star - 1]]) }]),
  addTo(EXlsName.GLOBAL_ITEM, pieces.filter(({ row }) => row.star <= 3).map(({ row }) => ({ id: row.id, itemsLink: [POUCH] }))),
  foundAt(TREASURY, pieces.filter(({ row }) => row.star <= 3).map(({ row }) => row.id)),
  foundAt('lyGouYuDevelop', pieces.filter(({ row }) => row.star > 1).map(({ row }) => row.id)),
  ...goods(
    EShopId.SHOP11,
    id,
    [[60000, [POUCH, 1], [JADE, 40]], [60001, [POWDER, 20], [STONES, 8000]], [60002, [WAKING_STONE, 1], [JADE, 100]], [60003, [MOON_DEW, 3], [JADE, 50]], [60004, [SUN_SPARK, 3], [JADE, 50]]],
    { maxNum: 10, refreshType: EShopRefreshType.DAY },
  ),
  ...links([
    {
      id: 7350, key: 'lyGouYuMain', opening: { id: 28, icon: 'yin-yang', name: t('勾玉', 'Magatama'), desc: t('两玉相合，自生妙法。', 'Two halves make a skill.'), door: ['lySMMain', null, t('高星神魔的身旁多了勾玉。凑成一对，就多一个技能。', 'Cards with many stars can wear magatama. Each pair grants a skill.')] }, param: '?', name: t('勾玉', 'Magatama'), level: 48,
      rule: t('六星神魔可佩戴勾玉。提升勾玉等级可获得属性，并依次开启六个位置。\n同槽两枚勾玉共鸣出一项技能，星级取两者较低者；同为阴或同为阳时技能更强。\n各槽的组合不可重复。', 'Cards of six stars wear magatama. The magatama level adds attributes and opens the six positions in turn.\nTwo pieces in one slot grant a skill of the lower star, and a stronger one if both are yin or both are yang.\nNo two slots may hold the same pair.'),
    },
    { ...develop, id: 4027, name: t('升星', 'Raise star'), param: tab(0) },
    { ...develop, id: 4028, name: t('转换', 'Transform'), param: tab(1) },
    { ...develop, id: 4029, name: t('淬炼', 'Quench'), param: tab(2) },
  ]),
  layers([layer('lyGouYuMain', 7350), layer('lyGouYuDevelop', [4027, 4028, 4029])]),
]; // prettier-ignore
