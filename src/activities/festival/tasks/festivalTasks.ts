import { EXlsName, getTxt, goodsOf, receiveStatus, rowsOf, sprintf } from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import type { PointTask } from '../../kit/pointTasks';
import { festivalInfo, isFestivalRunning } from '../festivalRecord';
import { dailyValueOf } from '../festivalRules';
import { EFestivalTask, type FestivalTaskRow } from '../festivalTypes';

export const festivalTaskRows = (kind: EFestivalTask): FestivalTaskRow[] =>
  rowsOf(EXlsName.GREAT_FESTI_TASK).filter(({ type }) => type === kind);

/** The tasks that the day's walks over the boards fulfil. */
export function dailyTasks(): PointTask[] {
  const { miniGame = {} } = festivalInfo();
  return festivalTaskRows(EFestivalTask.DAILY).flatMap(({ id, point, para, txtDesc, itemReward, link }) => {
    const cur = dailyValueOf(miniGame, point);
    if (cur === undefined) return [];
    return {
      id,
      cur,
      total: para,
      link,
      status: receiveStatus(cur, para || Infinity, !!miniGame.receivedIds?.includes(id)),
      text: sprintf(getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'), para),
      rewards: goodsOf(itemReward),
    };
  });
}

export const hasDailyTask = (): boolean =>
  isFestivalRunning() && dailyTasks().some(({ status }) => status === EReceiveStatus.FINISHED);
