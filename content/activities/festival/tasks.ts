import { EFestivalTask, FestivalLink, MiniGameDailyTaskPoint } from '@/activities/festival/festivalTypes';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { EPointKey } from '@/shell/points/pointKeys';
import { CORE, ELIXIR, JADE, STONES } from '../../recharge/goods';
import { rewards } from '../../recharge/sale';
import { pointId } from '../../shell/points';
import { inOrder, type Targets } from '../../social/tasks/define';
import { t, table, type LinkId } from '../../table';
import { CRACKERS, id, SLIP } from './define';

/** Everyday deeds, counted from the first day of the festival. */
const deeds: [point: EPointKey, link: LinkId | undefined, targets: Targets][] = [
  ['loginDay', undefined, { 401: 2, 402: 4, 403: 7 }],
  ['worldSpeak', 'lyChatMain', { 404: 3 }],
  ['anyCard', 'lyDFRecruit', { 405: 20, 406: 60 }],
  ['resource', 'lyLLZiYuanFuBen', { 407: 8, 408: 16 }],
  ['dispatchTaskNum', 'lyMissionsMain', { 409: 12, 410: 24 }],
  ['campTowerNum', 'lyLLClimbingTower', { 411: 10 }],
  ['compassNum', 'lyLPMain', { 412: 20 }],
  ['shopBuy', 'lyShangHuiMain', { 413: 10 }],
];
const treats: Goods[][] = [
  [[SLIP, 2], [STONES, 40_000]],
  [[CRACKERS[0], 3], [CORE, 1000]],
  [[JADE, 60], [SLIP, 1]],
  [[CRACKERS[1], 2], [STONES, 60_000]],
]; // prettier-ignore

export const achievements = deeds
  .flatMap(([point, link, targets]) =>
    inOrder(targets).map(([task, para]) => ({ id: task, point: pointId(point), link, para })),
  )
  .map((task) => ({ type: EFestivalTask.ACHIEVEMENT, itemReward: id(task.id - 1), ...task }));

/** What the day's walks over the boards earn. */
const walks: [number: number, point: MiniGameDailyTaskPoint, para: number, goods: Goods[]][] = [
  [300, MiniGameDailyTaskPoint.FIGHT_NUM, 1, [[SLIP, 1], [CORE, 500]]],
  [301, MiniGameDailyTaskPoint.FIGHT_NUM, 2, [[JADE, 30]]],
  [302, MiniGameDailyTaskPoint.SCORE, 200, [[CRACKERS[0], 2]]],
  [303, MiniGameDailyTaskPoint.SCORE, 500, [[JADE, 50], [ELIXIR, 1]]],
]; // prettier-ignore
const WALK_TEXT = { [MiniGameDailyTaskPoint.FIGHT_NUM]: id(1), [MiniGameDailyTaskPoint.SCORE]: id(2) };

export const dailyTasks = walks.map(([number, point, para]) => ({
  id: number + 1,
  type: EFestivalTask.DAILY,
  point,
  para,
  txtDesc: WALK_TEXT[point],
  itemReward: id(number),
  link: FestivalLink.ROAD,
}));

export default [
  table(EXlsName.GREAT_FESTI_TASK, [...achievements, ...dailyTasks], {
    itemReward: EXlsName.GLOBAL_REWARD,
    txtDesc: EXlsName.TXT_DESC,
    link: EXlsName.LINK_TABLE,
  }),
  rewards([
    ...achievements.map(({ itemReward }, index) => ({ id: itemReward, goods: treats[index % treats.length]! })),
    ...walks.map(([number, , , goods]) => ({ id: id(number), goods })),
  ]),
  table(EXlsName.TXT_DESC, [
    { id: id(1), desc: t('今日走完%s次灯路', 'Walks over the lantern road today: %s') },
    { id: id(2), desc: t('今日在灯路上得%s分', 'Score on the lantern road today: %s') },
  ]),
];
