// What follows the guests through the gate: the boss, and the rankings of the week.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { loneBoss, rankBands, rewardRows } from '../../modes/bosses/define';
import { CORE, JADE, LAMP, STONES } from '../../recharge/goods';
import { t, table } from '../../table';
import { parametersIn } from '../define';
import { GUEST_TICKET } from '../template/wishes/tickets';
import { id, PEARL } from './define';

const TAISUI = id(500);
/** The card whose figure the boss has. */
const FIGURE = 6401;

const perFight: Goods[] = [[PEARL, 4], [CORE, 300], [STONES, 30_000]]; // prettier-ignore

const inFight = rankBands(id(510), (weight) => [
  [GUEST_TICKET, weight],
  [PEARL, 4 * weight],
  [JADE, 20 * weight],
]);
const inLetters = rankBands(id(530), (weight) => [
  [GUEST_TICKET, weight],
  [LAMP, weight],
  [JADE, 20 * weight],
]);

export default [
  ...loneBoss(TAISUI, FIGURE, t('太岁', 'Taisui')),
  parametersIn(EXlsName.LIMIT_ACTIVITY_PARA, {
    bossLimit: 3,
    battleArray: TAISUI,
    bossReward: perFight,
    rewardShow: [perFight.map(([item]) => item)],
  }),

  rewardRows([...inFight, ...inLetters]),
  table(EXlsName.TXT_LOG, [
    {
      id: ELogId.MAIL_TSRQ,
      title: t('太岁伤害榜', 'Who held the gate'),
      _desc: t(
        '天门已闭，太岁退去。守门七日，道友位列第%s名。',
        'The gate is shut and Taisui is gone. Among those who held it for seven days you came in at place %s.',
      ),
      rankingReward: inFight.map(({ reward, rankMax }): [number, number] => [reward, rankMax]),
    },
    {
      id: ELogId.MAIL_CLZM,
      title: t('邀客榜', 'Who wrote most letters'),
      _desc: t(
        '天外之客已归。论七日所寄书信，道友位列第%s名。',
        'The guests have gone home. By the letters of these seven days you came in at place %s.',
      ),
      rankingReward: inLetters.map(({ reward, rankMax }): [number, number] => [reward, rankMax]),
    },
  ]),
];
