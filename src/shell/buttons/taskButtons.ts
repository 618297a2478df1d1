import { EMgr, gmgr, EXlsName, getItemIconByID, gxls, type Goods } from '@/game';
import { Label, type Node, Sprite } from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { EGlobalTaskType, ETaskType } from '@/social/tasks/taskTypes';
import { uiLink } from '../links/uiLink';
import { EPointCycleType, EPointKey } from '../points/pointKeys';
import { addRefreshers, type Refresher } from './refreshers';

/** A task as the main screen shows it. */
interface TaskItem {
  id: number;
  status: EReceiveStatus;
  rwd: Goods[];
  para?: number;
}

const ROAD_OF_STARS = 2049;

/** Main tasks are numbered by chapter and step: 1205 is the fifth of chapter 12. */
const stepOf = (task: number) => task % 100;
const chapterOf = (task: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_TASK, task)?.chapter;

/** The player's progress towards a main task within its chapter, given the current task. */
export function progressTo(target: number, current: number, chapter = chapterOf): [done: number, total: number] {
  const reached = Math.min(current, target);
  const isThere = chapter(reached) !== undefined && chapter(reached) === chapter(target);
  return [isThere ? stepOf(reached) - (current > target ? 0 : 1) : 0, stepOf(target)];
}

/** Shows the first reward as the button's icon, with a tick if it can be claimed. */
function showReward(button: Node, { status, rwd }: TaskItem): void {
  const icon = button.find('icon/picture')?.getComponent(Sprite);
  if (icon && rwd[0]) icon.frame = getItemIconByID(rwd[0][0]);
  const finish = button.childByName('finish');
  if (finish) finish.active = status === EReceiveStatus.FINISHED;
}

/** Shows the next beginner reward and the progress towards it. */
export const _refreshActivityBeginnersState: Refresher = (button) => {
  const tasks = gmgr.get(EMgr.REN_WU);
  const [item] = tasks?.getRWItems(ETaskType.NEW_FU_LI) ?? [];
  button.active = !!item && !tasks!.getRWItemsAllFinish(ETaskType.NEW_FU_LI) && uiLink.check(button.name);
  if (!item) return;
  showReward(button, item);
  const list = tasks!.getWorldTaskList(EGlobalTaskType.MAIN);
  const current = list.find(({ status }) => status !== EReceiveStatus.RECEIVED) ?? list.at(-1);
  const label = button.childByName('num')?.getComponent(Label);
  if (!label) return;
  const mainTask = gxls.getter.getPointType(EPointKey.MAIN_TASK, EPointCycleType.FOREVER);
  if (item.point && item.point !== mainTask) label.text = `${Math.min(item.cur, item.total)}/${item.total}`;
  else if (current && item.para) label.text = progressTo(item.para, current.id).join('/');
};

export const _checkActivityUpStarBtn: Refresher = (button) => {
  const tasks = gmgr.get(EMgr.REN_WU);
  button.active = !!tasks && uiLink.checkLink(ROAD_OF_STARS) && !tasks.getRWItemsAllFinish(ETaskType.UP_STAR);
  const [item] = (button.active && tasks?.getRWItems(ETaskType.UP_STAR)) || [];
  if (item) showReward(button, item);
};

addRefreshers({ lyActivityBeginners: _refreshActivityBeginnersState, lyActivityUpStar: _checkActivityUpStarBtn });
