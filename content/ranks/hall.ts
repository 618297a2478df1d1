import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import { campRankingTypes } from '@/ranks/rankTypes';
import { idsOf } from '../ids';
import { layer, layers, links } from '../shell/link';
import { mainTaskId } from '../social/tasks/mainLine';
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
const steps = (scores: readonly number[], desc: string) =>
  scores.map((score, step) => ({ score, name: HONOURS[step]!, desc }));

export const story = achievements(
  ERankingType.MAIN_TASK,
  [2, 3, 5, 7, 9, 12].map((chapter, step) => ({
    score: mainTaskId(chapter, 1),
    name: HONOURS[step]!,
    desc: t(`率先踏入主线第${chapter}章`, `First to set out on chapter ${chapter}`),
  })),
);
export const levels = achievements(
  ERankingType.LV,
  steps([20, 40, 60, 70, 80, 90, 100, 120], t('率先达到%s级', 'First to reach level %s')),
);
export const power = achievements(
  ERankingType.CE,
  steps([1e4, 5e4, 1e5, 3e5, 1e6, 3e6, 1e7, 3e7], t('战力率先达到%s', 'First to reach %s power')),
);
export const elements = campRankingTypes.flatMap((type) =>
  achievements(
    type,
    steps([5e3, 2e4, 5e4, 2e5, 1e6, 5e6], t('本系神魔战力率先达到%s', 'First card of its element with %s power')),
  ),
);

const PALACES = [
  t('青木宫', 'Palace of Green Wood'),
  t('玄水宫', 'Palace of Dark Water'),
  t('紫霄宫', 'Violet Cloud Palace'),
  t('离火宫', 'Palace of Bright Fire'),
  t('凌霄殿', 'Hall above the Heavens'),
];
const palaceText = (index: number) => idsOf('arenas')(89_000 + index);

export const palaces = [
  table(
    EXlsName.RANK_DISPLAY,
    PALACES.map((_, index) => ({ id: index + 1, type: index + 1, txtDesc: palaceText(index) })),
  ),
  table(
    EXlsName.TXT_DESC,
    PALACES.map((name, index) => ({ id: palaceText(index), name })),
  ),
];
