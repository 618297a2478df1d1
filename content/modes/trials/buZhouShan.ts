import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { treasureFragments } from '../../growth/lingBao/treasures';
import { rarePacks } from '../../growth/treasures/fragments';
import { items } from '../../items/items';
import { goods, shop } from '../../items/shops/define';
import { guildLink } from '../../items/shops/links';
import { foundAt } from '../../items/sources';
import { climb, range } from '../../numbers';
import { achievements } from '../../ranks/define';
import { links } from '../../shell/link';
import { inOrder } from '../../social/tasks/define';
import { t, table } from '../../table';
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
import { guards } from './guards';

const BOUTS = 12;
const ROUNDS = 50;
/** Later rounds pay no more shards than this one. */
const BEST_SHARDS = 17;

export const PILLAR_SHARD = id(1);
const shards = (num: number): Goods => [PILLAR_SHARD, num];
const shardsOf = (round: number) => shards(30 + 8 * Math.min(round, BEST_SHARDS));

/** The first rewards of a round, by bout. */
const chests: Record<number, (round: number) => Goods> = {
  6: (round) => shards(100 + 20 * round),
  9: (round) => jade(50 + 10 * round),
  12: () => deepLamps(1),
};

/**
 * By how many steps of the road of monster teams each round is harder than the one before. A player climbs five rounds on
 * the first day and some three in the second week. After a month a round takes him about a week.
 */
const RISES: [upTo: number, steps: number][] = [[4, 8], [10, 7.5], [12, 15], [14, 9], [20, 6], [ROUNDS, 4]]; // prettier-ignore
/** The step at which a round begins. */
const startOf = (round: number) => Math.floor(14 + climb(round, RISES));

/** The last round whose enemies are those of the road. */
const ROAD_ROUNDS = 10;
/** How strong the guards are for their steps. With this share, the climb goes on evenly where they take over. */
const GUARDS_SHARE = 0.97;
/**
 * By how many steps each bout of the later rounds is above the round's beginning. The second to fourth meet a team that is
 * wounded and has hardly a buff yet. So each bout holds a player up for about as long as the others do.
 */
const BOUT_STEPS = [5, 0, 3, 4, 8, 11, 12, 11, 10, 14, 16, 20];

const floors = range(1, BOUTS * ROUNDS).map((floor) => {
  const [round, bout] = [Math.ceil(floor / BOUTS), ((floor - 1) % BOUTS) + 1];
  return {
    id: floor,
    round,
    bout,
    monsterTeam: round > ROAD_ROUNDS ? id(42_000 + floor) : startOf(round) + Math.floor(bout / 3),
    reward: id(40_000 + floor),
    ...(chests[bout] && { firstReward: id(41_000 + floor) }),
  };
});
const laterTeams = floors
  .filter(({ round }) => round > ROAD_ROUNDS)
  .map(({ id: floor, round, bout, monsterTeam }) =>
    guards(monsterTeam, floor, startOf(round) + BOUT_STEPS[bout - 1]!, GUARDS_SHARE),
  );

export default [
  table(EXlsName.MONSTER_TEAM, laterTeams, { cards: EXlsName.GLOBAL_MONSTER, bossId: EXlsName.GLOBAL_MONSTER }),
  table(EXlsName.BU_ZHOU_SHAN, floors, floorReferences),
  rewards(floors.map(({ reward, round }) => [reward, [shardsOf(round), stones(5000 * round)]])),
  rewards(
    floors.flatMap(({ firstReward, round, bout }) =>
      firstReward ? [[firstReward, [chests[bout]!(round)]] as [number, Goods[]]] : [],
    ),
  ),
  ...achievements(
    ERankingType.BU_ZHOU_SHAN,
    inOrder({ 0: 2, 1: 4, 2: 6, 3: 9, 4: 12, 5: 15, 6: 18, 7: 22, 8: 27, 9: 33, 10: 40, 11: 50 }).map(
      ([number, round]) => ({
        number,
        score: BOUTS * round,
        name: t('再续天柱', 'Up the broken pillar'),
        desc: t('全服首位通过不周山第%s关', 'Be the first to clear %s bouts of Mount Buzhou'),
      }),
    ),
  ),

  ...items([
    {
      id: PILLAR_SHARD,
      type: 1,
      icon: 'crystal-cluster.azure',
      quality: 4,
      name: t('天柱石', 'Pillar shard'),
      desc: t(
        '天柱崩折时落下的碎石，可在不周铺换物。',
        'It fell when the pillar of heaven broke. The Buzhou shop takes it.',
      ),
    },
  ]),
  foundAt('lyBZSMain', [PILLAR_SHARD]),
  ...links([guildLink(3047, EShopId.SHOP12, t('不周铺', 'Buzhou shop'), 32)]),
  table(EXlsName.ITEM_MONITOR, [{ id: id(1), items: [PILLAR_SHARD], pos: [[0, 0]] }]),
  shop({ id: EShopId.SHOP12, moneyBarId: id(1) }),
  ...goods(
    EShopId.SHOP12,
    id,
    [
      [1, deepLamps(1), shards(600)],
      [2, lanterns(1), shards(120)],
      [3, starSouls(5), shards(150)],
      [4, thresholdStones(20), shards(80)],
      [5, cores(1000), shards(60)],
      [6, stones(50_000), shards(60)],
      ...rarePacks(treasureFragments, PILLAR_SHARD, { 7105: 7, 7109: 8, 7106: 9, 7112: 10 }),
    ],
    { maxNum: 5, refreshType: EShopRefreshType.WEEK },
  ),
];
