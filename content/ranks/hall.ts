import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import { campRankingTypes } from '@/ranks/rankTypes';
import { idsOf } from '../ids';
import { layer, layers, links } from '../shell/link';
import { mainTaskId } from '../social/tasks/mainLine';
import { inOrder, type Targets } from '../social/tasks/define';
import { t, table } from '../table';
import { achievements } from './define';

export const ways = links([
  {
    id: 2014,
    key: 'lySJRankingMain',
    name: t('天榜', 'Rankings'),
    level: 10,
    rule: t(
      '天榜列出本服各道的前百名。\n每榜每日可点赞三次，点赞可得仙石。\n有人率先达成成就，全服道友皆可领取奖励。',
      "Each board lists the server's best hundred.\nYou can give three likes a day on each board, and earn stones for them.\nWhen somebody is the first to reach an achievement, everybody can claim its reward.",
    ),
  },
  { id: 8190, key: 'lyXianGongMain', name: t('仙宫', 'Heavenly palaces'), level: 10 },
]);
export const frames = layers([
  layer('lySJRankingMain', [2014, 2014]),
  { id: 'lyXianGongMain', linkId: 8190, linkIds: [8190] },
  // Each ranking has its own link to this layer.
  { id: 'lyDFDaDaoShu' },
]);

const HONOURS = [
  t('初露锋芒', 'First light'),
  t('崭露头角', 'A rising name'),
  t('声名鹊起', 'Known far and wide'),
  t('独步一方', 'Without equal'),
  t('名动九州', 'Fame of nine provinces'),
  t('威震万界', 'Awe of all worlds'),
  t('登峰造极', 'The summit'),
  t('万古留名', 'A name for the ages'),
];
const steps = (scores: Targets, desc: string) =>
  inOrder(scores).map(([number, score], step) => ({ number, score, name: HONOURS[step]!, desc }));

export const story = achievements(
  ERankingType.MAIN_TASK,
  inOrder({ 0: 2, 1: 3, 2: 5, 3: 7, 4: 9, 5: 12 }).map(([number, chapter], step) => ({
    number,
    score: mainTaskId(chapter, 1),
    name: HONOURS[step]!,
    desc: t(`率先踏入主线第${chapter}章`, `First to set out on chapter ${chapter}`),
  })),
);
export const levels = achievements(
  ERankingType.LV,
  steps({ 0: 20, 1: 40, 2: 60, 3: 70, 4: 80, 5: 90, 6: 100, 7: 120 }, t('率先达到%s级', 'First to reach level %s')),
);
export const power = achievements(
  ERankingType.CE,
  steps(
    { 0: 1e4, 1: 5e4, 2: 1e5, 3: 3e5, 4: 1e6, 5: 3e6, 6: 1e7, 7: 3e7 },
    t('战力率先达到%s', 'First to reach %s power'),
  ),
);
export const elements = campRankingTypes.flatMap((type) =>
  achievements(
    type,
    steps(
      { 0: 5e3, 1: 2e4, 2: 5e4, 3: 2e5, 4: 1e6, 5: 5e6 },
      t('本系神魔战力率先达到%s', 'First card of its element with %s power'),
    ),
  ),
);

const PALACES: [id: number, name: string][] = [
  [1, t('青木宫', 'Palace of Green Wood')],
  [2, t('玄水宫', 'Palace of Dark Water')],
  [3, t('紫霄宫', 'Violet Cloud Palace')],
  [4, t('离火宫', 'Palace of Bright Fire')],
  [5, t('凌霄殿', 'Hall above the Heavens')],
];
const palaceText = (palace: number) => idsOf('arenas')(88_999 + palace);

export const palaces = [
  table(
    EXlsName.RANK_DISPLAY,
    PALACES.map(([id]) => ({ id, type: id, txtDesc: palaceText(id) })),
  ),
  table(
    EXlsName.TXT_DESC,
    PALACES.map(([id, name]) => ({ id: palaceText(id), name })),
  ),
];
