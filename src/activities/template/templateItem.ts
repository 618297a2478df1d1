import { gd } from '@/core/data/gd';
import { EActivityStatus } from '../activityTypes';
import type { TemplateActivityInfo } from './templateTypes';

/** Follows an activity's times, so that its beginning and end are announced. */
export class TemplateActivityItem {
  status = EActivityStatus.STAND;
  /** The server time of the next change; -1 for none. */
  refreshTs = 0;

  constructor(public data: TemplateActivityInfo) {
    this.refresh();
  }

  /** Returns whether the status has changed. */
  refresh(): boolean {
    const { startTs = 0, endTs = 0 } = this.data;
    const before = this.status;
    const now = gd.sysTs;
    if (!startTs || !endTs) [this.status, this.refreshTs] = [EActivityStatus.STAND, -1];
    else if (now >= endTs) [this.status, this.refreshTs] = [EActivityStatus.END, -1];
    else if (now >= startTs) [this.status, this.refreshTs] = [EActivityStatus.ACTIVE, endTs];
    else [this.status, this.refreshTs] = [EActivityStatus.PREVIEW, startTs];
    return this.status !== before;
  }
}
