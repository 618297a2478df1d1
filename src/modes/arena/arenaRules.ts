// The client and the realm share these rules of the arena.
import { weekly } from '@/core/time/rounds';

/** A season lasts from Monday to Sunday evening. */
export const seasonSchedule = weekly({ season: [1], rest: [7, 23] });
