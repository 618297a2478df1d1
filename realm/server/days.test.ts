import { afterEach, expect, it, vi } from 'vitest';
import { midnightHere } from './days';

afterEach(() => void vi.unstubAllEnvs());

it('moves a midnight to that of the same date in another time zone, and leaves it alone in its own', () => {
  const midnight = () => new Date(2030, 0, 5).getTime();
  for (const zone of ['Pacific/Kiritimati', 'Asia/Tokyo', 'UTC', 'Pacific/Honolulu', 'Pacific/Pago_Pago']) {
    vi.stubEnv('TZ', zone);
    expect(midnightHere(midnight()), zone).toBe(midnight());
  }
  vi.stubEnv('TZ', 'Asia/Tokyo');
  const saved = midnight();
  vi.stubEnv('TZ', 'America/New_York');
  expect(midnightHere(saved)).toBe(midnight());
});
