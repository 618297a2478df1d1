import type { Goods } from '@/config/tables';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { ETaskType } from '@/social/tasks/taskTypes';
import { idsOf } from '../../ids';
import { pointId } from '../../shell/points';
import { t, type LinkId } from '../../table';
import { SHOES } from '../../modes/miniGames/yunYou/define';
import { chests, tasks } from './define';
import {
  breathPills,
  choiceCaskets,
  cores,
  greenCaskets,
  herbs,
  iron,
  jade,
  lamps,
  lanterns,
  rootPills,
  sand,
  sandalCaskets,
  starSouls,
  stones,
  thresholdStones,
  travel,
} from './goods';

const id = idsOf('social');

/** The link opens the screen behind "Go", and the activity fills the bar with the chests. */
type Routine = [point: EPointKey, target: number, linkId: LinkId, activity: number, goods: Goods[], desc: string];

// Each list is worth more than the last chest needs, so that nobody has to do all of it.
// Ids follow from the order, so add new tasks at the end of a list.
const daily: Routine[] = [
  ['loginDay', 1, 'lyDFMain', 10, [stones(5000), jade(10)], t('登录游戏', 'Log in')],
  ['cardUpgrade', 3, 'lySMMain', 10, [stones(3000), cores(60)], t('神魔升级3次', 'Raise cards by 3 levels')],
  ['anyCard', 1, 'lyDFRecruit', 10, [stones(3000), jade(10)], t('召唤1次', 'Summon once')],
  ['xiuWeiDan', 1, 'lyBag', 10, [stones(3000), rootPills(1)], t('服用1枚修为丹', 'Take a cultivation pill')],
  ['worldSpeak', 1, 'lyChatMain', 10, [stones(2000)], t('在世界频道发言1次', 'Say something in the world channel')],
  ['campTowerNum', 1, 'lyLLClimbingTower', 10, [stones(4000), cores(80)], t('挑战通天塔1次', 'Challenge the Tower to heaven')],
  ['shopBuy', 1, 'lyShangHuiMain', 10, [stones(4000)], t('在商会购买1次', 'Buy something in a shop')],
  ['resource', 2, 'lyLLZiYuanFuBen', 10, [cores(100), thresholdStones(5)], t('挑战资源幻境2次', 'Enter a resource mirage twice')],
  ['guaJiSpeedUp', 1, 'lySYQuick', 10, [stones(4000), travel(500)], t('快速神游或收取1次', 'Make a quick travel or harvest')],
  ['lianDan', 1, 'lyMakeMain', 10, [herbs(5), sand(1)], t('炼丹1次', 'Brew a batch of pills')],
  ['xinMoNum', 1, 'lyXinMoChallenge', 10, [stones(4000), breathPills(1)], t('挑战心魔1次', 'Face a heart demon')],
  ['dispatchTaskNum', 2, 'lyMissionsMain', 10, [travel(500), jade(10)], t('完成派遣2次', 'Complete 2 dispatches')],
  ['lianQi', 1, 'lyMakeMain:1', 10, [stones(4000), iron(5)], t('炼器1次', 'Forge a piece of gear')],
  ['lunJianNum', 3, 'lyLLArenaNormalMain', 10, [stones(5000), jade(10)], t('论剑3次', 'Fight 3 duels')],
  ['yunYou', 4, 'lyYYMain', 10, [stones(3000), [SHOES, 1]], t('云游4步', 'Roam 4 times')],
]; // prettier-ignore

const weekly: Routine[] = [
  ['loginDay', 5, 'lyDFMain', 20, [stones(20000), jade(50)], t('登录5天', 'Log in on 5 days')],
  ['dailyTaskActivity', 300, 'lyRWMain', 20, [jade(50), breathPills(2)], t('累计获得300每日活跃', 'Earn 300 daily activity')],
  ['cardUpgrade', 30, 'lySMMain', 10, [stones(20000), cores(400)], t('神魔升级30次', 'Raise cards by 30 levels')],
  ['anyCard', 20, 'lyDFRecruit', 10, [lanterns(2), jade(30)], t('召唤20次', 'Summon 20 times')],
  ['friendCard', 3, 7406, 10, [stones(15000), lanterns(1)], t('爱心召唤3次', 'Summon with friendship 3 times')],
  ['xianYuSpend', 500, 'lyShangHuiMain', 10, [stones(30000), greenCaskets(2)], t('消耗500仙玉', 'Spend 500 immortal jade')],
  ['shopBuy', 10, 'lyShangHuiMain', 10, [stones(20000)], t('在商会购买10次', 'Buy 10 times in shops')],
  ['campTowerNum', 10, 'lyLLClimbingTower', 10, [cores(500), thresholdStones(20)], t('挑战通天塔10次', 'Challenge the Tower to heaven 10 times')],
  ['resource', 10, 'lyLLZiYuanFuBen', 10, [stones(20000), cores(300)], t('挑战资源幻境10次', 'Enter a resource mirage 10 times')],
  ['lianDan', 5, 'lyMakeMain', 10, [herbs(20), sand(3)], t('炼丹5次', 'Brew 5 batches of pills')],
  ['dispatchTaskNum', 12, 'lyMissionsMain', 10, [travel(2000), jade(30)], t('完成派遣12次', 'Complete 12 dispatches')],
  ['lunJianWinNum', 10, 'lyLLArenaNormalMain', 10, [stones(25000), jade(40)], t('论剑得胜10次', 'Win 10 duels')],
]; // prettier-ignore

const dailyChests = [
  [lanterns(1), stones(5000)],
  [rootPills(3), cores(150)],
  [jade(30), greenCaskets(1)],
  [lanterns(2), thresholdStones(10)],
  [lamps(1), jade(50), stones(20000)],
];
const weeklyChests = [
  [lanterns(3), stones(30000)],
  [breathPills(3), cores(800)],
  [jade(100), sandalCaskets(1)],
  [starSouls(5), thresholdStones(50)],
  [choiceCaskets(1), lamps(3), jade(200)],
];

const rows = (type: ETaskType, cycle: EPointCycleType, list: Routine[], prizes: Goods[][]) => [
  ...tasks(
    list.map(([key, para, linkId, activity, goods, desc], index) => ({
      id: id(1000 + 100 * type + index),
      type,
      point: pointId(key, cycle),
      para,
      linkId,
      activity,
      goods,
      text: { desc },
    })),
  ),
  ...chests(
    prizes.map((goods, index) => ({ id: id(1050 + 100 * type + index), type, activity: 20 * (index + 1), goods })),
  ),
];

export default [
  ...rows(ETaskType.DAILY, EPointCycleType.DAILY, daily, dailyChests),
  ...rows(ETaskType.WEEKLY, EPointCycleType.WEEKLY, weekly, weeklyChests),
];
