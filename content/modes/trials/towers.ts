/*
 * Builds the great tower of 400 floors and four spirit towers of 120 floors each, with their
 * enemies, rewards, tasks and achievements. `floor` turns a tower and a floor number into a row
 * plus its goods, and the default export splits these into the tower table and the reward tables.
 * Above floor 120 the great tower needs teams of its own, so `guardsOf` supplies the same number
 * to the floor and to the team that it points at.
 */
import { ECampTowerType as Camp } from '@/battle/sim/kinds/fightTypes';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import type { EPointKey } from '@/shell/points/pointKeys';
import { ETaskType } from '@/social/tasks/taskTypes';
import { MOON_DEW, POUCH, POWDER, SUN_SPARK, WAKING_STONE } from '../../cards/gear/gouYu/magatama';
import { artifactFragments } from '../../growth/shenQi/artifacts';
import { milestonePacks } from '../../growth/treasures/fragments';
import { foundAt } from '../../items/sources';
import { lateTeam, steepened, strengthAt } from '../../monsters/teams';
import { climb, range } from '../../numbers';
import { parameters } from '../../parameters';
import { achievements } from '../../ranks/define';
import { pointId } from '../../shell/points';
import { inOrder, tasks } from '../../social/tasks/define';
import { t, table, type LinkId } from '../../table';
import { campBuffOf } from './buffs';
import {
  cores,
  deepLamps,
  floorReferences,
  id,
  jade,
  lanterns,
  rewards,
  starSouls,
  stones,
  thresholdStones,
} from './define';

/**
 * The order counts: a tower's index goes into `campTowerBuff`, and index + 2 is the subtype of its
 * tasks.
 */
const spirits: [camp: Camp, point: EPointKey, zh: string, en: string][] = [
  [Camp.WIND, 'windTower', '风灵塔', 'Tower of wind'],
  [Camp.FIRE, 'fireTower', '火灵塔', 'Tower of fire'],
  [Camp.WATER, 'waterTower', '水灵塔', 'Tower of water'],
  [Camp.SOIL, 'soilTower', '地灵塔', 'Tower of earth'],
];

/** The spirit towers open to players who have climbed about this far on the road of monster teams. */
const SPIRIT_START = 20;

/**
 * The first pack belongs to floor 5, the second to floor 15, and so on until the list ends.
 */
const artifactPacks = milestonePacks(artifactFragments);

/** Halfway between two tenth floors, a tower's own prize takes the place of the jade. */
const isHalfway = (lv: number) => lv % 10 === 5;

/**
 * Decides the special part of what a floor of the great tower pays the first time.
 */
function firstPrizeOf(lv: number): Goods {
  // Floor 25 takes index 2, the third pack. Past the end of the list the lookup gives undefined.
  const pack = isHalfway(lv) ? artifactPacks[Math.floor(lv / 10)] : undefined;
  // A halfway floor without a pack therefore pays 10 jade like its neighbours, and a tenth floor
  // pays two lanterns.
  return pack ?? (lv % 10 ? jade(10) : lanterns(2));
}

/**
 * Floor 5 still pays 10 jade, floor 15 pays 15 of `POWDER`, and floor 20 pays 50 jade.
 */
const spiritPrizeOf = (lv: number): Goods => (isHalfway(lv) && lv > 10 ? [POWDER, lv] : jade(lv % 10 ? 10 : 50));

/**
 * Floor 50 picks index 5 % 3 = 2, floor 60 index 0 and floor 70 index 1. From 50 on the floor must
 * be a multiple of ten, or the index would be a fraction and find nothing.
 */
const QUENCHERS = [MOON_DEW, SUN_SPARK, WAKING_STONE];

/** From floor 20 on, a spirit tower's stages give magatama, and from floor 50 on what quenches them too. */
const magatamaOf = (lv: number): Goods[] => [
  ...(lv >= 20 ? [[POUCH, 1] as Goods] : []),
  ...(lv >= 50 ? [[QUENCHERS[(lv / 10) % QUENCHERS.length]!, 2] as Goods] : []),
];

/**
 * Goods travel beside the row, not in it, because they belong to another table.
 */
function floor(type: Camp, lv: number, monsterTeam: number, goods: Goods[], firstGoods?: Goods[]) {
  // Each tower has 1000 numbers to itself, which is ample for 400 floors.
  const reward = id(10_000 + 1000 * type + lv);
  // This number leaves out the tower, so only one tower may have first rewards. At present that is
  // the great one.
  const firstReward = firstGoods && id(20_000 + lv);
  // Without first goods the row has no `firstReward` key at all.
  return {
    row: { id: 1000 * type + lv, type, lv, monsterTeam, reward, ...(firstReward && { firstReward }) },
    goods,
    firstGoods,
  };
}

/**
 * The goals of the tower's tasks follow this number, but the last achievement repeats 400 by hand.
 */
