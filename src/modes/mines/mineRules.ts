// The client and the realm share these rules of the jade mines.
import '@/activities/tables/parameterAccessor';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { DAY_MS } from '@/core/time/days';
import { type Schedule, weekly } from '@/core/time/rounds';
import type { MineKindRow } from './mineRows';
import { EYfykEventId } from './mineTypes';

const params = () => gxls.getter.getYyzcBaseConfig();

/** The kinds on the map, in the order of their ids. */
export const mineKinds = (): MineKindRow[] => rowsOf(EXlsName.YFYK_BASE).filter(({ type }) => type === 1);

export const mineKind = (id: number | undefined): MineKindRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.YFYK_BASE, id);

/** A week in the mines: they open on Monday, and close on Sunday night for the count. */
export const minesSchedule: Schedule<'open' | 'count'> = (now, openTs) => {
  const [hour, minute] = params().countTime?.[0] ?? [22, 0];
  return weekly({ open: [1], count: [7, hour, minute] })(now, openTs);
};

/** The share of days on which a kind carries each event, as one day in so many. */
const TURNS = [
  { event: EYfykEventId.HUGE, days: 3, step: 2 },
  { event: EYfykEventId.INCREASE, days: 5, step: 2 },
  { event: EYfykEventId.JM, days: 4, step: 3 },
];

/** The number of a day. It grows by one at each midnight, also when New Zealand's summer time begins or ends. */
export function mineDay(ts: number): number {
  const date = new Date(ts);
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY_MS;
}

/** What a kind carries on the day of `ts`. Every midnight the events move on to other kinds. */
export function eventsOfKind({ id, hugeId }: MineKindRow, ts: number): EYfykEventId[] {
  const day = mineDay(ts);
  const weekday = new Date(ts).getDay();
  const isDue = ({ event, days, step }: (typeof TURNS)[number]) =>
    (id * step + Math.floor(id / 3) + day) % days === 0 && (event !== EYfykEventId.HUGE || !!hugeId);
  const own = TURNS.filter(isDue).map(({ event }) => event);
  return weekday === 0 || weekday === 6 ? [EYfykEventId.WEEKEND, ...own] : own;
}

export const isHugeSlot = ({ hugeId }: MineKindRow, kcId: number, events: readonly { id?: number }[]): boolean =>
  kcId === hugeId && events.some(({ id }) => id === EYfykEventId.HUGE);

/** What a slot is worth. */
export const worthOf = ({ value, hugeMultiple = 10_000 }: MineKindRow, isHuge: boolean): number =>
  Math.floor(value * (isHuge ? hugeMultiple / 10_000 : 1));

/** How much more a kind yields, in ten-thousandths, while so many members of the favoured sect hold slots of it. */
export function sectBonus(members: number): number {
  const { jieMeng = 0, multiple = 0 } = gxls.getter.getByIdAndName(EXlsName.YFYK_EVENT, EYfykEventId.JM) ?? {};
  return members >= jieMeng ? members * multiple : 0;
}

/** What a slot has yielded after so many milliseconds at the plain pace. */
export function yieldOf({ reward1, reward2, reward3 }: MineKindRow, ms: number): Goods[] {
  const { rewardTime1 = 60, rewardTime2 = 600, rewardTime3 = 3600 } = params();
  const parts = [
    [reward1, rewardTime1],
    [reward2, rewardTime2],
    [reward3, rewardTime3],
  ] as const;
  return parts.flatMap(([goods, seconds]) => {
    const times = Math.floor(ms / (seconds * 1000));
    return times ? gxls.getter.arrayMultiplyByTimes(goods, times) : [];
  });
}

/** How long a slot gathers, in milliseconds. */
export const gatheringMs = (): number => (params().occupyTimeMax ?? 0) * 1000;

/** Whether players' slots are safe from attacks at this hour. */
export function isRelaxTime(ts: number): boolean {
  const [first, last] = params().relaxTime ?? [0, -1];
  const hour = new Date(ts).getHours();
  return first <= hour && hour <= last;
}

/** The price of a day's next purchase of energy. */
export function energyPrice(bought: number): Goods | undefined {
  const prices = params().energyBuy ?? [];
  return prices[Math.min(bought, prices.length - 1)];
}

/** The purchases of a day; `extra` are those of the privilege. */
export const energyPurchases = (extra: number): number => (params().energyBuy ?? []).length + extra;

/** A gain can be collected a minute after the last one. */
export const COLLECT_AFTER = 60_000;
