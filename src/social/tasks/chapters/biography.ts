import { EXlsName, getTxt, gxls, sprintf_g } from '@/game';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { numToChn } from '@/core/text/chineseNumber';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import type { ListRecord } from '../records/taskLists';
import { renWuMgr } from '../renWuMgr';
import { EGlobalTaskType, ETaskType } from '../taskTypes';

export interface Chapter {
  /** The chapter's number. */
  subType: number;
  title: string;
  tasks: ListRecord[];
  isLocked: boolean;
  /** Whether all its rewards have been claimed, and whether one can be claimed. */
  isFinish: boolean;
  showRedPoint: boolean;
  /** How many of its main tasks are done, out of `size`. */
  done: number;
  size: number;
}

/** The id of the current main task. At the end of the line there is none, and every chapter counts as passed. */
function currentMainTaskId(): number | undefined {
  const hasBegun = pointMgr.get(gxls.getter.getPointType(EPointKey.MAIN_TASK, EPointCycleType.FOREVER)) > 0;
  return renWuMgr.getWorldTaskList(EGlobalTaskType.MAIN).at(-1)?.id ?? (hasBegun ? Infinity : undefined);
}

/** The chapters that have biography tasks, in order. */
export function biographyChapters(): Chapter[] {
  const current = currentMainTaskId();
  if (!current) return [];
  const all = renWuMgr.getRWItems(ETaskType.BIOGRAPHY);
  const numbers = [...new Set(all.map(({ subType = 0 }) => subType))].sort((a, b) => a - b);

  return numbers.map((subType) => {
    const tasks = all.filter((task) => task.subType === subType);
    const ids = getConfigByFilter(EXlsName.GLOBAL_TASK, ({ chapter }) => chapter === subType).map(({ id }) => id);
    const [first = 0, last = first] = [ids[0], ids.at(-1)];
    const size = last - first + 1;
    return {
      subType,
      title: sprintf_g('LYBIOGRAPHY_1', numToChn(subType), getTxt(EXlsName.TXT_DESC, tasks[0]!.txtDesc, 'source2')),
      tasks,
      isLocked: current < first,
      isFinish: tasks.every(({ status }) => status === EReceiveStatus.RECEIVED),
      showRedPoint: tasks.some(({ status }) => status === EReceiveStatus.FINISHED),
      done: Math.min(size, Math.max(0, current - first)),
      size,
    };
  });
}
