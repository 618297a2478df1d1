import { afterEach, expect, it, vi } from 'vitest';
import { hourOf, startOfHour } from './life';

afterEach(() => void vi.unstubAllEnvs());

it.each(['UTC', 'America/Los_Angeles', 'America/St_Johns', 'Asia/Kolkata', 'Asia/Kathmandu'])(
  'a new hour begins with the phase that opens at ten: %s',
  (zone) => {
    vi.stubEnv('TZ', zone);
    const opening = new Date(2027, 2, 2, 10).getTime();
    const hour = hourOf(opening);
    expect([startOfHour(hour), hourOf(opening - 1)]).toEqual([opening, hour - 1]);
  },
);
