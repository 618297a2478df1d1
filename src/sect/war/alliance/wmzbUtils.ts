import { sprintf_g, timeOfDay } from '@/game';

/** The times of the alliance war, in the device's time zone. */
export const WmzbUtils = {
  /** A clock time with seconds, after the date unless `withDate` is false. */
  getDateStringByStamp(stamp: number, withDate = true): string {
    const date = new Date(stamp);
    const time = timeOfDay(stamp);
    return withDate ? sprintf_g('LYWMZB_55', date.getMonth() + 1, date.getDate(), time) : time;
  },

  /** The date with hours and minutes. */
  getDateStringByStamp2(stamp: number): string {
    const date = new Date(stamp);
    return sprintf_g('LYWMZB_67', date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes());
  },
};
