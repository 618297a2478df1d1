import type { RangeEntry } from '@/config/accessors/goodsAccessor';
import type { Goods } from '@/config/tables';
import { EResourceId } from '@/core/constants/goods';
import { items } from '../../items/items';
import { t } from '../../table';
import { cores, jade, lanterns, rewards, starSouls, stones } from '../trials/define';
import { arenaParameters, id } from './define';

export const ROPE = id(2001);
export const SCALE = id(2002);
export const scales = (num: number): Goods => [SCALE, num];

type Prize = [number: number, count: number, goods: Goods[]];

/** `count` is the number of fights that opens the chest. */
const chests: Prize[] = [
  [2010, 3, [scales(60), stones(20_000)]],
  [2011, 8, [scales(90), cores(800)]],
  [2012, 15, [scales(120), jade(60)]],
  [2013, 25, [scales(160), lanterns(3)]],
];
/** `count` is the number of victories that completes the task. */
const tasks: Prize[] = [
  [2020, 1, [scales(30)]],
  [2021, 3, [scales(50), stones(20_000)]],
  [2022, 6, [scales(80), jade(40)]],
  [2023, 10, [scales(120), starSouls(8)]],
  [2024, 15, [scales(180), jade(100)]],
];
const pairsOf = (list: Prize[]) => list.map(([number, count]): RangeEntry => [id(number), count]);
const rewardsOf = (list: Prize[]) => rewards(list.map(([number, , goods]) => [id(number), goods] as const));

export default [
  arenaParameters({
    xldcAttackAdd: 20,
    xldcWinAddLimit: [[12, 30]],
    xldcDefenseReduce: -14,
    xldcLoseReduceLimit: [[-22, -8]],
    xldcChallCount: 5,
    xldcChallBuy: 5,
    xldcChallPrice: [[EResourceId.XIAN_YU, 50]],
    xldcChallItem: [[ROPE, 1]],
    xldcItemSpend: [[ROPE, 1]],
    xldcScore: 1000,
    xldcRankHiding: [
      [10, 2],
      [50, 1],
    ],
    xldcWinReward: [scales(15), stones(6000)],
    xldcLoseReward: [scales(6), stones(2000)],
    xldcSessionRewards: pairsOf(chests),
    xldcWinTimeRewards: pairsOf(tasks),
  }),
  rewardsOf(chests),
  rewardsOf(tasks),

  ...items([
    {
      id: ROPE,
      type: 1,
      icon: 'rope-coil.violet',
      quality: 4,
      name: t('渡索', 'Crossing rope'),
      desc: t('一束渡索，可再过一次凶犁深峡。', 'One more crossing of the gorge.'),
    },
    {
      id: SCALE,
      type: 1,
      icon: 'dragon-head.violet',
      quality: 5,
      name: t('凶犁龙鳞', 'Gorge scale'),
      desc: t('三阵得胜者所得，可在斗场铺换物。', 'Won with three teams. The gorge’s shop takes it.'),
    },
  ]),
];
