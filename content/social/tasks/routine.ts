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
type Routine = [
  number: number,
  point: EPointKey,
  target: number,
  linkId: LinkId,
  activity: number,
  goods: Goods[],
  desc: string,
];

// Each list is worth more than the last chest needs, so that nobody has to do all of it.
const daily: Routine[] = [
  [1100, 'loginDay', 1, 'lyDFMain', 10, [stones(5000), jade(10)], t('登录游戏', 'Log in')],
  [1101, 'cardUpgrade', 3, 'lySMMain', 10, [stones(3000), cores(60)], t('神魔升级3次', 'Raise cards by 3 levels')],
  [1102, 'anyCard', 1, 'lyDFRecruit', 10, [stones(3000), jade(10)], t('召唤1次', 'Summon once')],
  [1103, 'xiuWeiDan', 1, 'lyBag', 10, [stones(3000), rootPills(1)], t('服用1枚修为丹', 'Take a cultivation pill')],
  [1104, 'worldSpeak', 1, 'lyChatMain', 10, [stones(2000)], t('在世界频道发言1次', 'Say something in the world channel')],
  [1105, 'campTowerNum', 1, 'lyLLClimbingTower', 10, [stones(4000), cores(80)], t('挑战通天塔1次', 'Challenge the Tower to heaven')],
  [1106, 'shopBuy', 1, 'lyShangHuiMain', 10, [stones(4000)], t('在商会购买1次', 'Buy something in a shop')],
  [1107, 'resource', 2, 'lyLLZiYuanFuBen', 10, [cores(100), thresholdStones(5)], t('挑战资源幻境2次', 'Enter a resource mirage twice')],
  [1108, 'guaJiSpeedUp', 1, 'lySYQuick', 10, [stones(4000), travel(500)], t('快速神游或收取1次', 'Make a quick travel or harvest')],
  [1109, 'lianDan', 1, 'lyMakeMain', 10, [herbs(5), sand(1)], t('炼丹1次', 'Brew a batch of pills')],
  [1110, 'xinMoNum', 1, 'lyXinMoChallenge', 10, [stones(4000), breathPills(1)], t('挑战心魔1次', 'Face a heart demon')],
  [1111, 'dispatchTaskNum', 2, 'lyMissionsMain', 10, [travel(500), jade(10)], t('完成派遣2次', 'Complete 2 dispatches')],
  [1112, 'lianQi', 1, 'lyMakeMain:1', 10, [stones(4000), iron(5)], t('炼器1次', 'Forge a piece of gear')],
  [1113, 'lunJianNum', 3, 'lyLLArenaNormalMain', 10, [stones(5000), jade(10)], t('论剑3次', 'Fight 3 duels')],
  [1114, 'yunYou', 4, 'lyYYMain', 10, [stones(3000), [SHOES, 1]], t('云游4步', 'Roam 4 times')],
]; // prettier-ignore

const weekly: Routine[] = [
  [1200, 'loginDay', 5, 'lyDFMain', 20, [stones(20000), jade(50)], t('登录5天', 'Log in on 5 days')],
  [1201, 'dailyTaskActivity', 300, 'lyRWMain', 20, [jade(50), breathPills(2)], t('累计获得300每日活跃', 'Earn 300 daily activity')],
  [1202, 'cardUpgrade', 30, 'lySMMain', 10, [stones(20000), cores(400)], t('神魔升级30次', 'Raise cards by 30 levels')],
  [1203, 'anyCard', 20, 'lyDFRecruit', 10, [lanterns(2), jade(30)], t('召唤20次', 'Summon 20 times')],
  [1204, 'friendCard', 3, 7406, 10, [stones(15000), lanterns(1)], t('爱心召唤3次', 'Summon with friendship 3 times')],
  [1205, 'xianYuSpend', 500, 'lyShangHuiMain', 10, [stones(30000), greenCaskets(2)], t('消耗500仙玉', 'Spend 500 immortal jade')],
  [1206, 'shopBuy', 10, 'lyShangHuiMain', 10, [stones(20000)], t('在商会购买10次', 'Buy 10 times in shops')],
  [1207, 'campTowerNum', 10, 'lyLLClimbingTower', 10, [cores(500), thresholdStones(20)], t('挑战通天塔10次', 'Challenge the Tower to heaven 10 times')],
  [1208, 'resource', 10, 'lyLLZiYuanFuBen', 10, [stones(20000), cores(300)], t('挑战资源幻境10次', 'Enter a resource mirage 10 times')],
  [1209, 'lianDan', 5, 'lyMakeMain', 10, [herbs(20), sand(3)], t('炼丹5次', 'Brew 5 batches of pills')],
  [1210, 'dispatchTaskNum', 12, 'lyMissionsMain', 10, [travel(2000), jade(30)], t('完成派遣12次', 'Complete 12 dispatches')],
  [1211, 'lunJianWinNum', 10, 'lyLLArenaNormalMain', 10, [stones(25000), jade(40)], t('论剑得胜10次', 'Win 10 duels')],
]; // prettier-ignore

type Chest = [number: number, ...prizes: Goods[]];

const dailyChests: Chest[] = [
  [1150, lanterns(1), stones(5000)],
  [1151, rootPills(3), cores(150)],
  [1152, jade(30), greenCaskets(1)],
  [1153, lanterns(2), thresholdStones(10)],
  [1154, lamps(1), jade(50), stones(20000)],
];
const weeklyChests: Chest[] = [
  [1250, lanterns(3), stones(30000)],
  [1251, breathPills(3), cores(800)],
  [1252, jade(100), sandalCaskets(1)],
  [1253, starSouls(5), thresholdStones(50)],
  [1254, choiceCaskets(1), lamps(3), jade(200)],
];

const rows = (type: ETaskType, cycle: EPointCycleType, list: Routine[], prizes: Chest[]) => [
  ...tasks(
    list.map(([number, key, para, linkId, activity, goods, desc]) => ({
      id: id(number),
      type,
      point: pointId(key, cycle),
      para,
      linkId,
      activity,
      goods,
      text: { desc },
    })),
  ),
  ...chests(prizes.map(([number, ...goods], index) => ({ id: id(number), type, activity: 20 * (index + 1), goods }))),
];

export default [
  ...rows(ETaskType.DAILY, EPointCycleType.DAILY, daily, dailyChests),
  ...rows(ETaskType.WEEKLY, EPointCycleType.WEEKLY, weekly, weeklyChests),
];
