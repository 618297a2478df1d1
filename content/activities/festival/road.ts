// The lantern road: its levels, the stones of each, and what a run costs.
import { EFestivalTask, FestivalLink, MiniGameDailyTaskPoint } from '@/activities/festival/festivalTypes';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { items } from '../../items/items';
import { foundAt } from '../../items/sources';
import { CORE, ELIXIR, JADE, LAMP, LANTERN, STAR_SOUL, STONES, THRESHOLD } from '../../recharge/goods';
import { rewards } from '../../recharge/sale';
import { layer, layers } from '../../shell/link';
import { t, table, texts } from '../../table';
import { parametersIn } from '../define';
import { id } from './define';

/** Fills the empty steps of a run. */
const OIL = id(600);

/** What lies on a stone, and what it adds to the score: the better the goods, the lower the score. */
const kinds: Record<string, [goods: Goods, score: number]> = {
  a: [[STONES, 2500], 24],
  b: [[STONES, 7500], 16],
  c: [[STONES, 20_000], 5],
  d: [[CORE, 300], 12],
  e: [[CORE, 1000], 4],
  f: [[THRESHOLD, 2], 8],
  g: [[JADE, 6], 6],
  h: [[OIL, 1], 2],
  i: [[LANTERN, 1], 0],
};

/**
 * The stones of each level, the score that it asks for, and its prize. Of 100 walks, about half reach the first score
 * when the steps are used as they come, and the last one when their best order is found.
 */
const levels: { stones: string; score: number; prize: Goods[] }[] = [
  { stones: 'bdcf abeg dfcb haed bcfg adib fced bagh cdbf eacd', score: 130, prize: [[LANTERN, 2], [STONES, 50_000]] },
  { stones: 'dbfc eabg cfdh bace gdbf iacd efbh dagc bfed cabd', score: 150, prize: [[JADE, 60], [CORE, 2000]] },
  { stones: 'cfbd gaec fbhd ecab dgfi cbae fdhc gbea cdfb ecad', score: 165, prize: [[STAR_SOUL, 2], [STONES, 75_000]] },
  { stones: 'fced bhga cfde icab egfd cbha fecd gbac dfei cbda', score: 180, prize: [[LAMP, 1], [JADE, 60]] },
  { stones: 'ecfg dbch feai gcdb ehfc gade cfbi ecgh dfca ebcd', score: 195, prize: [[ELIXIR, 1], [LAMP, 1]] },
]; // prettier-ignore

const levelId = (index: number) => 101 + index;
const prizeId = (index: number) => id(620 + index);

export default [
  table(
    EXlsName.GREAT_FESTI_TASK,
    levels.map(({ score }, index) => ({
      id: levelId(index), type: EFestivalTask.LEVEL, link: FestivalLink.ROAD,
      point: MiniGameDailyTaskPoint.SCORE, para: score, itemReward: prizeId(index),
    })),
    { itemReward: EXlsName.GLOBAL_REWARD, link: EXlsName.LINK_TABLE },
  ),
  rewards(levels.map(({ prize }, index) => ({ id: prizeId(index), goods: prize }))),
  table(
    EXlsName.GREAT_FESTI_YUNYOU,
    levels.flatMap(({ stones }, level) =>
      [...stones.replaceAll(' ', '')].map((kind, index) => {
        const [goods, score] = kinds[kind]!;
        const row = { id: 100 * (level + 1) + index + 1, rounds: levelId(level), hole: index + 1 };
        return { ...row, reward: [goods], score };
      }),
    ),
    { reward: EXlsName.GLOBAL_ITEM },
  ),
  parametersIn(EXlsName.GREAT_FESTI_BASE, {
    gfYunYouNum: 1,
    gfYunYouChallengeReward: [[STONES, 7500]],
    gfYunYouEvaluateSpend: [[OIL, 1]],
    gfYunYouStart: [[OIL, 2]],
    gfYunYouFree: 2,
    gfYunYouBuy: 3,
    gfYunYouBuySpend: [[JADE, 30]],
  }),
  ...items([
    {
      id: OIL, type: EBagType.PROP, icon: 'round-bottom-flask.gold', quality: 3,
      name: t('灯油', 'Lantern oil'),
      desc: t('灯路上添一勺，又能多走几步。每次上路都会带上两份。', 'A spoonful on the lantern road, and you can go on. Every walk begins with two.'),
    },
  ]),
  foundAt(FestivalLink.ROAD, [OIL]),
  layers([layer('lyFestivalActivityYunYou', FestivalLink.ROAD)]),
  texts({
    ROAD_SCORE: t('得分 %s/%s', 'Score %s of %s'),
    ROAD_BEST: t('最高 %s/%s', 'Best %s of %s'),
    ROAD_LEVEL: t('第%s盏灯', 'Lantern %s'),
    ROAD_WALK: t('上路', 'Set out'),
    ROAD_BUY: t('加一次', 'One more'),
    ROAD_LOCKED: t('先点亮前一盏灯', 'Light the lantern before it first'),
    LYFESTIVALACTIVITYYUNYOU_1: t('本次得%s分。离开后这一程就结束了，要离开吗？', 'Your score is %s. Leaving ends this walk. Leave?'),
    LYFESTIVALACTIVITYYUNYOU_2: t('这一程的翻牌次数已用完', 'No card games left on this walk'),
  }),
]; // prettier-ignore
