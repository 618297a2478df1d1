import { gd } from '@/core/data/gd';
import { gxls } from '@/config/gxls';

declare module '@/activities/tables/parameterAccessor' {
  interface YyzcParams {
    /** The hours of each Sunday in which the jade mines are closed. */
    countTime?: [from: [hour: number, minute: number], to: [hour: number, minute: number]];
  }
}

/** When the jade mines close this week and when they open again. After Sunday's end it is still this week's pair. */
export function getYFYKCloseTs(): [start: number, end: number] {
  const [from = [0, 0], to = [0, 0]] = gxls.getter.getYyzcBaseConfig().countTime ?? [];
  const at = ([hour, minute]: [number, number]): number => {
    const sunday = new Date(gd.sysTs);
    sunday.setDate(sunday.getDate() + ((7 - sunday.getDay()) % 7));
    // The milliseconds stay, so that a comparison with the same clock reading includes the whole last second.
    return sunday.setHours(hour, minute, 0);
  };
  return [at(from), at(to)];
}
