import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EResourceId } from '@/core/constants/goods';
import { ELogId } from '@/core/constants/logIds';
import type { DispatchPara } from '@/social/tasks/taskRows';
import { cards } from '../../cards/cards';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { foundAt } from '../../items/sources';
import { layer, layers, links } from '../../shell/link';
import { pointId } from '../../shell/points';
import { t, table } from '../../table';
import {
  breathPills,
  cores,
  herbs,
  iron,
  jade,
  lamps,
  lanterns,
  sand,
  starSouls,
  stones,
  thresholdStones,
  travel,
} from '../tasks/goods';

const id = (number: number) => idsOf('social')(5000 + number);
const LINK = 2045;
const TALLY = id(0);

interface Grade {
  quality: number;
  weight: number;
  star: number;
  hours: number;
  price: number;
  camp: number;
  cardLimit: number;
  rewards: [number: number, goods: Goods][];
  titles: [number: number, title: string][];
}

/** The missions of each quality. A mission pays one of its grade's rewards. */
const grades: Grade[] = [
  {
    quality: 2, weight: 40, star: 2, hours: 1, price: 200, camp: 1, cardLimit: 1,
    rewards: [[20, stones(4000)], [21, cores(100)], [22, herbs(3)], [23, iron(3)]],
    titles: [[20, t('山间采药', 'Gather mountain herbs')], [21, t('护送商队', 'Escort a caravan')], [22, t('寻回走失的仙鹤', 'Find the stray crane')]],
  },
  {
    quality: 3, weight: 32, star: 3, hours: 2, price: 400, camp: 1, cardLimit: 2,
    rewards: [[30, jade(10)], [31, cores(250)], [32, breathPills(1)], [33, lanterns(1)]],
    titles: [[30, t('清剿山魈', 'Drive off the hill imps')], [31, t('修补河堤', 'Mend the river dike')], [32, t('夜巡古渡', 'Watch the old ferry')]],
  },
  {
    quality: 4, weight: 19, star: 4, hours: 4, price: 600, camp: 2, cardLimit: 3,
    rewards: [[40, jade(30)], [41, thresholdStones(5)], [42, sand(1)], [43, lanterns(2)]],
    titles: [[40, t('探访沉没的道观', 'Search the sunken temple')], [41, t('平息雷泽', 'Calm the thunder marsh')], [42, t('追回被盗丹方', 'Recover a stolen recipe')]],
  },
  {
    quality: 5, weight: 7, star: 5, hours: 8, price: 1000, camp: 2, cardLimit: 3,
    rewards: [[50, jade(80)], [51, starSouls(5)], [52, lamps(1)]],
    titles: [[50, t('镇守天门', 'Hold the gate of heaven')], [51, t('出使龙宫', 'Visit the dragon court')], [52, t('打捞坠星', 'Raise a fallen star')]],
  },
  {
    quality: 6, weight: 2, star: 6, hours: 12, price: 1500, camp: 3, cardLimit: 4,
    rewards: [[60, jade(200)], [61, lamps(2)]],
    titles: [[60, t('炼石补天', 'Mend the broken sky')], [61, t('重封归墟', 'Seal the abyss again')], [62, t('追日', 'Chase down the sun')]],
  },
]; // prettier-ignore

const missions = grades.flatMap(({ titles, rewards: _rewards, hours, price, ...grade }) =>
  titles.map(([number, name]) => {
    const own = id(number);
    return { name, row: { ...grade, id: own, txtDesc: own, time: 60 * hours, taskSpend: [travel(price)] } };
  }),
);
const rewards = grades.flatMap(({ quality, rewards: list }) =>
  list.map(([number, goods]) => ({ quality, id: id(number), goods })),
);
const luckyReward = { id: id(0), goods: [TALLY, 1] satisfies Goods };

const para: DispatchPara = {
  dispatchNum: 5000,
  taskNum: 5,
  freeRefresh: 2,
  taskRefresh: [[TALLY, 1]],
  taskRefresh2: [jade(20)],
  refreshLimit: 5,
  speedUpInit: [jade(5)],
  speedUpInc: [jade(5)],
  camp: [3, 4, 5, 6],
  dispatchRewards: rewards.map((reward) => [reward.quality, reward.id]),
  dispatchLuckyRewards: grades.map(({ quality }) => [quality, luckyReward.id]),
  luckyRate: 2000,
  dispatchPoint: [[pointId('actorLevel'), 20]],
  portrait: cards.find(({ figure }) => figure === 'eagle-emblem')!.id,
};

export default [
  table(
    EXlsName.DISPATCH_TASK,
    missions.map(({ row }) => row),
  ),
  table(
    EXlsName.TXT_DESC,
    missions.map(({ row, name }) => ({ id: row.id, name })),
  ),
  table(
    EXlsName.GLOBAL_REWARD,
    [...rewards, luckyReward].map((reward) => ({ id: reward.id, reward: [reward.goods] })),
    { reward: EXlsName.GLOBAL_ITEM },
  ),
  table(
    EXlsName.DISPATCH_PARA,
    (Object.keys(para) as (keyof DispatchPara)[]).map((key) => ({ id: key, content: para[key] })),
  ),
  table(EXlsName.TXT_LOG, [
    {
      id: ELogId.MARQUEE_RARE_MISSION,
      show: 1,
      _desc: t('%s遣出神魔，去办一桩惊天动地的大事！', '%s has sent a party on a mission of legend!'),
    },
  ]),
  ...items([
    {
      id: TALLY,
      type: EBagType.PROP,
      quality: 3,
      icon: 'tied-scroll.jade',
      link: [LINK],
      name: t('换榜符', 'Posting tally'),
      desc: t('揭去旧榜，另换一批派遣任务。', 'Replaces the dispatch missions on offer with new ones.'),
    },
  ]),
  ...links([
    {
      id: LINK,
      key: 'lyMissionsMain',
      opening: {
        id: 6,
        icon: 'tied-scroll',
        name: t('派遣', 'Dispatch'),
        desc: t('四方有求，神魔代劳。', 'Errands for idle gods.'),
        door: [
          'lyWJMain',
          'dispatch',
          t('派神魔出去跑腿，到时回来领赏。', 'Send cards on errands, and come back for their pay.'),
        ],
      },
      name: t('派遣', 'Dispatch'),
      level: 16,
      source: t('完成派遣任务', 'Complete dispatch missions'),
      rule: t(
        '消耗游历值，派神魔外出办事，到时即可领取奖励。\n队伍须含任务所需的阵营，且至少一位神魔达到所需星级。外出的神魔仍可上阵。\n每日零点更换未接的任务，每日可免费刷新2次。',
        'Spend travel points to send cards on a mission, and collect the reward when they return.\nThe party needs every camp that the mission names, and one card with enough stars. Cards that are away can still fight.\nMissions that you have not started are replaced at midnight. Two refreshes a day are free.',
      ),
    },
  ]),
  foundAt('lyRWMain', [EResourceId.YOU_LI]),
  layers([layer('lyMissionsMain', LINK)]),
];
