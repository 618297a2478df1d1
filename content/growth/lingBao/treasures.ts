import { EPassiveSkillType as Kind } from '@/config/accessors/passiveSkillAccessor';
import type { TreasureRow, TreasureStarRow } from '@/config/rows/growth';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EBagUseType } from '@/items/itemTypes';
import { attributeId } from '../../cards/attributes';
import { items } from '../../items/items';
import { range, roughly } from '../../numbers';
import { t, table } from '../../table';
import { starRows } from '../stars';
import { type Fragment, fragmentsToCompose } from '../treasures/fragments';
import { fragmentsOnSale } from '../treasures/shop';

interface Treasure {
  id: number;
  quality: number;
  icon: string;
  name: string;
  desc: string;
  perk: { kind: Kind; attr?: string; value: number; each?: number; most?: number };
}

const treasures: Treasure[] = [
  { id: 1, quality: 3, icon: 'ringing-bell', name: t('清心铃', 'Bell of the clear mind'), desc: t('铃声一响，杂念俱消。', 'One ring, and idle thoughts are gone.'), perk: { kind: Kind.XIU_LIAN, value: 300 } },
  { id: 2, quality: 3, icon: 'bamboo', name: t('紫竹杖', 'Purple bamboo staff'), desc: t('行路者的第三条腿。', 'The third leg of whoever walks far.'), perk: { kind: Kind.SELF_ADD_ATTR, attr: 'attack', value: 200 } },
  { id: 3, quality: 4, icon: 'magic-palm', name: t('翻天印', 'Seal that turns the sky'), desc: t('不周山半截所炼。', 'Made from half of Mount Buzhou.'), perk: { kind: Kind.CARD_ADD_ATTR, attr: 'attackPer', value: 300 } },
  { id: 4, quality: 4, icon: 'brandy-bottle', name: t('养剑葫', 'Gourd that feeds swords'), desc: t('葫中岁月长。', 'Time is long inside it.'), perk: { kind: Kind.POINT_ADD_ATTR, attr: 'attack', value: 25, each: 5, most: 40 } },
  { id: 5, quality: 5, icon: 'lotus-flower.jade', name: t('青莲灯', 'Lamp of the green lotus'), desc: t('灯在，魂在。', 'While it burns, the soul stays.'), perk: { kind: Kind.CARD_ADD_ATTR, attr: 'hpPer', value: 400 } },
  { id: 6, quality: 6, icon: 'stone-tablet.gold', name: t('河图', 'Map of the Yellow River'), desc: t('龙马负图，出于孟津。', 'A dragon horse carried it out of the river.'), perk: { kind: Kind.POINT_ADD_ATTR, attr: 'hp', value: 400, each: 5, most: 50 } },
  { id: 7, quality: 3, icon: 'feather.azure', name: t('青鸾羽', 'Plume of the azure bird'), desc: t('轻若无物，可挡罡风。', 'It weighs nothing, and stops a gale.'), perk: { kind: Kind.SELF_ADD_ATTR, attr: 'def', value: 150 } },
  { id: 8, quality: 4, icon: 'turtle-shell.jade', name: t('玄龟甲', 'Shell of the dark turtle'), desc: t('甲上裂纹，皆是卦象。', 'Every crack in it is an oracle.'), perk: { kind: Kind.SELF_ADD_ATTR, attr: 'hp', value: 3000 } },
  { id: 9, quality: 5, icon: 'gem-pendant.violet', name: t('通灵玉', 'Jade that listens'), desc: t('莫失莫忘，仙寿恒昌。', 'Never lose it, never forget it.'), perk: { kind: Kind.POINT_ADD_ATTR, attr: 'mDef', value: 20, each: 5, most: 45 } },
  { id: 10, quality: 3, icon: 'candle-flame.ember', name: t('长明烛', 'Undying candle'), desc: t('古墓千年，一烛未熄。', 'It has lit a tomb for a thousand years.'), perk: { kind: Kind.SELF_ADD_ATTR, attr: 'mDef', value: 150 } },
  { id: 11, quality: 4, icon: 'cauldron.gold', name: t('聚灵鼎', 'Gathering cauldron'), desc: t('天地灵气，自入鼎中。', 'The breath of heaven drifts into it.'), perk: { kind: Kind.XIU_LIAN, value: 500 } },
  { id: 12, quality: 6, icon: 'yin-yang.gold', name: t('太极图', 'Chart of the two forces'), desc: t('一图展开，地水火风皆定。', 'Unroll it, and the four elements stand still.'), perk: { kind: Kind.POINT_ADD_ATTR, attr: 'attack', value: 45, each: 5, most: 50 } },
]; // prettier-ignore

