import { EAttrName as Attr } from '@/battle/sim/terms/attrName';
import type { XiRangRow } from '@/cards/gear/gearRows';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EShopId } from '@/items/shop/shopTypes';
import { idsOf } from '../../../ids';
import { items } from '../../../items/items';
import { type GoodContent, goods } from '../../../items/shops/define';
import { parameters } from '../../../parameters';
import { layer, layers, links } from '../../../shell/link';
import { t, table } from '../../../table';
import { attributeId } from '../../attributes';
import { effects, grantedSkills } from '../grantedSkills';
import { JADE, STONES } from '../materials';
import { joined } from '../names';

const id = idsOf('gear');
export const [DEW, STAKE, SPADE] = [id(50001), id(50002), id(50003)];

const grades = [
  { quality: 4, name: t('灵·', ''), colour: 'violet', scale: 1, passiveNum: 0, price: [STONES, 20000], weight: 3, firstGood: 50003 },
  { quality: 5, name: t('仙·', 'Fine '), colour: 'gold', scale: 2, passiveNum: 2, price: [JADE, 200], weight: 2, firstGood: 50019 },
  { quality: 6, name: t('神·', 'Holy '), colour: 'ember', scale: 4, passiveNum: 4, price: [JADE, 800], weight: 1, firstGood: 50035 },
] as const; // prettier-ignore

/** Sixteen kinds, one for each slot that a card can have. */
const kinds = [
  { number: 1, name: t('锐金', 'Ore'), icon: 'ore', attr: Attr.ATTACK, value: 120 },
  { number: 2, name: t('沃土', 'Loam'), icon: 'ground-sprout', attr: Attr.HP, value: 1000 },
  { number: 3, name: t('磐石', 'Rock'), icon: 'stone-pile', attr: Attr.DEF, value: 90 },
  { number: 4, name: t('晶砂', 'Quartz'), icon: 'crystal-growth', attr: Attr.M_DEF, value: 90 },
  { number: 5, name: t('明尘', 'Dust'), icon: 'dust-cloud', attr: Attr.HIT_PER, value: 150 },
  { number: 6, name: t('流沙', 'Sand'), icon: 'powder', attr: Attr.MISS_PER, value: 100 },
  { number: 7, name: t('燧石', 'Flint'), icon: 'fire-gem', attr: Attr.CRITICAL_PER, value: 150 },
  { number: 8, name: t('胶泥', 'Clay'), icon: 'clay-brick', attr: Attr.TENACITY_PER, value: 150 },
  { number: 9, name: t('熔岩', 'Lava'), icon: 'volcano', attr: Attr.CRITICAL_INCR, value: 300 },
  { number: 10, name: t('春泥', 'Silt'), icon: 'seedling', attr: Attr.TREATED_INCR, value: 200 },
  { number: 11, name: t('崩岩', 'Scree'), icon: 'earth-spit', effect: effects.opener },
  { number: 12, name: t('荆棘', 'Thorn'), icon: 'thorny-vine', effect: effects.finisher },
  { number: 13, name: t('盘根', 'Root'), icon: 'tree-roots', effect: effects.mending },
  { number: 14, name: t('坚壳', 'Shale'), icon: 'spiked-shell', effect: effects.shell },
  { number: 15, name: t('地火', 'Ember'), icon: 'flame', effect: effects.temper },
  { number: 16, name: t('峻岭', 'Crag'), icon: 'mountaintop', effect: effects.frenzy },
];

/** The number of the good that sells a soil. Those of the first sixteen kinds lie close together. */
const goodOf = ({ quality, firstGood }: (typeof grades)[number], kind: number) =>
  kind <= 16 ? firstGood + kind - 1 : 50000 + 100 * quality + kind;

/** The soil of a quality from 4 to 6 and a kind. */
export const soilOf = (quality: number, kind: number): number => id(50000 + 100 * quality + kind);

const soils = grades.flatMap((grade) =>
  kinds.map((kind) => {
    const own = soilOf(grade.quality, kind.number);
    const gift: Partial<XiRangRow> = kind.effect
      ? { skills: own }
      : { attr: [[attributeId(kind.attr), kind.value * grade.scale]] };
    const row: XiRangRow = { id: own, quality: grade.quality, passiveNum: grade.passiveNum, ...gift };
    const labels = { id: own, name: joined(grade.name, kind.name), icon: `${kind.icon}.${grade.colour}` };
    return { row, labels, grade, effect: kind.effect, number: kind.number };
  }),
);

/** All soils of a quality from 4 to 6. */
export const soilsOf = (quality: number): number[] =>
  soils.filter(({ grade }) => grade.quality === quality).map(({ row }) => row.id);

