// The rows of WMZB_REWARD: what donations, the quiz and the jade tree give.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import '@/sect/war/alliance/betweenFightsRows';
import type { WmzbRewardRow } from '@/sect/war/alliance/warRows';
import { EPrepareWarType } from '@/sect/war/alliance/wmzbTypes';
import {
  cores,
  darkIron,
  deepLamps,
  jade,
  lanterns,
  starSouls,
  stones,
  thresholdStones,
} from '../../../../modes/trials/define';
import { table, type TableSource, t } from '../../../../table';
import { DEW, dew, grain, id, merit } from './supplies';

/** Prizes with their texts, whose ids are derived from those of the rows. */
const prizes = (list: readonly [row: number, text: string, reward: WmzbRewardRow['reward']][]): TableSource[] => [
  table(
    EXlsName.WMZB_REWARD,
    list.map(([row, , reward]) => ({ id: row, txtDesc: id(6100 + row), reward })),
    { txtDesc: EXlsName.TXT_DESC, reward: EXlsName.GLOBAL_ITEM },
  ),
  table(
    EXlsName.TXT_DESC,
    list.map(([row, desc]) => ({ id: id(6100 + row), name: desc, desc })),
  ),
];

export const donations = prizes([
  [EPrepareWarType.LOWER, t('捐献仙石', 'Spirit stones'), [merit(4)]],
  [EPrepareWarType.HIGHER, t('捐献军粮', 'Army grain'), [merit(12), dew(1)]],
]);

// --- The quiz

const tiers: [tier: number, text: string, reward: Goods[]][] = [
  [1, t('三甲全中', 'All three'), [merit(200), dew(12), deepLamps(6)]],
  [2, t('猜中第一、第二', 'First and second'), [merit(140), dew(8), deepLamps(3)]],
  [3, t('猜中第一', 'First'), [merit(100), dew(6), lanterns(6)]],
  [4, t('猜中第二', 'Second'), [merit(70), dew(4), lanterns(4)]],
  [5, t('猜中第三', 'Third'), [merit(50), dew(3), lanterns(2)]],
  [6, t('无一猜中', 'None of them'), [merit(20), dew(1)]],
];
const TIER = 200;

export const quiz = prizes(tiers.map(([tier, text, reward]) => [TIER + tier, text, reward]));
export const wmzbGuess = tiers.map(([tier]): [number, number] => [tier, TIER + tier]);

// --- The jade tree

const POOL = 300;
const TOP = 10;
const numerals = '一二三四五六七八九十';

const drawn: [goods: Goods, weight: number][] = [
  [stones(20_000), 200], [cores(250), 180], [thresholdStones(8), 150], [darkIron(20), 130], [lanterns(1), 100],
  [starSouls(2), 90], [merit(8), 80], [jade(20), 50], [deepLamps(1), 20],
]; // prettier-ignore

/** The heart of a floor; the higher the floor, the more it holds. */
const heartOf = (floor: number): Goods[] => [
  merit(10 + 6 * floor),
  floor % 3 ? starSouls(2 + floor) : lanterns(2 + floor),
  ...(floor % 3 ? [] : [jade(15 * floor)]),
];

export const tree = prizes([
  [POOL, t('花苞', 'Buds'), drawn.map(([[item, num], weight]) => [item, num, weight])],
  ...Array.from({ length: TOP }, (_, index): Parameters<typeof prizes>[0][number] => {
    const floor = index + 1;
    const isTop = floor === TOP;
    const text = isTop
      ? t('第十层起每层花心', `The heart of floor ${TOP}, and of each above it`)
      : t(`第${numerals[index]}层花心`, `The heart of floor ${floor}`);
    return [POOL + floor, text, heartOf(floor)];
  }),
  [
    POOL + TOP + 1,
    t('初登第十层，另得菩提果', `The fruit of the tree, once for whoever reaches floor ${TOP}`),
    [jade(600), deepLamps(10), starSouls(40), merit(200)],
  ],
]);

export const treeParameters = {
  wmzbJackpotConsume: Array.from({ length: TOP }, (_, index): [number, number, number] => [
    index + 1,
    DEW,
    1 + Math.floor(index / 3),
  ]),
  wmzbJackpotReward: POOL,
  wmzbJackpotExtraReward: Array.from({ length: TOP - 1 }, (_, index): [number, number] => [
    index + 1,
    POOL + index + 1,
  ]),
  wmzbJackpotLastReward: [[TOP, POOL + TOP, POOL + TOP + 1]] satisfies [[number, number, number]],
};

/** What an hour of helping the alliance is worth, for the tasks. */
export const helpReward = (step: number): Goods[] => [merit(15 + 10 * step), grain(1 + step), dew(1 + step)];
