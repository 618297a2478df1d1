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
import { range } from '../../numbers';
import { achievements } from '../../ranks/define';
import { links } from '../../shell/link';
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

const BOUTS = 12;
const ROUNDS = 50;
/** From here on a round takes a player but a few days, and pays no more shards than this one. */
const LAST_STEEP = 17;
/** From here on a day brings a player little, so the rounds rise more slowly again. */
const FIRST_GENTLE = 27;

export const PILLAR_SHARD = id(1);
const shards = (num: number): Goods => [PILLAR_SHARD, num];
const shardsOf = (round: number) => shards(30 + 8 * Math.min(round, LAST_STEEP));

/** The first rewards of a round, by bout. */
const chests: Record<number, (round: number) => Goods> = {
  6: (round) => shards(100 + 20 * round),
  9: (round) => jade(50 + 10 * round),
  12: () => deepLamps(1),
};

/**
 * The place on the road of monster teams at which a round begins. A team takes its wounds from bout to bout and starts each
 * round afresh, so the enemies rise from round to round and hardly within one. A player climbs four rounds on the first day.
 * Later a round takes two to five days, since it rises by what the player gains in that time.
 */
const startOf = (round: number) =>
  14 +
  Math.floor(
    8 * round -
      0.5 * Math.max(0, round - 4) -
      4.5 * Math.max(0, round - LAST_STEEP) -
      Math.max(0, round - FIRST_GENTLE),
  );

const floors = range(1, BOUTS * ROUNDS).map((floor) => {
  const [round, bout] = [Math.ceil(floor / BOUTS), ((floor - 1) % BOUTS) + 1];
  return {
    id: floor,
    round,
    bout,
    monsterTeam: startOf(round) + Math.floor(bout / 3),
    reward: id(40_000 + floor),
    ...(chests[bout] && { firstReward: id(41_000 + floor) }),
  };
});

export default [
  table(EXlsName.BU_ZHOU_SHAN, floors, floorReferences),
  rewards(floors.map(({ reward, round }) => [reward, [shardsOf(round), stones(5000 * round)]])),
  rewards(
    floors.flatMap(({ firstReward, round, bout }) =>
      firstReward ? [[firstReward, [chests[bout]!(round)]] as [number, Goods[]]] : [],
    ),
  ),
  ...achievements(
    ERankingType.BU_ZHOU_SHAN,
    [2, 4, 6, 9, 12, 15, 18, 22, 27, 33, 40, 50].map((round) => ({
      score: BOUTS * round,
      name: t('再续天柱', 'Up the broken pillar'),
      desc: t('全服首位通过不周山第%s关', 'Be the first to clear %s bouts of Mount Buzhou'),
    })),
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
  foundAt(1006, [PILLAR_SHARD]),
  ...links([guildLink(3047, EShopId.SHOP12, t('不周铺', 'Buzhou shop'), 32)]),
  table(EXlsName.ITEM_MONITOR, [{ id: id(1), items: [PILLAR_SHARD], pos: [[0, 0]] }]),
  shop({ id: EShopId.SHOP12, moneyBarId: id(1) }),
  ...goods(
    EShopId.SHOP12,
    id(1),
    [
      [deepLamps(1), shards(600)],
      [lanterns(1), shards(120)],
      [starSouls(5), shards(150)],
      [thresholdStones(20), shards(80)],
      [cores(1000), shards(60)],
      [stones(50_000), shards(60)],
      ...rarePacks(treasureFragments, PILLAR_SHARD),
    ],
    { maxNum: 5, refreshType: EShopRefreshType.WEEK },
  ),
];
