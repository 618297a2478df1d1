import { ETargetType as T } from '@/battle/sim/terms/effectTerms';
import type { TalentColumn, WeaponLevelRow, WeaponSpend } from '@/cards/gear/gearRows';
import { EWeaponSpendType } from '@/cards/gear/gearTypes';
import type { AttributeCell } from '@/config/rows/cards';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { range, roughly } from '../../numbers';
import { t, table } from '../../table';
import { cards } from '../cards';
import { gearSkills, inflicts, mends, raises } from './gearSkills';
import { graded, type SkillKind } from './gradedSkills';
import { SOUL_STONE, STONES, WEAPON_SHARD } from './materials';
import { joined } from './names';

const id = idsOf('gear');
const { SELF, ITEM } = EWeaponSpendType;
const TOP_LEVEL = 65;
/** The levels that unlock talents. They alternate between the two kinds of the card's career, in rising grades. */
const TALENT_LEVELS = [10, 20, 30, 40, 51, 61];
const FIRST_SKILL_TYPE = 21;

/** By career from 1. */
const careers: { name: string; icons: string[]; attr: AttributeCell; talents: [SkillKind, SkillKind] }[] = [
  {
    name: t('法杖', 'staff'), icons: ['wizard-staff', 'crystal-wand'], attr: [[1, 110], [2, 800], [3, 40], [4, 60]],
    talents: [
      { name: t('迷障', 'Haze'), desc: t('攻击时{v}概率使目标致盲', '{v} chance to blind on attack'), icon: 'blindfold.gold', first: 15, step: 10, effect: inflicts(46) },
      { name: t('夺魄', 'Dread'), desc: t('眩晕、沉默、禁锢的命中提高{v}', 'Stuns, silences and roots {v} more often'), icon: 'psychic-waves.gold', first: 8, step: 6, effect: raises('dizzinessIncr', 'silentIncr', 'trammelIncr') },
    ],
  },
  {
    name: t('神锋', 'blade'), icons: ['katana', 'glaive'], attr: [[1, 140], [2, 700], [3, 40], [4, 40]],
    talents: [
      { name: t('碎甲', 'Sunder'), desc: t('攻击时{v}概率使目标破甲', '{v} chance to sunder on attack'), icon: 'cracked-shield.gold', first: 20, step: 10, effect: inflicts(43) },
      { name: t('杀伐', 'Onslaught'), desc: t('攻击提高{v}', 'Attack +{v}'), icon: 'sword-wound.gold', first: 6, step: 5, effect: raises('attackPer') },
    ],
  },
  {
    name: t('重器', 'bulwark'), icons: ['spiked-shield', 'warhammer'], attr: [[1, 70], [2, 1200], [3, 70], [4, 60]],
    talents: [
      { name: t('不息', 'Unfailing'), desc: t('每回合恢复{v}攻击的生命', 'Regains {v} of its attack each round'), icon: 'heart-plus.gold', first: 40, step: 25, effect: mends(T.SELF) },
      { name: t('镇岳', 'Immovable'), desc: t('所受伤害降低{v}', 'Takes {v} less damage'), icon: 'stone-wall.gold', first: 5, step: 4, effect: raises('harmDecr') },
    ],
  },
  {
    name: t('灵琴', 'lyre'), icons: ['lyre', 'harp'], attr: [[1, 90], [2, 950], [3, 50], [4, 60]],
    talents: [
      { name: t('余音', 'Echo'), desc: t('每回合以{v}攻击治疗最弱队友', 'Heals the weakest ally for {v} each round'), icon: 'lotus.gold', first: 30, step: 20, effect: mends(T.HP_LOWEST) },
      { name: t('慈航', 'Mercy'), desc: t('治疗提高{v}', 'Heals {v} more'), icon: 'healing.gold', first: 10, step: 8, effect: raises('treatIncr') },
    ],
  },
]; // prettier-ignore

const talentOf = (career: number, index: number) => id(11000 + 10 * career + index);
const columnOf = (index: number): TalentColumn => `talent${index + 1}`;

const talents = careers.flatMap(({ talents: kinds }, place) =>
  TALENT_LEVELS.map((_level, index) =>
    graded(kinds[index % 2], {
      id: talentOf(place + 1, index),
      type: FIRST_SKILL_TYPE + 2 * place + (index % 2),
      grade: Math.floor(index / 2) + 1,
    }),
  ),
);

const colours = ['jade', 'azure', 'violet', 'gold'];

/** Every card has a weapon of its own. */
export const weapons = cards.map((card) => {
  const { name, icons } = careers[card.career - 1];
  const icon = `${icons[card.camp % icons.length]}.${colours[card.quality - 1]}`;
  return { id: id(20000 + card.id), card, icon, name: joined(card.name, t('·', "'s "), name) };
});

const levelAttrs: AttributeCell[] = [[[6, 200]], [[5, 200]], [[7, 200], [8, 200]]]; // prettier-ignore

function levelRows(): WeaponLevelRow[] {
  const spent = new Map([[SOUL_STONE, 50]]);
  return range(0, TOP_LEVEL + 1).map((level) => {
    const smelted = 600 * level;
    const row: WeaponLevelRow = {
      id: level,
      attr: [1, 2, 3, 4].map((attribute) => [attribute, 10000 + 1500 * level + 20 * level ** 2]),
      attack: smelted,
      hp: smelted,
      def: smelted,
      mDef: smelted,
      ...(TALENT_LEVELS.includes(level) && { talentUnlock: columnOf(TALENT_LEVELS.indexOf(level)) }),
      ...(level % 10 === 5 && { talentAttr: levelAttrs[Math.floor(level / 10) % levelAttrs.length] }),
      return: [...spent],
    };
    if (level === TOP_LEVEL) return row;
    const levelSpend: WeaponSpend[] = [
      [ITEM, SOUL_STONE, 10 + 5 * level],
      [ITEM, STONES, roughly(1000 * (level + 1) ** 1.2)],
    ];
    if (level % 5 === 4) levelSpend.unshift([SELF, level < 30 ? 1 : 2]);
    for (const cost of levelSpend) {
      const [item, num] = cost[0] === SELF ? [WEAPON_SHARD, cost[1]] : [cost[1], cost[2]];
      spent.set(item, num + (spent.get(item) ?? 0));
    }
    return { ...row, levelSpend };
  });
}

export default [
  ...gearSkills(talents),
  table(EXlsName.WEAPON_LV, levelRows(), { return: EXlsName.GLOBAL_ITEM }),
  table(
    EXlsName.WEAPON_BASE,
    weapons.map(({ id, card: { id: limitCard, career, quality } }) => ({
      id,
      limitCard,
      attr: careers[career - 1].attr.map(([attribute, value]) => [
        attribute,
        Math.round(value * (0.6 + 0.2 * quality)),
      ]),
      // Shops sell the copies by quality too, and the best for nearly as much as a weapon spirit.
      copyReturn: 20 * quality,
      ...Object.fromEntries(TALENT_LEVELS.map((_level, index) => [columnOf(index), talentOf(career, index)])),
    })),
    { limitCard: EXlsName.CARD_BASE },
  ),
  ...items(
    weapons.map(({ card, ...item }) => ({
      ...item,
      type: EBagType.WEAPON,
      quality: card.quality + 2,
      desc: t('魂器认主，旁人提不动。', 'A soul weapon knows its owner. Nobody else can lift it.'),
    })),
  ),
];
