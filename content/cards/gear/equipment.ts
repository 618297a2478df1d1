import type { EquipmentLevelRow, EquipmentRow } from '@/cards/gear/gearRows';
import type { AttributeCell } from '@/config/rows/cards';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { range, roughly } from '../../numbers';
import { t, table } from '../../table';
import { DRAGON_SAND, FROST, IRON, STONES } from './materials';
import { joined } from './names';

const id = idsOf('gear');
const KEYS = ['attack', 'hp', 'def', 'mDef'] as const;
const [ATTACK, HP, DEF, M_DEF, ATTACK_PER, HP_PER, HARM_INCR] = [1, 2, 3, 4, 5, 6, 15];

/** The tiers are one for each star, and ids are made of them. */
const grades = [
  { quality: 2, tiers: [0], name: t('青竹', 'Bamboo '), colour: 'jade' },
  { quality: 3, tiers: [1, 2], name: t('寒潭', 'Frostpool '), colour: 'azure' },
  { quality: 4, tiers: [3, 4, 5], name: t('紫霄', 'Violet Sky '), colour: 'violet' },
  { quality: 5, tiers: [6, 7, 8], name: t('金乌', 'Sun Crow '), colour: 'gold' },
  { quality: 6, tiers: [9, 10, 11], name: t('赤龙', 'Red Dragon '), colour: 'gold' },
  { quality: 7, tiers: [12], name: t('太初', 'Primordial '), colour: 'gold' },
];

/** Every quality and star, from the plainest to the best. */
export const equipmentTiers = grades.flatMap(({ tiers, ...grade }) =>
  tiers.map((tier, index) => ({ ...grade, tier, star: index + 1 })),
);

/** The piece for a slot (1 to 4) of a tier. */
export const equipmentOf = (slot: number, tier: number): number => id(1000 + 100 * slot + tier);

/** The four slots, numbered from 1. */
const slots: { name: string; desc: string; icons: string[]; attr: AttributeCell }[] = [
  { name: t('剑', 'sword'), desc: t('三尺青锋，出鞘有声。', 'Three feet of steel that sing when drawn.'), icons: ['broadsword', 'relic-blade', 'winged-sword'], attr: [[ATTACK, 30], [HP, 60]] },
  { name: t('甲', 'armour'), desc: t('甲叶层叠，刀兵难入。', 'Plate over plate; no blade finds a way in.'), icons: ['leather-armor', 'lamellar', 'breastplate'], attr: [[HP, 200], [DEF, 14]] },
  { name: t('冠', 'crown'), desc: t('正冠定神，邪法不侵。', 'It steadies the mind against spells.'), icons: ['crested-helmet', 'crown', 'imperial-crown'], attr: [[HP, 140], [M_DEF, 18]] },
  { name: t('履', 'boots'), desc: t('踏云无痕，进退由心。', 'They leave no print on a cloud.'), icons: ['boots', 'metal-boot', 'winged-leg'], attr: [[ATTACK, 14], [DEF, 10]] },
]; // prettier-ignore

const SUITS_FROM = 3;
const suitOf = (tier: number) => tier + 1;

const pieces = slots.flatMap((slot, index) =>
  equipmentTiers.map((grade, step) => {
    const { tier, quality, star } = grade;
    const row: EquipmentRow = {
      id: equipmentOf(index + 1, tier),
      type: index + 1,
      quality,
      star,
      attr: slot.attr.map(([attribute, value]) => [attribute, roughly(value * 1.42 ** step)]),
      score: roughly(75 * 1.42 ** step),
      ...(quality >= SUITS_FROM && { suit: suitOf(tier) }),
      ...Object.fromEntries(slot.attr.map(([attribute]) => [KEYS[attribute - 1], 5000 + 1250 * step])),
      maxStrong: 10 + 5 * step,
      maxRefine: 2 + step,
      spendStrong: 5000 * (quality - 1),
      spendRefine: 5000 * (quality - 1),
    };
    return { row, slot, grade };
  }),
);

/** Amounts are even, so that a piece's factor in halves leaves them whole and the return equals the cost. */
function levels(top: number, gain: number, costOf: (level: number) => Goods[]): EquipmentLevelRow[] {
  const spent = new Map<number, number>();
  return range(0, top + 1).map((level) => {
    const value = gain * level;
    const row = {
      id: level,
      attack: 4 * value,
      hp: 30 * value,
      def: 2 * value,
      mDef: 2 * value,
      levelReturn: [...spent],
    };
    if (level === top) return row;
    const levelSpend = costOf(level);
    for (const [item, num] of levelSpend) spent.set(item, num + (spent.get(item) ?? 0));
    return { ...row, levelSpend };
  });
}

const goods = { levelSpend: EXlsName.GLOBAL_ITEM };

export default [
  table(EXlsName.EQUIP_BASE_NEW, pieces.map(({ row }) => row), { suit: EXlsName.EQUIP_SUIT }),
  table(EXlsName.EQUIP_STRONG, levels(70, 1, (level) => [[STONES, 200 * (level + 1)], [IRON, 2 + 2 * Math.floor(level / 5)]]), goods),
  table(EXlsName.EQUIP_REFINE, levels(14, 5, (level) => [[STONES, 2000 * (level + 1)], level < 6 ? [FROST, 4 + 2 * level] : [DRAGON_SAND, 2 * (level - 5)]]), goods),
  table(
    EXlsName.EQUIP_SUIT,
    equipmentTiers.flatMap(({ tier, quality, star }, step) =>
      quality < SUITS_FROM
        ? []
        : { id: suitOf(tier), suitQuality: quality, suitStar: star, suit2: [[HP_PER, 100 * step]], suit3: [[ATTACK_PER, 100 * step]], suit4: [[HARM_INCR, 50 * step]] },
    ),
  ),
  ...items(
    pieces.map(({ row: { id, quality, star, score }, slot, grade }) => ({
      id, type: EBagType.EQUIPMENT, quality, star, score,
      icon: `${slot.icons[Math.floor((quality - 2) / 2)]}.${grade.colour}`,
      name: joined(grade.name, slot.name),
      desc: slot.desc,
    })),
  ),
]; // prettier-ignore
