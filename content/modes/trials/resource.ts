/*
 * Builds the resource dungeons by crossing five kinds of goods with ten grades of difficulty,
 * which makes fifty levels. Each level holds its table row next to its goods, so the level table
 * and the reward table come from one list and agree on the reward numbers. The order of `dungeons`
 * also sets the tabs: the links pass its index to `tab`, and `tabNames` lists the names in that
 * order.
 */
import { EXlsName } from '@/config/xlsName';
import { foundAt } from '../../items/sources';
import { parameters } from '../../parameters';
import { layer, layers, links, tab } from '../../shell/link';
import type { Opening } from '../../shell/openings';
import { t, table, texts } from '../../table';
import {
  cores,
  darkIron,
  energy,
  floorReferences,
  id,
  jade,
  rewards,
  starSouls,
  stones,
  thresholdStones,
} from './define';

/**
 * All the dungeon links and grade links carry this one key, but only the dungeon links are handed
 * to `layers`.
 */
const LAYER = 'lyLLZiYuanFuBen';

/**
 * `yield` gives the goods of a level from 1 on. Iron comes with the stones that strengthening takes along with it, and
 * both together are worth half as much as the stones of the first dungeon.
 */
const dungeons = [
  { type: 1, link: 1003, level: 10, name: t('仙石', 'Stones'), yield: (lv: number) => [stones(4000 * lv * (lv + 2))] },
  { type: 2, link: 7901, level: 10, name: t('灵气', 'Energy'), yield: (lv: number) => [energy(100 * lv * (lv + 2))] },
  { type: 3, link: 7902, level: 14, name: t('灵材', 'Cores'), yield: (lv: number) => [cores(100 * lv * (lv + 2)), thresholdStones(5 * lv)] },
  { type: 4, link: 7903, level: 22, name: t('星魄', 'Souls'), yield: (lv: number) => [starSouls(2 * lv), stones(2000 * lv)] },
  { type: 5, link: 7904, level: 30, name: t('玄铁', 'Iron'), yield: (lv: number) => [darkIron(5 * lv * (lv + 2)), stones(1500 * lv * (lv + 2))] },
]; // prettier-ignore

/** The levels of every dungeon, with the player level that each asks for. */
const grades: [level: number, name: string][] = [
  [10, t('初窥', 'Threshold')], [18, t('小径', 'Footpath')], [26, t('幽谷', 'Ravine')], [34, t('深潭', 'Deep pool')], [44, t('迷窟', 'Maze')],
  [54, t('玄宫', 'Dark hall')], [64, t('险峰', 'Precipice')], [76, t('绝境', 'Brink')], [88, t('天渊', 'Chasm')], [98, t('混沌', 'Chaos')],
]; // prettier-ignore

const gradeLinkOf = (index: number) => 7911 + index;

/**
 * Only the first dungeon's link carries this, so the five tabs share a single opening.
 */
const opening: Opening = { id: 2, icon: 'mountain-cave', name: t('资源幻境', 'Resource mirages'), desc: t('灵材满谷，量力而取。', 'Valleys rich in rare materials.'), door: ['lyLLMain', 'resourceRealms', t('每天都有免费次数，别浪费。', 'You have free runs every day. Do not waste them.')] }; // prettier-ignore

const rule = t(
  '每处幻境每日有免费次数，用尽后可购买，VIP 可多购。\n战败不消耗次数。通关的关卡可直接扫荡。',
  'Each mirage has free runs every day. After those you can buy more, and more still as a VIP.\nA defeat uses no run. A cleared level can be swept.',
);

/**
 * `level` is the player level of a grade, while `lv` counts the grades from 1. For type 2 and the
 * first grade this gives row 201, monster team 10 - 4 + 2 = 8, reward `id(1100)` and
 * `energy(300)`. Types lie 100 apart in both number ranges, so rows and rewards stay distinct as
 * long as there are fewer than 100 grades.
 */
const levels = dungeons.flatMap((dungeon) =>
  grades.map(([level], grade) => ({
    goods: dungeon.yield(grade + 1),
    row: {
      id: 100 * dungeon.type + grade + 1,
      type: dungeon.type,
      lv: grade + 1,
      unlock: gradeLinkOf(grade),
      monsterTeam: level - 4 + dungeon.type,
      reward: id(900 + 100 * dungeon.type + grade),
    },
  })),
);

/**
 * A level unlocks through the link of its grade, 7911 to 7920, which holds the player level.
 * `foundAt` names just the first goods of each dungeon, so what comes along second, such as the
 * stones beside the iron, is not listed as found there.
 */
export default [
  table(
    EXlsName.RES_SCRIPT,
    levels.map(({ row }) => row),
    { ...floorReferences, unlock: EXlsName.LINK_TABLE },
  ),
  rewards(levels.map(({ row, goods }) => [row.reward, goods])),
  parameters({
    resourcesScriptFree: 2,
    resourcesScriptBuying: 2,
    resourcesScriptSpends: [jade(20)],
    resourcesScriptIncrease: [jade(10)],
  }),

  ...links(
    dungeons.map(({ link, level }, index) => ({
      id: link,
      key: LAYER,
      name: t('资源幻境', 'Resource mirages'),
      level,
      rule,
      ...(index ? { param: tab(index) } : { icon: stones(1)[0], showType: 0, opening }),
    })),
  ),
  ...links(grades.map(([level, name], index) => ({ id: gradeLinkOf(index), key: LAYER, name, desc: name, level }))),
  layers([
    layer(
      LAYER,
      dungeons.map(({ link }) => link),
    ),
  ]),
  ...dungeons.map((dungeon) => foundAt(dungeon.link, [dungeon.yield(1)[0]![0]])),
];

/**
 * Reordering the dungeons moves these names and the tab numbers together.
 */
export const tabNames = texts({ LYLLZIYUANFUBTN_TABS: dungeons.map(({ name }) => name) });
