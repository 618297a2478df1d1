import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';

/** Whether a red dot is lit. It first does the queued recounts, which otherwise only the main screen drives. */
export function hasDot(name: RedPointName): boolean {
  while (redPointMgr.isRefresh) redPointMgr.refreshOnce();
  return redPointMgr.getIsShow(name);
}
