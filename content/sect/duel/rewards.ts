// What ranks and achievements bring.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { idsOf } from '../../ids';
import { jade, lanterns, rewards, starSouls, stones } from '../../modes/trials/define';
import { pointId } from '../../shell/points';
import { inOrder, type Targets } from '../../social/tasks/define';
import { t, table } from '../../table';
import { BANNER, HONOUR } from './goods';

const id = idsOf('sect');
const honour = (num: number): Goods => [HONOUR, Math.round(num)];

const personal: [lastRank: number, share: number][] = [[1, 1], [2, 0.8], [3, 0.7], [10, 0.5], [30, 0.35], [100, 0.25], [9999, 0.12]]; // prettier-ignore
const sects: [lastRank: number, share: number][] = [[1, 1], [2, 0.8], [3, 0.65], [5, 0.5], [10, 0.35], [9999, 0.2]]; // prettier-ignore

const PERSONAL = 540;
const SECT = 560;

export const rankRewards = rewards([
  ...personal.map(([, share], index): [number, Goods[]] => [
    id(PERSONAL + index),
    [honour(400 * share), jade(300 * share), lanterns(Math.ceil(8 * share))],
  ]),
  ...sects.map(([, share], index): [number, Goods[]] => [
    id(SECT + index),
    [honour(300 * share), jade(240 * share), starSouls(Math.ceil(10 * share))],
  ]),
]);

const bandsOf = (first: number, bands: typeof personal) =>
  bands.map(([lastRank], index): [number, number] => [id(first + index), lastRank]);

export const mails = table(EXlsName.TXT_LOG, [
  {
    id: ELogId.MAIL_GUILD_BATTLE_PERSONAL,
    title: t('界盟斗法个人排名', 'Duel of sects'),
    _desc: t('本届斗法已毕，道友个人排名第%s。', 'The duels are over. You finished at rank %s.'),
    rankingReward: bandsOf(PERSONAL, personal),
  },
  {
    id: ELogId.MAIL_GUILD_BATTLE,
    title: t('界盟斗法界盟排名', 'Duel of sects: your sect'),
    _desc: t('本届斗法已毕，你的界盟排名第%s。', 'The duels are over. Your sect finished at rank %s.'),
    rankingReward: bandsOf(SECT, sects),
  },
]);

/** Both lists count the same score: one the player's own, one that of the whole sect. */
const scoreOf = pointId('guildBattleScore', EPointCycleType.WEEKLY);
const targets: { type: 1 | 2; reward: number; steps: Targets }[] = [
  { type: 1, reward: 579, steps: { 1: 200, 2: 600, 3: 1200, 4: 2500, 5: 5000, 6: 9000 } },
  { type: 2, reward: 489, steps: { 101: 1000, 102: 3000, 103: 8000, 104: 16_000, 105: 30_000 } },
];

export const achievements = table(
  EXlsName.BATTLE_TASK,
  targets.flatMap(({ type, reward, steps }) =>
    inOrder(steps).map(([task, para]) => ({ id: task, type, para, point: scoreOf, reward: id(reward + task) })),
  ),
  { point: EXlsName.GLOBAL_POINT, reward: EXlsName.GLOBAL_REWARD },
);

export const achievementRewards = rewards(
  targets.flatMap(({ type, reward, steps }) =>
    inOrder(steps).map(([task], index): [number, Goods[]] => [
      id(reward + task),
      type === 1 ? [honour(15 * (index + 1)), stones(4000 * (index + 1))] : [[BANNER, 1], jade(10 * (index + 1))],
    ]),
  ),
);
