// What the war brings at its end.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { idsOf } from '../../ids';
import { rewards } from '../../modes/trials/define';
import { jade, lamps, lanterns, starSouls, stones } from '../../social/tasks/goods';
import { t, table } from '../../table';

const id = idsOf('sectWar');
const merit = (num: number): Goods => [211, num];

/** By the sects that still stand when one falls. The last one has a reward of its own. */
const sects: [last: number, goods: Goods[]][] = [
  [64, [merit(60), stones(20_000)]],
  [32, [merit(120), jade(40), stones(30_000)]],
  [16, [merit(200), jade(80), lanterns(2)]],
  [8, [merit(300), jade(140), lanterns(4)]],
  [4, [merit(420), jade(220), lamps(2), starSouls(6)]],
  [2, [merit(560), jade(320), lamps(3), starSouls(10)]],
];
const crown: Goods[] = [merit(800), jade(500), lamps(5), starSouls(20)];

const players: [last: number, goods: Goods[]][] = [
  [1, [merit(500), jade(300), lamps(3)]],
  [2, [merit(420), jade(240), lamps(2)]],
  [3, [merit(360), jade(200), lamps(2)]],
  [10, [merit(260), jade(140), lanterns(4)]],
  [30, [merit(180), jade(90), lanterns(2)]],
  [100, [merit(120), jade(50), stones(30_000)]],
  [9999, [merit(60), stones(20_000)]],
];

const [SECTS, CROWN, PLAYERS] = [1200, 1210, 1220];
const bands = (first: number, list: typeof sects) =>
  list.map(([last], index): [number, number] => [id(first + index), last]);

export default rewards([
  ...sects.map(([, goods], index): [number, Goods[]] => [id(SECTS + index), goods]),
  [id(CROWN), crown],
  ...players.map(([, goods], index): [number, Goods[]] => [id(PLAYERS + index), goods]),
]);

export const mails = table(EXlsName.TXT_LOG, [
  {
    id: ELogId.MAIL_JMZZ_USER_REWARD,
    title: t('界盟战功', 'Your deeds in the sect war'),
    _desc: t(
      '本周战事已歇，道友的战功位列第%s名。',
      'The war of the week is over. Your deeds have earned you rank %s.',
    ),
    rankingReward: bands(PLAYERS, players),
  },
  {
    id: ELogId.MAIL_JMZZ_REWARD,
    title: t('界盟战犒赏', 'Your sect in the war'),
    _desc: t(
      '山门既失，众人仍在。本盟坚守至第%s轮，特来犒赏。',
      'The gate is lost, the people are not. Your sect held out until round %s, and here is its share.',
    ),
    rankingReward: bands(SECTS, sects),
  },
  {
    id: ELogId.MAIL_JMZZ_TOP_REWARD,
    title: t('唯我盟旗不倒', 'The last banner'),
    _desc: t(
      '七夜之后，战场上只剩一面旗，那是你们的。',
      'After seven nights a single banner stands on the field. It is yours.',
    ),
    rankingReward: [[id(CROWN), 1]],
  },
]);
