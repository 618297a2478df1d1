import { EAttrName as Attr } from '@/battle/sim/terms/attrName';
import type { NeiDanLevelRow, NeiDanParams, NeiDanRow } from '@/cards/gear/gearRows';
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
import { range } from '../../../numbers';
import { layer, layers, links } from '../../../shell/link';
import { addTo, t, table } from '../../../table';
import { attributeId } from '../../attributes';
import { effects, grantedSkills } from '../grantedSkills';
import { JADE, STONES } from '../materials';
import { joined } from '../names';

const id = idsOf('gear');
export const MARROW = id(70001);
export const PURE_MARROW = id(70002);
export const TRUE_FIRE = id(70003);
export const SPRING_WATER = id(70004);
export const SEAL = id(70005);
export const GOURD = id(70006);
const STARS = range(1, 6);
const MILESTONE_EVERY = 4;
const [PILL_PAGE, TREASURY, COMPOUNDING] = [4043, 3044, 7351];

/** Each position has a main attribute of its own, and draws its random ones from one of two pools. */
const positions = [
  { type: 1, name: t('·精', ' essence'), attr: Attr.ATTACK, value: 40, pool: 0 },
  { type: 2, name: t('·气', ' breath'), attr: Attr.HP, value: 320, pool: 1 },
  { type: 3, name: t('·骨', ' bone'), attr: Attr.DEF, value: 24, pool: 1 },
  { type: 4, name: t('·神', ' spirit'), attr: Attr.M_DEF, value: 24, pool: 0 },
];

const pools: [attr: string, value: number][][] = [
  [[Attr.ATTACK_PER, 40], [Attr.CRITICAL_PER, 40], [Attr.CRITICAL_INCR, 80], [Attr.HIT_PER, 50], [Attr.HARM_INCR, 30], [Attr.SKILL_INCR, 40]],
  [[Attr.HP_PER, 50], [Attr.TENACITY_PER, 40], [Attr.MISS_PER, 30], [Attr.HARM_DECR, 30], [Attr.DEF_PER, 60], [Attr.M_DEF_PER, 60]],
]; // prettier-ignore

const poolCell = (pool: number, scale: number): AttributeCell =>
  pools[pool].map(([attr, value]) => [attributeId(attr), value * scale]);
const poolOf = (star: number, pool: number) => 10 * star + pool;

const suits = [
  { type: 1, name: t('白虎', 'Tiger'), icon: 'tiger-head.gold', orb: 'unstable-orb.gold', two: Attr.ATTACK_PER, four: Attr.CRITICAL_PER, skill: t('虎啸', "Tiger's roar"), effect: effects.finisher },
  { type: 2, name: t('玄武', 'Tortoise'), icon: 'turtle.azure', orb: 'frozen-orb.azure', two: Attr.HP_PER, four: Attr.HARM_DECR, skill: t('玄甲', 'Dark shell'), effect: effects.shell },
  { type: 3, name: t('青龙', 'Dragon'), icon: 'dragon-head.jade', orb: 'dragon-orb.jade', two: Attr.HIT_PER, four: Attr.SKILL_INCR, skill: t('龙吟', "Dragon's call"), effect: effects.opener },
  { type: 4, name: t('朱雀', 'Phoenix'), icon: 'hummingbird.ember', orb: 'concentration-orb.ember', two: Attr.TENACITY_PER, four: Attr.TREAT_INCR, skill: t('浴火', 'Rebirth'), effect: effects.mending },
]; // prettier-ignore

const suitSkillOf = (suit: number, star: number) => id(72000 + 10 * suit + star);

const peerless = [
  { number: 73001, effect: effects.edge, name: t('绝世锋芒', 'Peerless edge'), icon: 'saber-slash.ember' },
  { number: 73002, effect: effects.guard, name: t('绝世金身', 'Peerless guard'), icon: 'shield-reflect.ember' },
  { number: 73003, effect: effects.mystery, name: t('绝世玄机', 'Peerless insight'), icon: 'spiral-bloom.ember' },
  { number: 73004, effect: effects.heavy, name: t('绝世重击', 'Peerless might'), icon: 'punch-blast.ember' },
  { number: 73005, effect: effects.mercy, name: t('绝世仁心', 'Peerless mercy'), icon: 'healing.ember' },
  { number: 73006, effect: effects.mist, name: t('绝世迷踪', 'Peerless step'), icon: 'wingfoot.ember' },
].map(({ number, ...skill }) => ({ ...skill, id: id(number), strength: 3, features: t('内丹', 'Inner pill') }));

