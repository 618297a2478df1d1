// The five fortunes: what each can bring, its stages, tasks and packs.
import { EMiniActivityType as Fortune } from '@/activities/draws/fortune/fortuneRules';
import type { Goods } from '@/config/tables';
import type { EPointKey } from '@/shell/points/pointKeys';
import { toolOf } from '../../cards/gear/faQi';
import { magatamaOf, MOON_DEW, POUCH, POWDER, SUN_SPARK, WAKING_STONE } from '../../cards/gear/gouYu/magatama';
import { DRAGON_SAND, FROST, IRON, SOUL_STONE, WEAPON_SHARD } from '../../cards/gear/materials';
import { DEW, soilOf, SPADE, STAKE } from '../../cards/gear/xiRang/soils';
import { CASKET, STONES } from '../../recharge/goods';
import { type Targets } from '../../social/tasks/define';
import { t, type LinkId } from '../../table';

/** The point, its links and one to three targets, by their tasks' numbers within the turn. */
type Deed = [point: EPointKey, link: LinkId, targets: Targets];

export interface FortuneContent {
  id: Fortune;
  name: string;
  /** Two rare prizes, each with how often a player can get it in a turn. The first is guaranteed. */
  rare: [prize: Goods, cap: number][];
  /** Eight more, from the best to the commonest. */
  common: Goods[];
  deeds: Deed[];
  /** What a few pearls buy for certain. */
  sure: Goods;
}

const artifact = (id: number, num: number): Goods => [7000 + id, num];
const [FINE, HOLY] = [5, 6];
const tool = (kind: number, num: number): Goods => [toolOf(kind), num];

export const fortunes: FortuneContent[] = [
  {
    id: Fortune.YUN_SHI_SI_LING,
    name: t('四灵运', 'The four spirits'),
    rare: [[[WEAPON_SHARD, 2], 2], [[SOUL_STONE, 4000], 4]],
    common: [[DRAGON_SAND, 10], [SOUL_STONE, 600], [FROST, 30], [CASKET, 1], [SOUL_STONE, 300], [DRAGON_SAND, 4], [IRON, 60], [STONES, 30_000]],
    deeds: [['campTowerNum', 'lyLLClimbingTower', { 0: 5, 1: 15, 2: 30 }], ['lianQi', 'lyMakeMain:1', { 3: 3, 4: 10 }], ['xinMoNum', 'lyXinMoChallenge', { 5: 5 }]],
    sure: [WEAPON_SHARD, 1],
  },
  {
    id: Fortune.YUN_SHI_FA_QI,
    name: t('百器运', 'A hundred tools'),
    rare: [[tool(0, 25), 2], [tool(4, 10), 4]],
    common: [tool(8, 2), tool(1, 2), tool(2, 1), tool(3, 1), tool(5, 1), tool(6, 1), [DRAGON_SAND, 4], [STONES, 30_000]],
    deeds: [['lianDan', 'lyMakeMain', { 0: 5, 1: 12, 2: 20 }], ['cardUpgrade', 'lySMMain', { 3: 10, 4: 30 }], ['xinMoNum', 'lyXinMoChallenge', { 5: 5 }]],
    sure: tool(0, 10),
  },
  {
    id: Fortune.YUN_SHI_GOU_YU,
    name: t('勾玉运', 'The curved jewels'),
    rare: [[[magatamaOf(4, 2), 1], 3], [[magatamaOf(3, 3), 1], 5]],
    common: [[WAKING_STONE, 1], [MOON_DEW, 4], [SUN_SPARK, 4], [POUCH, 1], [POWDER, 25], [MOON_DEW, 2], [SUN_SPARK, 2], [POWDER, 10]],
    deeds: [['dispatchTaskNum', 'lyMissionsMain', { 0: 5, 1: 12, 2: 24 }], ['compassNum', 'lyLPMain', { 3: 10, 4: 25 }], ['shopBuy', 'lyShangHuiMain', { 5: 10 }]],
    sure: [magatamaOf(3, 1), 2],
  },
  {
    id: Fortune.YUN_SHI_SHEN_QI,
    name: t('神器运', 'The first artifacts'),
    rare: [[artifact(3, 30), 3], [artifact(10, 10), 5]],
    common: [artifact(4, 5), artifact(6, 4), artifact(8, 4), artifact(2, 6), artifact(5, 6), artifact(7, 5), artifact(1, 8), artifact(9, 6)],
    deeds: [['resource', 'lyLLZiYuanFuBen', { 0: 5, 1: 12, 2: 25 }], ['buZhouNum', 'lyBZSMain', { 3: 5, 4: 15 }], ['xinMoNum', 'lyXinMoChallenge', { 5: 5 }]],
    sure: artifact(3, 15),
  },
  {
    id: Fortune.YUN_SHI_XI_RANG,
    name: t('厚土运', 'The deep earth'),
    rare: [[[soilOf(HOLY, 2), 1], 3], [[soilOf(HOLY, 9), 1], 1]],
    common: [[SPADE, 1], [soilOf(FINE, 1), 1], [STAKE, 4], [soilOf(FINE, 2), 1], [DEW, 20], [STAKE, 2], [DEW, 10], [STONES, 30_000]],
    deeds: [['lxysNum', 'lyYuShuMain', { 0: 5, 1: 12, 2: 25 }], ['shopBuy', 'lyShangHuiMain', { 3: 5, 4: 15 }], ['dispatchTaskNum', 'lyMissionsMain', { 5: 10 }]],
    sure: [soilOf(FINE, 3), 2],
  },
]; // prettier-ignore
