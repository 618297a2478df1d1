import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { redPoints } from '@/shell/redPoints/redPointTree';
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';

/** Gives every red dot its turn, which otherwise only the main screen does. */
export function countDots(): void {
  redPointMgr.refresh([...redPoints.keys()]);
  while (redPointMgr.isRefresh) redPointMgr.refreshOnce();
}

export function hasDot(name: RedPointName): boolean {
  countDots();
  return redPointMgr.getIsShow(name);
}
