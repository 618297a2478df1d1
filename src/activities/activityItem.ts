import { gd } from '@/core/data/gd';
import { assign, mixins } from '@/core/data/objects';
import { type ActivityDetail, type ActivityRecord, EActivityStatus, EActivityType } from './activityTypes';

/** The `refreshTs` of an item whose state only new data can change. */
const PARKED = -1;

export const XKRQ_REWARD_DOTS = [
  'lyDFMain_lyActivities_pfActivitiesDaily_xkrq_personRewards',
  'lyDFMain_lyActivities_pfActivitiesDaily_xkrq_serverRewards',
] as const;

function stateAt(now: number, { previewTs, startTs, endTs }: ActivityRecord): [EActivityStatus, refreshTs: number] {
  const firstAhead = (...times: number[]) => times.find((ts) => now < ts) ?? PARKED;
  if (startTs <= now && now < endTs) return [EActivityStatus.ACTIVE, endTs];
  // A preview time after the end announces the next occurrence.
  if (now >= endTs && (!previewTs || previewTs < startTs || (previewTs > endTs && now < previewTs)))
    return [EActivityStatus.END, firstAhead(previewTs)];
  if (now >= previewTs) return [EActivityStatus.PREVIEW, firstAhead(startTs)];
  return [EActivityStatus.STAND, firstAhead(previewTs, startTs)];
}

/** One occurrence of an activity. Its state follows the server clock. */
export class ActivityItem {
  status = EActivityStatus.STAND;
  /** When the state must be evaluated again. */
  refreshTs = 0;
  info?: ActivityDetail;

  constructor(public data: ActivityRecord) {
    this.refresh();
  }

  get id(): number {
    return this.data.id;
  }
  get type(): EActivityType {
    return this.data.type;
  }
  get previewTs(): number {
    return this.data.previewTs;
  }
  get startTs(): number {
    return this.data.startTs;
  }
  get endTs(): number {
    return this.data.endTs;
  }
  get isDue(): boolean {
    return this.refreshTs !== PARKED && this.refreshTs <= gd.sysTs;
  }

  setData(data: ActivityRecord): void {
    this.data = data;
    // New times can fall anywhere, so the next timed check evaluates the item unless somebody does so before.
    this.refreshTs = 0;
  }

  setInfo(info: ActivityDetail): void {
    if (this.info) mixins(info, this.info);
    else this.info = info;
  }

  /** Evaluates the state, and returns whether it changed. */
  refresh(): boolean {
    const before = this.status;
    [this.status, this.refreshTs] = stateAt(gd.sysTs, this.data);
    if (this.status === EActivityStatus.END && this.type === EActivityType.XKRQ && this.info)
      assign(this.info, { receivedIds: [], maxHarm: 0, serverHarm: 0, fightNum: 0, robNum: 0 });
    return this.status !== before;
  }
}
