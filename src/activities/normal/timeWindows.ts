import { eventDispatcher, gd } from '@/game';
import type { Span } from '@/core/time/timeSpans';
import { timeTriggerMgr } from '@/shell/time/timeTriggerMgr';
import { ActivityEvent } from '../activityEvents';
import type { RotateInfo } from '../activityTypes';

/** The rotating activities whose start and end are announced. */
export const activityKey = {
  guildBattle: 'guildBattle',
  wmzb: 'wmzb',
  xinYuan: 'xinYuan',
  drawXiRang: 'drawXiRang',
  sxsl: 'sxsl',
  lunHuiDian: 'lunHuiDian',
  yunShi: 'yunShi',
} as const;
export type ActivityKey = keyof typeof activityKey;

const SCHEDULE = 'activity-refresh-time';

/** Raises `ACTIVITY_TIME_REFRESH` whenever a rotating activity begins or ends. */
export class TimeWindows {
  private readonly _timeDatas = new Map<ActivityKey, Span>();

  get(key: ActivityKey): Span | undefined {
    return this._timeDatas.get(key);
  }

  refreshTime(info: RotateInfo): void {
    this._timeDatas.clear();
    for (const key of Object.values(activityKey)) {
      const { startTs, endTs } = info[key] ?? {};
      if (startTs && endTs) this._timeDatas.set(key, { startTs, endTs });
    }
  }

  setTimeSchedule(): void {
    const ahead = [...this._timeDatas]
      .map(([key, { startTs, endTs }]) => ({ key, ts: startTs > gd.sysTs ? startTs : endTs }))
      .filter(({ ts }) => ts > gd.sysTs);
    if (!ahead.length) return timeTriggerMgr.delOneScmainSchedule(SCHEDULE);
    const ts = Math.min(...ahead.map((boundary) => boundary.ts));
    const keys = ahead.filter((boundary) => boundary.ts === ts).map(({ key }) => key);
    const cb = () => {
      eventDispatcher.dispatchEvent(ActivityEvent.ACTIVITY_TIME_REFRESH, { keys });
      this.setTimeSchedule();
    };
    timeTriggerMgr.addOneScmainSchedule({ name: SCHEDULE, ts, cb });
  }
}
