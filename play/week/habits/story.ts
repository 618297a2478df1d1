import { userMgr } from '@/player/userMgr';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { EGlobalTaskFinishMode, EGlobalTaskType } from '@/social/tasks/taskTypes';
import { goodsWantedBy } from '@/social/tasks/taskRules';
import { isItemsEnough } from '@/game';
import { layer, screen } from '../../screens';
import { isFinished, mainTask } from '../facts';
import type { Habit } from '../habit';
import { tap } from '../hands';
import { arrive } from '../walking';
import { backTo, isOnTop } from '../overlays';
import { showTab } from '../ways';

const { POINT, ITEMS, PROGRESS } = EGlobalTaskFinishMode;
/** Tries at a task without any progress, after which the player leaves it until it has grown. */
const PATIENCE = 3;

type Task = NonNullable<ReturnType<typeof mainTask>>;

/** What a task counts comes by itself with the day's other habits. */
const canWorkOn = (task: Task | undefined) =>
  task &&
  (isFinished(task) ||
    (task.mode === ITEMS ? isItemsEnough(goodsWantedBy(task)) : ![POINT, PROGRESS].includes(task.mode)));

async function workOn(current: () => Task | undefined, button: string): Promise<void> {
  const state = () => [current()?.id, current()?.cur, current()?.status, userMgr.lv].join();
  for (let tries = 0; tries < PATIENCE && canWorkOn(current()); tries++) {
    const before = state();
    await showTab('lyWJMain');
    await tap(screen, button);
    await arrive();
    if (isOnTop('lyWJRenWu')) await tap(layer('lyWJRenWu'), 'sheet btn');
    await arrive();
    await backTo();
    if (state() !== before) tries = -1;
  }
}

/** Follows the main task until it asks for a higher level or a stronger team. */
export const story: Habit = {
  isDue: () => canWorkOn(mainTask()),
  play: () => workOn(mainTask, 'btnWJContent'),
};

const sideTask = () => renWuMgr.getWorldTaskList(EGlobalTaskType.BRANCH)[0];

export const sideTasks: Habit = {
  isDue: () => canWorkOn(sideTask()),
  play: () => workOn(sideTask, 'small_right lyWJRenWu'),
};
