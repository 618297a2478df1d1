import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import { FIRST_TRAVEL_LEVEL, type ShenYouRewardRow, TravelLink } from '@/world/godTravel/godTravelTypes';
import { foundAt } from '../../items/sources';
import { range } from '../../numbers';
import { layer, layers, links } from '../../shell/link';
import { cores, herbs, iron, jade, stones, thresholdStones, travel } from '../../social/tasks/goods';
import { mainTaskId } from '../../social/tasks/mainLine';
import { t, table } from '../../table';
import { epilogue } from '../story/epilogue';
import { godTravelLink } from './link';

const HOUR = 3600;
/**
 * God travel opens as this chapter begins. Its last task, and that of each later chapter, raises the level. In the long
 * epilogue every sixth task does.
 */
const FIRST_CHAPTER = 5;
const EPILOGUE = 13;
const LAST_STEP = 5;
const STEPS_IN_EPILOGUE = 6;

const chapterSteps = EPILOGUE - FIRST_CHAPTER;
const epilogueSteps = Math.floor(epilogue.tasks.length / STEPS_IN_EPILOGUE);

const taskOf = (step: number): number =>
  step <= chapterSteps
    ? mainTaskId(FIRST_CHAPTER + step - 1, LAST_STEP)
    : mainTaskId(EPILOGUE, STEPS_IN_EPILOGUE * (step - chapterSteps));

/**
 * Stones and cores come in the ratio that card levels cost. A full day buys the twenty-first to twenty-fifth level of
 * three cards at the first step, and about three levels for six cards of level 60 at the end of the chapters.
 */
function level(step: number): ShenYouRewardRow {
  const regularReward: Goods[] = [
    stones(160 + 110 * step),
    cores(Math.round(1.4 + 0.65 * step)),
    [EResourceId.XIU_WEI, 100 + 40 * step],
    [EResourceId.LING_QI, 2 + step],
    travel(1),
  ];
  const itemReward = [thresholdStones(1 + Math.ceil(step / 2)), herbs(1), iron(1)];
  return {
    id: FIRST_TRAVEL_LEVEL + step,
    regularReward,
    itemReward,
    rewardPreview: [...regularReward, ...itemReward].map(([id]) => [id]),
    ...(step && { task: taskOf(step) }),
  };
}

const levels = range(0, chapterSteps + epilogueSteps + 1).map(level);

export default table(EXlsName.SHEN_YOU_REWARD, levels, {
  regularReward: EXlsName.GLOBAL_ITEM,
  itemReward: EXlsName.GLOBAL_ITEM,
  task: EXlsName.GLOBAL_TASK,
});

export const settings = table(EXlsName.WORLD_BASE, [
  { id: 'regularRewardTime', content: 60 },
  { id: 'itemRewardTime', content: HOUR },
  { id: 'speedTimeMax', content: 12 * HOUR },
  { id: 'showHalf', content: 6 * HOUR },
  { id: 'shenYouShowTime', content: HOUR },
  { id: 'speedLvAdd', content: [[1, 5, 1], [6, 10, 2], [11, 20, 3]] },
  { id: 'speedLvPrice', content: [jade(20)] },
]); // prettier-ignore

export const doors = [
  ...links([
    {
      id: TravelLink.QUICK,
      key: 'lySYQuick',
      name: t('快速神游', 'Quick travel'),
      level: godTravelLink.level,
      depend: TravelLink.MAIN,
      news: t('立即获得2小时\n神游与万界资源收益', 'Two hours of travel and harvest, at once'),
      source: t('境界低于天下平均，可额外神游', "Extra travels, as you are below the world's average"),
      rule: t(
        '快速神游立即获得2小时收益，不影响已累积的时间。\n免费次数用完后可用仙玉购买，价格逐次提高。次数与万界资源的快速收取共用，每日重置。',
        'A quick travel pays 2 hours at once and leaves the accrued time untouched.\nAfter the free ones, more are sold at rising prices. The count is shared with quick harvests and resets each day.',
      ),
    },
    {
      id: TravelLink.CLAIM,
      key: 'lySYRewards',
      name: t('神游所得', 'Travel gains'),
      level: godTravelLink.level,
      depend: TravelLink.MAIN,
      news: t('推进主线可提升神游收益', 'Advance the main story to raise the yield'),
      source: t('提升VIP等级，收益更多，时长更久', 'VIP levels add yield and time'),
      rule: t(
        '神游收益每分钟结算一次，每小时另有材料，最多累积12小时，VIP可延长。\n领取时一并收取万界资源。',
        'God travel pays every minute and adds materials every hour. It holds up to 12 hours, and more with a VIP level.\nA claim also brings in the harvest of your fields and mines.',
      ),
    },
  ]),
  layers([
    layer('lySYMain', TravelLink.MAIN),
    { ...layer('lySYQuick', TravelLink.QUICK), itemMonitor: [] },
    { ...layer('lySYRewards', TravelLink.CLAIM), itemMonitor: [] },
  ]),
  foundAt(TravelLink.MAIN, levels[0]!.rewardPreview.flat()),
];
