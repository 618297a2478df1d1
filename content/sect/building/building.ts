import type { Goods } from '@/config/tables';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { ETaskType } from '@/social/tasks/taskTypes';
import { idsOf } from '../../ids';
import { pointId } from '../../shell/points';
import { chests, tasks } from '../../social/tasks/define';
import {
  cores,
  greenCaskets,
  jade,
  lamps,
  lanterns,
  sandalCaskets,
  starSouls,
  stones,
  thresholdStones,
} from '../../social/tasks/goods';
import { t, texts, type LinkId } from '../../table';

const id = idsOf('sect');
const merit = (num: number): Goods => [211, num];

const week: [number: number, point: EPointKey, target: number, link: LinkId, activity: number, goods: Goods[], title: string][] = [
  [3100, 'jmJiSiPersonal', 5, 'lyZMMain', 30, [merit(60), stones(10_000)], t('祭祀5次', 'Make 5 sacrifices')],
  [3101, 'jmAssistNum', 10, 'lyZMMain', 30, [merit(60), cores(200)], t('协助同门10次', 'Help other members 10 times')],
  [3102, 'jmBargain', 3, 'lyZMMain', 20, [merit(40), jade(20)], t('为珍宝砍价3次', 'Bargain for the treasure 3 times')],
  [3103, 'campTowerNum', 10, 'lyLLClimbingTower', 20, [merit(40), thresholdStones(10)], t('挑战通天塔10次', 'Challenge the Tower to heaven 10 times')],
  [3104, 'resource', 10, 'lyLLZiYuanFuBen', 20, [merit(40), cores(200)], t('挑战资源幻境10次', 'Enter a resource mirage 10 times')],
  [3105, 'dispatchTaskNum', 8, 'lyMissionsMain', 20, [merit(40), stones(10_000)], t('完成派遣8次', 'Complete 8 dispatches')],
  [3106, 'lianDan', 5, 'lyMakeMain', 20, [merit(40), greenCaskets(1)], t('炼丹5次', 'Brew 5 batches of pills')],
  [3107, 'anyCard', 10, 'lyDFRecruit', 20, [merit(40), lanterns(1)], t('召唤10次', 'Summon 10 times')],
]; // prettier-ignore

/** The activity of the whole sect that opens each chest. */
const prizes: [number: number, activity: number, goods: Goods[]][] = [
  [3150, 100, [merit(50), stones(20_000)]],
  [3151, 250, [merit(80), cores(500)]],
  [3152, 450, [merit(100), sandalCaskets(1)]],
  [3153, 650, [jade(80), thresholdStones(30)]],
  [3154, 900, [jade(150), lamps(2), starSouls(5)]],
];

export default [
  ...tasks(
    week.map(([number, key, para, linkId, activity, goods, name]) => {
      const point = pointId(key, EPointCycleType.WEEKLY);
      return { id: id(number), type: ETaskType.JZ, point, para, linkId, activity, goods, text: { name } };
    }),
  ),
  ...chests(prizes.map(([number, activity, goods]) => ({ id: id(number), type: ETaskType.JZ, activity, goods }))),
];

export const words = texts({
  LYZMBUILD_1: t('盟中活跃', 'Sect activity'),
  LYZMBUILD_2: t('每领一项，全盟活跃便增一分', 'Each task you claim brings the whole sect closer to its chests'),
});
