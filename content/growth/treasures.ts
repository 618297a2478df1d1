import { EPassiveSkillType as Kind } from '@/config/accessors/passiveSkillAccessor';
import type { TreasureRow } from '@/config/rows/growth';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { attributeId } from '../cards/attributes';
import { items } from '../items/items';
import { range, roughly } from '../numbers';
import { t, table } from '../table';
import { starRows } from './stars';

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
]; // prettier-ignore

const TOP_LEVEL = 100;
const fragmentOf = (id: number) => 7100 + id;
const perkOf = (id: number) => 9400 + id;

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
    effectType2: value,
    ...(attr && { effectType1: attributeId(attr) }),
    ...(each && { effectType3: each, effectType4: most }),
  })),
);

export const fragments = items(
  treasures.map(({ id, quality, icon, name, desc }) => ({
    id: fragmentOf(id), type: EBagType.LB_FRAGMENT, quality, icon, effectPara: [[id, 1]], effectSpend: 10 * quality, name, desc,
  })),
); // prettier-ignore

export const levels = table(
  EXlsName.LING_BAO_LV,
  range(1, TOP_LEVEL).map((id) => ({
    id,
    lvAttribute: 10000 + 300 * (id - 1),
    takeEffect: Math.min(2000 + 100 * id, 10000),
    ...(id < TOP_LEVEL && { levelSpend: [[201, roughly(100 * (id + 1) ** 1.5)] as [number, number]] }),
  })),
  { levelSpend: EXlsName.GLOBAL_ITEM },
);

export const stars = table(EXlsName.LING_BAO_STAR, starRows, { starSpend: EXlsName.GLOBAL_ITEM });