export const pillOf = (star: number, suit: number, position: number): number =>
  id(71000 + 100 * star + 10 * suit + position);

const pills = STARS.flatMap((star) =>
  suits.flatMap((suit) =>
    positions.map((position) => {
      const itemId = pillOf(star, suit.type, position.type);
      const row: NeiDanRow = {
        id: itemId, itemId, quality: star, neiDanType: position.type, type: suit.type,
        baseAttr: [[attributeId(position.attr), (position.value * star * (star + 1)) / 2]],
        ...(star === STARS.length && { wuShuangSkill: peerless.map((skill): [number] => [skill.id]) }),
      };
      return { row, suit, position };
    }),
  ),
); // prettier-ignore

/** An awakened pill keeps its level, so five and six stars gain the same with each. */
const ladder = STARS.flatMap((star) =>
  positions.flatMap(({ type, attr, value, pool }) =>
    range(1, MILESTONE_EVERY * star).map((level): NeiDanLevelRow => ({
      id: 1000 * star + 100 * type + level, quality: star, neiDanType: type, level,
      expend: 20 * star * (level + 1),
      baseAttr: [[attributeId(attr), (value * Math.min(star, 5)) / 8]],
      ...(level % MILESTONE_EVERY === 0 && { isStrengthen: 1, randomAttr: poolCell(pool, Math.ceil(star / 2) / 2) }),
    })),
  ),
); // prettier-ignore

const params: NeiDanParams = {
  compound: 3,
  compoundSpend: range(1, 4).map((star) => [star, STONES, 2000 * 3 ** (star - 1)]),
  expStone: [[MARROW, 100], [PURE_MARROW, 1000]],
  expStar: range(1, 4).map((star) => [star, 60 * 3 ** (star - 1)]),
  neiDanLimit: 4,
  neiDanStrengthenLimit: 10,
  awakeSpend: [[TRUE_FIRE, 10], [STONES, 200000]],
  baptizeSpend: [[SPRING_WATER, 5]],
  lockSpend: [[SEAL, 2]],
  randomAttrNum: STARS.map((star) => [star, Math.ceil(star / 2)]),
  randomAttr: STARS.flatMap((star) => positions.map(({ type, pool }): [number, number, number] => [star, type, poolOf(star, pool)])),
  neiDanNum: 4,
  neiDanShowLimit: [[6, 50]],
}; // prettier-ignore

const type = EBagType.MATERIAL;
const inGourd = pills.filter(({ row }) => row.quality <= 3).map(({ row }) => row);

