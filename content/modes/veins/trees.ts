// The trees on the mountains, the squirrels, and the storehouse.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { ELogId } from '@/core/constants/logIds';
import type { MountainParams } from '@/modes/veins/veinRows';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { sales } from '../../recharge/sale';
import { t, table } from '../../table';
import { parameterRows } from '../bosses/define';
import { cores, darkIron, jade, lanterns, starSouls, stones } from '../trials/define';
import { id, nuts } from './define';

/**
 * In seconds. The trees give their time in hours, fractions included, so 1.5 hours becomes 5400.
 */
const HOUR = 3600;

/** By level: the time that one squirrel needs, how tired it gets, and what the tree may bear. */
const trees: { hours: number; tired: number; yields: [id: number, goods: Goods][] }[] = [
  {
    hours: 1,
    tired: 8,
    yields: [
      [10, stones(22_000)],
      [11, cores(420)],
      [12, nuts(4)],
    ],
  },
  {
    hours: 1.5,
    tired: 10,
    yields: [
      [20, darkIron(12)],
      [21, cores(700)],
      [22, nuts(6)],
    ],
  },
  {
    hours: 2,
    tired: 12,
    yields: [
      [30, stones(52_000)],
      [31, starSouls(2)],
      [32, nuts(9)],
    ],
  },
  {
    hours: 2.5,
    tired: 14,
    yields: [
      [40, jade(18)],
      [41, starSouls(3)],
      [42, nuts(12)],
    ],
  },
  {
    hours: 3,
    tired: 16,
    yields: [
      [50, jade(25)],
      [51, starSouls(4)],
      [52, nuts(16)],
    ],
  },
  {
    hours: 4,
    tired: 20,
    yields: [
      [60, jade(40)],
      [61, lanterns(1)],
      [62, nuts(24)],
    ],
  },
];

/**
 * Ordered from fresh to tired: the limits rise while the speed falls, until a dozing squirrel has
 * half the speed of a lively one. The numbers 1 to 4 double as text ids, and the texts of the
 * gifts start right after them at `id(5)`. A fifth stage would take the id of the first gift's
 * text unless `textOfGift` moves up as well.
 */
const stages = [
  { id: 1, tired: 40, speed: 10_000, name: t('精神抖擞', 'Lively') },
  { id: 2, tired: 70, speed: 8500, name: t('微有倦意', 'Yawning') },
  { id: 3, tired: 95, speed: 7000, name: t('步履沉沉', 'Weary') },
  { id: 4, tired: 120, speed: 5000, name: t('昏昏欲睡', 'Dozing') },
];

/**
 * The type argument checks the names and shapes of these values. In `resourcePool` the first
 * numbers are the six tree levels and the second ones add up to 100, so raising one share means
 * lowering another to keep that sum. `tiredStages` is derived from `stages`, which makes the first
 * entry 40, 10,000 and the id of its name. Edit the stages there and not here.
 */
const parameters = parameterRows<MountainParams>({
  adjoin: 8,
  enemy: 3,
  resourcePool: [[1, 28], [2, 25], [3, 21], [4, 14], [5, 8], [6, 4]],
  refreshTime: 40,
  initialSeparation: 2,
  interval: 10,
  maxJournal: 30,
  pirateConstant: 2,
  gatherConstant: 1,
  handResetSpent: [nuts(10)],
  squirrelPrices: [nuts(40), nuts(90), nuts(160), nuts(260)],
  tiredStages: stages.map(({ id: stage, tired, speed }) => [tired, speed, id(stage)]),
  walkingTrees: [9, 360],
}); // prettier-ignore

const gifts: { id: number; name: string; colour: number; money: number; limit: number; goods: Goods[] }[] = [
  { id: 1, name: t('松间晨露', 'Dew on the needles'), colour: 1, money: 0, limit: 1, goods: [nuts(5), stones(20_000)] },
  { id: 2, name: t('一兜松子', 'A pocketful of nuts'), colour: 2, money: 6, limit: 2, goods: [nuts(45), jade(60)] },
  { id: 3, name: t('满仓过冬', 'Stores for the winter'), colour: 3, money: 30, limit: 2, goods: [nuts(200), jade(300), starSouls(10)] },
  { id: 4, name: t('山神的谢礼', 'Thanks from the mountain'), colour: 4, money: 68, limit: 1, goods: [nuts(420), jade(680), lanterns(8)] },
]; // prettier-ignore
const payOfGift = (gift: number) => id(100 + gift);
/** The names of the stages come first. */
const textOfGift = (gift: number) => id(4 + gift);

