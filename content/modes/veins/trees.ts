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

const HOUR = 3600;

/** By level: the time that one squirrel needs, how tired it gets, and what the tree may bear. */
const trees: { hours: number; tired: number; yields: Goods[] }[] = [
  { hours: 1, tired: 8, yields: [stones(22_000), cores(420), nuts(4)] },
  { hours: 1.5, tired: 10, yields: [darkIron(12), cores(700), nuts(6)] },
  { hours: 2, tired: 12, yields: [stones(52_000), starSouls(2), nuts(9)] },
  { hours: 2.5, tired: 14, yields: [jade(18), starSouls(3), nuts(12)] },
  { hours: 3, tired: 16, yields: [jade(25), starSouls(4), nuts(16)] },
  { hours: 4, tired: 20, yields: [jade(40), lanterns(1), nuts(24)] },
];

const stages = [
  { tired: 40, speed: 10_000, name: t('精神抖擞', 'Lively') },
  { tired: 70, speed: 8500, name: t('微有倦意', 'Yawning') },
  { tired: 95, speed: 7000, name: t('步履沉沉', 'Weary') },
  { tired: 120, speed: 5000, name: t('昏昏欲睡', 'Dozing') },
];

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
  tiredStages: stages.map(({ tired, speed }, index) => [tired, speed, id(1 + index)]),
  walkingTrees: [9, 360],
}); // prettier-ignore

const gifts: { name: string; colour: number; money: number; limit: number; goods: Goods[] }[] = [
  { name: t('松间晨露', 'Dew on the needles'), colour: 1, money: 0, limit: 1, goods: [nuts(5), stones(20_000)] },
  { name: t('一兜松子', 'A pocketful of nuts'), colour: 2, money: 6, limit: 2, goods: [nuts(45), jade(60)] },
  { name: t('满仓过冬', 'Stores for the winter'), colour: 3, money: 30, limit: 2, goods: [nuts(200), jade(300), starSouls(10)] },
  { name: t('山神的谢礼', 'Thanks from the mountain'), colour: 4, money: 68, limit: 1, goods: [nuts(420), jade(680), lanterns(8)] },
]; // prettier-ignore
const payOfGift = (index: number) => id(101 + index);

/** A tree fills the storehouse by ten points for each of its levels; a day brings about 150 at first. */
const tiers = [
  { money: 0, goods: jade(120), endPace: 300, discount: 100 },
  { money: 6, goods: jade(300), endPace: 900, discount: 500 },
  { money: 30, goods: jade(1200), endPace: 2000, discount: 400 },
];
const payOfTier = (index: number) => id(121 + index);

export default [
  table(EXlsName.SHANG_GU_LING_MAI_BASE, parameters),
  table(
    EXlsName.SHANG_GU_LING_MAI_RESOURCES,
    trees.flatMap(({ hours, tired, yields }, index) =>
      yields.map((goods, kind) => ({
        id: 10 * (index + 1) + kind,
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
  table(
    EXlsName.TXT_DESC,
    [...stages, ...gifts].map(({ name }, index) => ({ id: id(1 + index), name })),
  ),

  table(
    EXlsName.SHANG_GU_LING_MAI_GIFT,
    gifts.map(({ colour }, index) => ({
      id: index + 1,
      colour,
      openDay: 0,
      sort: index + 1,
      txtDesc: id(1 + stages.length + index),
      pay: payOfGift(index),
    })),
    { pay: EXlsName.RECHARGE, txtDesc: EXlsName.TXT_DESC },
  ),
  ...sales(
    gifts.map(({ colour: _colour, ...gift }, index) => ({
      ...gift,
      id: payOfGift(index),
      type: ERechargeType.SGLM,
      limitType: ELimitTimeType.DAY,
    })),
  ),

  table(
    EXlsName.CORNUCOPIA,
    tiers.map(({ endPace, discount }, index) => ({
      id: index + 1,
      startPace: 0,
      endPace,
      progress: 10,
      discount,
      pay: payOfTier(index),
    })),
    { pay: EXlsName.RECHARGE },
  ),
  ...sales(
    tiers.map(({ money, goods }, index) => ({
      id: payOfTier(index),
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
