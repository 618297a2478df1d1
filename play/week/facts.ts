/** The scripted player reads the game's state through these functions when it decides. */
import { gd } from '@/core/data/gd';
import { redPoints } from '@/shell/redPoints/redPointTree';
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { SectDot } from '@/sect/sectDots';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { EGlobalTaskType } from '@/social/tasks/taskTypes';
import { pointId } from '#content/shell/points';
import { hasDot } from '../dots';

export const isEvening = (): boolean => new Date(gd.sysTs).getHours() >= 18;

export const mainTask = () => renWuMgr.getWorldTaskList(EGlobalTaskType.MAIN)[0];

export const isFinished = ({ status }: { status: EReceiveStatus }): boolean => status === EReceiveStatus.FINISHED;

/** Whether a counter of the daily tasks has moved today. */
export const didToday = (key: EPointKey): boolean => pointMgr.check([pointId(key, EPointCycleType.DAILY), 1]);

/** The leaves of the red-dot tree that are lit, without the alarm of a sect at war, which no tap can end. */
export const litDots = (): RedPointName[] =>
  [...redPoints.values()].flatMap(({ name, children }) =>
    !children.length && name !== SectDot.WAR_WARNING && hasDot(name as RedPointName) ? [name as RedPointName] : [],
  );
