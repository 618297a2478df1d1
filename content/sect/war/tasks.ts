import type { Goods } from '@/config/tables';
import { ETaskType } from '@/social/tasks/taskTypes';
import { idsOf } from '../../ids';
import { pointId } from '../../shell/points';
import { tasks } from '../../social/tasks/define';
import { cores, jade, lanterns, starSouls, stones, thresholdStones } from '../../social/tasks/goods';
import { t } from '../../table';
import { WAR_LINK } from './goods';

const id = idsOf('sectWar');
const merit = (num: number): Goods => [211, num];

/** The tiles that a player frees from fog in a war. */
const steps: [number: number, tiles: number, goods: Goods[]][] = [
  [1300, 3, [stones(8000), merit(20)]],
  [1301, 10, [cores(200), merit(30)]],
  [1302, 25, [jade(20), merit(40)]],
  [1303, 45, [thresholdStones(15), merit(50)]],
  [1304, 70, [lanterns(2), jade(30)]],
  [1305, 100, [starSouls(3), merit(80)]],
  [1306, 140, [jade(80), starSouls(5)]],
];

export default tasks(
  steps.map(([number, para, goods]) => ({
    id: id(number),
    type: ETaskType.JMZZ_OPEN_WORLD,
    point: pointId('jmzzOpenNum'),
    para,
    linkId: WAR_LINK,
    goods,
    text: { desc: t(`驱散${para}处迷雾`, `Clear the fog from ${para} places`) },
  })),
);
