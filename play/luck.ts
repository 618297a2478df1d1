/** Seeded random numbers for client and realm, so that a run can be repeated. */
import { onTestFinished } from 'vitest';

let seed = 1;
let state = 0;

function random(): number {
  state = (state + 0x6d2b79f5) | 0;
  const mixed = Math.imul(state ^ (state >>> 15), state | 1);
  const more = (mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61)) ^ mixed;
  return ((more ^ (more >>> 14)) >>> 0) / 2 ** 32;
}

/** Gives a stretch of play its own numbers, so that a new effect on one screen doesn't change all later luck. */
export function reseed(key: string): void {
  state = [...key].reduce((hash, char) => Math.imul(hash, 31) + char.charCodeAt(0), seed);
}

/** Lets something draw its own numbers, and goes on afterwards as if it hadn't. */
export async function apart<T>(key: string, play: () => Promise<T>): Promise<T> {
  const before = state;
  reseed(key);
  const result = await play();
  state = before;
  return result;
}

/** Replaces `Math.random` until the test ends. A spy would record millions of calls. */
export function fixLuck(runSeed = 1): void {
  seed = runSeed;
  const original = Math.random;
  Math.random = random;
  onTestFinished(() => void (Math.random = original));
  reseed('');
}
