import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { rankBands, rewardRows } from '../../modes/bosses/define';
import { JADE, LAMP, STONES } from '../../recharge/goods';
import { t, table, texts } from '../../table';
import { id } from './define';

const bands = rankBands(id(500), (weight) => [
  [JADE, 30 * weight],
  [LAMP, Math.ceil(weight / 2)],
  [STONES, 25_000 * weight],
]);

export const words = texts({
  FESTIVAL_RANKS: t('排名', 'Ranking'),
  FESTIVAL_PRIZES: t('奖励', 'Rewards'),
});

/** What the best walkers of the lantern road get when the festival ends. */
export default [
  rewardRows(bands),
  table(EXlsName.TXT_LOG, [
    {
      id: ELogId.G_FXYX,
      title: t('灯路榜', 'The lantern road'),
      _desc: t(
        '灯火已熄。道友在灯路上位列第%s名。',
        'The lanterns are out. On the lantern road you came in at place %s.',
      ),
      rankingReward: bands.map(({ reward, rankMax }): [number, number] => [reward, rankMax]),
    },
  ]),
];