export default [
  table(EXlsName.NEI_DAN_BASIC, pills.map(({ row }) => row), { itemId: EXlsName.GLOBAL_ITEM }),
  table(EXlsName.NEI_DAN_ATTR, ladder),
  table(EXlsName.NEI_DAN_PARA, Object.entries(params).map(([key, content]) => ({ id: key, content }))),
  table(EXlsName.NEI_DAN_RANDOM_ATTR, STARS.flatMap((star) => pools.map((_, pool) => ({ id: poolOf(star, pool), attr: poolCell(pool, star) })))),
  table(
    EXlsName.NEI_DAN_SUIT,
    suits.map(({ type, icon, two, four }) => ({
      id: type, type, txtDesc: id(70000 + type), icon,
      suitAttr: [[2, attributeId(two), 400], [4, attributeId(four), 600]],
      starSkill: STARS.map((star) => [star, suitSkillOf(type, star)]),
    })),
    { txtDesc: EXlsName.TXT_DESC },
  ),
  table(EXlsName.TXT_DESC, suits.map(({ type, name }) => ({ id: id(70000 + type), name }))),
  ...grantedSkills([
    ...peerless,
    ...suits.flatMap(({ type, skill, icon, effect }) =>
      STARS.map((star) => ({ id: suitSkillOf(type, star), name: skill, icon, effect, strength: star, features: t('内丹', 'Inner pill') })),
    ),
  ]),
  ...items([
    ...pills.map(({ row, suit, position }) => ({
      id: row.itemId, type: EBagType.NEI_DAN, quality: row.quality, ...(row.quality < STARS.length && { star: row.quality }),
      icon: suit.orb, effect: EBagUseType.JUMP, effectPara: PILL_PAGE,
      name: joined(suit.name, position.name), desc: t('灵兽百年修为所凝。', "A century of a spirit beast's cultivation."),
    })),
    { id: MARROW, type, quality: 3, icon: 'minerals.azure', name: t('丹髓', 'Pill marrow'), desc: t('强化内丹，可得100经验。', 'Gives an inner pill 100 experience.') },
    { id: PURE_MARROW, type, quality: 5, icon: 'minerals.gold', name: t('纯阳丹髓', 'Pure pill marrow'), desc: t('强化内丹，可得1000经验。', 'Gives an inner pill 1000 experience.') },
    { id: TRUE_FIRE, type, quality: 6, icon: 'fire-ring.ember', name: t('三昧真火', 'True fire'), desc: t('觉醒五星内丹所用。', 'Awakens an inner pill of five stars.') },
    { id: SPRING_WATER, type, quality: 5, icon: 'water-drop.azure', name: t('洗髓泉', 'Cleansing spring'), desc: t('洗炼觉醒内丹所用。', 'Cleanses an awakened inner pill.') },
    { id: SEAL, type, quality: 5, icon: 'padlock.gold', name: t('定丹印', 'Pill seal'), desc: t('洗炼内丹时，可保锁定的属性不变。', 'Keeps what is locked as it is during a cleansing.') },
    { id: GOURD, type: EBagType.PROP, quality: 4, icon: 'fizzing-flask.gold', effect: EBagUseType.RANDOM_GIFT, effectPara: GOURD, name: t('内丹葫芦', 'Pill gourd'), desc: t('内有一枚一至三星内丹。', 'It holds an inner pill of one to three stars.') },
  ]),
  table(EXlsName.GLOBAL_REWARD, [{ id: GOURD, reward: inGourd.map(({ itemId, quality }): Goods => [itemId, 1, [3, 5, 2][quality - 1]]) }]),
  addTo(EXlsName.GLOBAL_ITEM, inGourd.map(({ itemId }) => ({ id: itemId, itemsLink: [GOURD] }))),
  foundAt(TREASURY, inGourd.map(({ itemId }) => itemId)),
  foundAt(COMPOUNDING, pills.filter(({ row }) => row.quality > 1 && row.quality < STARS.length).map(({ row }) => row.itemId)),
  ...goods(
    EShopId.SHOP11,
    id,
    [[70000, [GOURD, 1], [JADE, 40]], [70001, [MARROW, 5], [STONES, 6000]], [70002, [PURE_MARROW, 1], [JADE, 30]], [70003, [TRUE_FIRE, 1], [JADE, 120]], [70004, [SPRING_WATER, 5], [JADE, 60]], [70005, [SEAL, 2], [JADE, 60]]],
    { maxNum: 10, refreshType: EShopRefreshType.DAY },
  ),
  ...links([
    {
      id: COMPOUNDING, key: 'lyNeiDanCompose', name: t('内丹合成', 'Compose'), level: 53,
      rule: t('三枚同名同星的内丹可合成一枚更高一星的内丹，至多合至五星。\n材料的强化经验全部保留，随机属性重新生成。', 'Three inner pills of one name and star make one of the next star, up to five stars.\nIt keeps all their experience, and its random attributes are rolled anew.'),
    },
    {
      id: 7352, key: 'lyNeiDanAwaken', name: t('觉醒洗炼', 'Awaken'), level: 53,
      rule: t('五星内丹可觉醒，获得一项绝世技能。\n觉醒内丹可洗炼未锁定的随机属性与绝世技能，结果须保存后方才生效。', 'A five-star pill can be awakened, and gains a peerless skill.\nCleansing an awakened pill rolls its random attributes and that skill anew, unless they are locked. The result counts only once you save it.'),
    },
  ]),
  layers([layer('lyNeiDanCompose', COMPOUNDING), layer('lyNeiDanAwaken', 7352)]),
]; // prettier-ignore