const TOP_LEVEL = 150;
const fragmentOf = (id: number) => 7100 + id;
const perkOf = (id: number) => 9400 + id;
const textOf = (kind: Kind) => 100 + kind;

export default table(
  EXlsName.LING_BAO,
  treasures.map(({ id, quality }): TreasureRow => ({
    id,
    name: fragmentOf(id),
    quality,
    maxStar: 10,
    equipSkill: perkOf(id),
    fragmentId: fragmentOf(id),
    attr: [[1, 40 * quality], [2, 400 * quality]],
  })),
  { name: EXlsName.TXT_ITEM, equipSkill: EXlsName.SKILL_PERKS, fragmentId: EXlsName.GLOBAL_ITEM },
); // prettier-ignore

export const perks = table(
  EXlsName.SKILL_PERKS,
  treasures.map(({ id, perk: { kind, attr, value, each, most } }) => ({
    id: perkOf(id),
    skillType: kind,
    txtSkillPerks: textOf(kind),
    effectType2: value,
    ...(attr && { effectType1: attributeId(attr) }),
    ...(each && { effectType3: each, effectType4: most }),
  })),
);

export const perkTexts = table(EXlsName.TXT_SKILL_PERKS, [
  { id: textOf(Kind.XIU_LIAN), name: t('修炼时', 'While cultivating') },
  { id: textOf(Kind.SELF_ADD_ATTR), name: t('对自身', 'For yourself') },
  { id: textOf(Kind.CARD_ADD_ATTR), name: t('对全体神魔', 'For all cards') },
  { id: textOf(Kind.POINT_ADD_ATTR), name: t('灵宝总等级每%s级', 'Per %s treasure levels') },
]);

export const fragments = items(
  treasures.map(({ id, quality, icon, name, desc }) => ({
    id: fragmentOf(id), type: EBagType.LB_FRAGMENT, quality, icon, effect: EBagUseType.ITEM_FRAGMENT, effectPara: [[id, 1]], effectSpend: fragmentsToCompose(quality), name, desc,
  })),
); // prettier-ignore

export const levels = table(
  EXlsName.LING_BAO_LV,
  range(0, TOP_LEVEL + 1).map((id) => ({
    id,
    lvAttribute: 10000 + 300 * id,
    takeEffect: Math.min(2000 + 100 * id, 10000),
    ...(id < TOP_LEVEL && { levelSpend: [[201, roughly(100 * (id + 1) ** 1.5)] as [number, number]] }),
  })),
  { levelSpend: EXlsName.GLOBAL_ITEM },
);

/** From the third star on, the next one also takes fragments of any treasure of the same quality. */
export const stars = table(
  EXlsName.LING_BAO_STAR,
  starRows.map((row): TreasureStarRow =>
    row.starDebris && row.star >= 3
      ? { ...row, starDebris: [...row.starDebris, [row.type, 10 * (row.star - 1)]] }
      : row,
  ),
  { starSpend: EXlsName.GLOBAL_ITEM },
);

export const treasureFragments = treasures.map(({ id, quality }): Fragment => [fragmentOf(id), quality]);

export const onSale = fragmentsOnSale(treasureFragments);