const TOWER_FLOORS = 400;
/** Up to here the floors are the steps of the shared road. */
const ROAD_FLOORS = 120;

/**
 * Above the road the tower rises more slowly, as a player's growth does: what he gains in three days is worth at least as
 * much as five floors, after which the line-ups come again. So no team stands before one of them for longer.
 */
const RISES: [upTo: number, steps: number][] = [[140, 1], [200, 0.75], [TOWER_FLOORS, 0.4]]; // prettier-ignore

const guardsOf = (lv: number) => (lv > ROAD_FLOORS ? id(50_000 + lv) : lv);
/**
 * Makes 280 teams, for floors 121 to 400. Up to 120 a floor uses the team with its own number.
 */
const guards = range(ROAD_FLOORS + 1, TOWER_FLOORS - ROAD_FLOORS).map((lv) =>
  lateTeam(guardsOf(lv), lv, strengthAt(climb(lv, RISES))),
);

/**
 * Floor 10 of the great tower pays `stones(3000)` and `cores(120)` each time. The spirit towers
 * pass no first goods.
 */
const floors = [
  ...range(1, TOWER_FLOORS).map((lv) =>
    floor(
      Camp.NORMAL,
      lv,
      guardsOf(lv),
      [stones(1000 + 200 * lv), cores(40 + 8 * lv)],
      [firstPrizeOf(lv), thresholdStones(2 + lv / 5)],
    ),
  ),
  ...spirits.flatMap(([camp]) =>
    range(1, 120).map((lv) =>
      floor(camp, lv, steepened(SPIRIT_START + lv), [
        spiritPrizeOf(lv),
        starSouls(1 + lv / 20),
        stones(3000 + 200 * lv),
      ]),
    ),
  ),
];

/**
 * Goal 5 gets number 1000 and goal 10 gets 1001 in subtype 1, so no two goals of a tower may fall
 * within the same ten. The prizes go round in threes, and spirit towers add magatama.
 */
const stages = (subType: number, point: EPointKey, zh: string, en: string, goals: number[], linkId: LinkId) =>
  tasks(
    goals.map((para, step) => ({
      id: id(1000 * subType + Math.floor(para / 10)),
      type: ETaskType.CAMP_TOWER,
      subType,
      point: pointId(point),
      para,
      linkId,
      goods: [[lanterns(3), jade(100), deepLamps(1)][step % 3]!, ...(subType > 1 ? magatamaOf(para) : [])],
      text: { desc: t(`${zh}通关第${para}层`, `Clear floor ${para} of the ${en}`) },
    })),
  );

/**
 * A count of 12 gives 10 to 120, the height of a spirit tower.
 */
const tens = (count: number) => range(1, count).map((step) => 10 * step);

/**
 * Each of the four opening lists has seven flags with four of them set. The first six places open
 * two towers each and the last opens all four, so a change to one list can leave a day uneven.
 */
export default [
  table(EXlsName.MONSTER_TEAM, guards, { cards: EXlsName.GLOBAL_MONSTER, bossId: EXlsName.GLOBAL_MONSTER }),
  table(
    EXlsName.CAMP_TOWER,
    floors.map(({ row }) => row),
    floorReferences,
  ),
  rewards(floors.map(({ row, goods }) => [row.reward, goods])),
  rewards(floors.flatMap(({ row, firstGoods }) => (firstGoods ? [[row.firstReward!, firstGoods] as const] : []))),
  parameters({
    campTowerFree: 2,
    campTowerBuy: 5,
    campTowerSpends: [jade(20), jade(30), jade(50)],
    campTowerLimit: 5,
    campTowerBuff: spirits.map(([camp], index) => [camp, campBuffOf(camp), index]),
    campTowerType3: [1, 0, 1, 0, 1, 0, 1],
    campTowerType4: [0, 1, 0, 1, 0, 1, 1],
    campTowerType5: [1, 0, 1, 0, 0, 1, 1],
    campTowerType6: [0, 1, 0, 1, 1, 0, 1],
  }),
  ...stages(1, 'campTower', '通天塔', 'Tower to heaven', [5, ...tens(TOWER_FLOORS / 10)], 1001),
  ...spirits.flatMap(([, point, zh, en], index) => stages(index + 2, point, zh, en, [3, ...tens(12)], 1008)),
  ...achievements(
    ERankingType.CAMP_TOWER,
    inOrder({ 0: 20, 1: 40, 2: 60, 3: 80, 4: 100, 5: 150, 6: 200, 7: 250, 8: 300, 9: 400 }).map(([number, score]) => ({
      number,
      score,
      name: t('登塔先锋', 'First up the tower'),
      desc: t('全服首位通关通天塔第%s层', 'Be the first to clear floor %s of the Tower to heaven'),
    })),
  ),
  foundAt('lyLLClimbingTower', [3001, 3002, ...new Set(artifactPacks.map(([item]) => item))]),
  foundAt('lySLMJMain', [3003, POWDER, POUCH, ...QUENCHERS]),
];