const passives: [number: number, name: string, attr: string, value: number][] = [
  [1, t('锋锐', 'Keen'), Attr.ATTACK, 30],
  [2, t('生机', 'Vital'), Attr.HP, 240],
  [3, t('坚壁', 'Walled'), Attr.DEF, 20],
  [4, t('辟邪', 'Warded'), Attr.M_DEF, 20],
  [5, t('会心', 'Sure'), Attr.CRITICAL_PER, 20],
  [6, t('不屈', 'Tough'), Attr.TENACITY_PER, 20],
  [7, t('破军', 'Fierce'), Attr.HARM_INCR, 10],
  [8, t('厚德', 'Stout'), Attr.HARM_DECR, 10],
];

const type = EBagType.MATERIAL;

export default [
  table(EXlsName.XI_RANG_BASE, soils.map(({ row }) => row), { skills: EXlsName.SKILLS_EXT }),
  table(
    EXlsName.XI_RANG_PASSIVE,
    [3, 4, 5, 6].flatMap((quality) =>
      passives.map(([number, name, attr, step]) => {
        const [key, value] = [attributeId(attr), step * (quality - 2)];
        return { id: 100 * quality + number, name, quality, weight: 2 ** (6 - quality), attr: [[key, value]], growAttr: [[key, value / 2]] };
      }),
    ),
  ),
  ...grantedSkills(
    soils.flatMap(({ labels, effect, grade, number }) => (effect ? { ...labels, effect, type: 100 + number, strength: grade.scale, features: t('息壤', 'Living soil') } : [])),
  ),
  ...items([
    ...soils.map(({ labels, grade }) => ({ ...labels, type: EBagType.XI_RANG, quality: grade.quality, desc: t('生生不息之土。', 'Earth that never stops growing.') })),
    { id: DEW, type, quality: 4, icon: 'holy-water.jade', name: t('甘露', 'Sweet dew'), desc: t('洗炼息壤所用。', 'Refines living soil.') },
    { id: STAKE, type, quality: 5, icon: 'stone-tablet.gold', name: t('镇土碑', 'Boundary stone'), desc: t('洗炼息壤时，可保一条被动不变。', 'Keeps one passive of a soil as it is during a refining.') },
    { id: SPADE, type, quality: 6, icon: 'spade.gold', name: t('禹王锸', "King Yu's spade"), desc: t('开辟第二页息壤槽位所用。', 'Opens a slot on the second page of soils.') },
  ]),
  parameters({
    xiRangPage1FirstUnlock: [6, 6, 7, 8, 9, 10, 10, 11],
    xiRangPage2UnlockStar: 12,
    xiRangPage2Unlock: [SPADE, 5],
    xiRangLink: 3049,
    xiRangSkillMax: 5,
    xiRangRemouldOpen: [[5, 2], [6, 4]],
    xiRangRemould: [[5, DEW, 5], [6, DEW, 10]],
    xiRangRemouldLock: [[5, STAKE, 1], [6, STAKE, 2]],
    xiRangRemouldLockMax: 3,
  }),
  ...goods(
    EShopId.SHOP14,
    id,
    [
      [50000, [DEW, 20], [STONES, 10000], { weight: 15 }],
      [50001, [STAKE, 4], [JADE, 60], { weight: 10 }],
      [50002, [SPADE, 1], [JADE, 150], { weight: 6 }],
      ...soils.map(({ row, grade, number }): GoodContent => [goodOf(grade, number), [row.id, 1], [...grade.price], { weight: grade.weight }]),
    ],
    { maxNum: 1 },
  ),
  ...links([
    {
      id: 4041, key: 'lySMCardXiRangXiLian', name: t('息壤吞噬', 'Devour'), level: 43,
      rule: t('息壤可吞噬同名息壤。每次吞噬先补满被动技能，其后随机提升一条被动的等级。\n被吞噬的息壤若已成长，其吞噬次数一并计入。', 'A soil devours others of its name. Each adds a passive skill until all places are filled, and then raises one at random.\nA soil that has devoured others passes all of them on.'),
    },
    {
      id: 4042, key: 'lySMCardXiRangXiLian', name: t('息壤洗炼', 'Refine'), level: 43, param: JSON.stringify({ data: { type: 2 } }),
      rule: t('洗炼会重新随机未锁定的被动技能，等级不变。\n结果须保存后方才生效。', 'Refining rolls the passive skills that are not locked anew, at the same levels.\nThe result counts only once you save it.'),
    },
  ]),
  layers([layer('lySMCardXiRangXiLian', 4041)]),
]; // prettier-ignore
