/*
 * Checks that a logger's output or silence is settled when it is made, not at each call.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { env } from './env';
import { getLogger } from './log';

test('a logger writes its kind and tag first, and nothing outside debug runs', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const isDebug = env.GAME_DEBUG;
  onTestFinished(() => {
    env.GAME_DEBUG = isDebug;
    vi.restoreAllMocks();
  });
  env.GAME_DEBUG = true;
  const logger = getLogger('battle');
  env.GAME_DEBUG = false;
  // Made while the flag is off, this one stays silent; the earlier logger still prints.
  getLogger('battle').warn('unheard');
  logger.warn('lost', 2);
  expect(warn.mock.calls).toEqual([['[WARN] battle', 'lost', 2]]);
});