/** A tree fills the storehouse by ten points for each of its levels; a day brings about 150 at first. */
const tiers = [
  { id: 1, money: 0, goods: jade(120), endPace: 300, discount: 100 },
  { id: 2, money: 6, goods: jade(300), endPace: 900, discount: 500 },
  { id: 3, money: 30, goods: jade(1200), endPace: 2000, discount: 400 },
];
/**
 * Gifts use `id(101)` to `id(104)` for their payments and tiers `id(121)` to `id(123)`. Both kinds
 * end up in `sales`, so the ranges must stay apart, which leaves room for twenty gifts.
 */
const payOfTier = (tier: number) => id(120 + tier);

/**
 * Inside the tree table `id` is the plain number from `yields`, such as 31, and hides the imported
 * function of that name. A tree's level is its place in `trees`, so inserting one renumbers those
 * after it, and levels 1 to 3 take three squirrels where higher ones take five. Gifts and tiers
 * each produce a row of their own table and a sale, joined by the payment id. `colour` is dropped
 * before the sale because only the gift table uses it. With a progress of 10, the first tier's 300
 * points take 30 tree levels.
 */
export default [
  table(EXlsName.SHANG_GU_LING_MAI_BASE, parameters),
  table(
    EXlsName.SHANG_GU_LING_MAI_RESOURCES,
    trees.flatMap(({ hours, tired, yields }, index) =>
      yields.map(([id, goods]) => ({
        id,
        resources: [goods],
        level: index + 1,
        time: hours * HOUR,
        tired,
        squirrelNum: index < 3 ? 3 : 5,
        SeparationNum: index < 3 ? 3 : 5,
      })),
    ),
    { resources: EXlsName.GLOBAL_ITEM },
  ),
  table(EXlsName.TXT_DESC, [
    ...stages.map(({ id: stage, name }) => ({ id: id(stage), name })),
    ...gifts.map(({ id: gift, name }) => ({ id: textOfGift(gift), name })),
  ]),

  table(
    EXlsName.SHANG_GU_LING_MAI_GIFT,
    gifts.map(({ id: gift, colour }, index) => ({
      id: gift,
      colour,
      openDay: 0,
      sort: index + 1,
      txtDesc: textOfGift(gift),
      pay: payOfGift(gift),
    })),
    { pay: EXlsName.RECHARGE, txtDesc: EXlsName.TXT_DESC },
  ),
  ...sales(
    gifts.map(({ colour: _colour, ...gift }) => ({
      ...gift,
      id: payOfGift(gift.id),
      type: ERechargeType.SGLM,
      limitType: ELimitTimeType.DAY,
    })),
  ),

  table(
    EXlsName.CORNUCOPIA,
    tiers.map(({ id: tier, endPace, discount }) => ({
      id: tier,
      startPace: 0,
      endPace,
      progress: 10,
      discount,
      pay: payOfTier(tier),
    })),
    { pay: EXlsName.RECHARGE },
  ),
  ...sales(
    tiers.map(({ id: tier, money, goods }) => ({
      id: payOfTier(tier),
      name: t('聚宝树洞', 'The hollow tree'),
      type: ERechargeType.CORNUCOPIA,
      money,
      goods: [goods],
      limit: 1,
      limitType: ELimitTimeType.FOREVER,
    })),
  ),

  table(EXlsName.TXT_LOG, [
    { id: ELogId.LOG_SHANG_GU_LING_MAI, _desc: t('松鼠从别的山头拖回了%s。', 'Your squirrels came home from another mountain with %s.') },
    { id: ELogId.LOG_SHANG_GU_LING_MAI_PULL, _desc: t('松鼠在自家山头收下了%s。', 'Your squirrels gathered %s on your own mountain.') },
    { id: ELogId.LOG_SHANG_GU_LING_MAI_PLUNDER, _desc: t('%s的松鼠拖走了%s。', 'The squirrels of %s have dragged away %s.') },
  ]), // prettier-ignore
];
