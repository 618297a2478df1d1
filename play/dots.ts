import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { redPoints } from '@/shell/redPoints/redPointTree';
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';

function count(names: readonly string[]): void {
  redPointMgr.refreshIterChild(names);
  while (redPointMgr.isRefresh) redPointMgr.refreshOnce();
}

/** Gives every red dot its turn, which otherwise only the main screen does. */
export const countDots = (): void => count([...redPoints.keys()]);

/** Whether a dot is lit once it has had its turn. */
export function hasDot(name: RedPointName): boolean {
  count([name]);
  return redPointMgr.getIsShow(name);
}
