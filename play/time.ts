/** Game time passes only when a test lets it, and never while a file or a reply is on its way. */
import { setImmediate as nextTurn, setTimeout as sleep } from 'node:timers/promises';
import { gd } from '@/core/data/gd';
import { EMgr, gmgr } from '@/core/registry';
import { assets } from '@/engine/assets/assets';
import { FRAME_TIME, game } from '@/engine/game';
import { gnet } from '@/net/gnet';
import type { NetContract } from '@/net/netContract';
import { isLineBusy } from './line';

/** Real milliseconds that a file or a reply may take on a busy machine. */
const PATIENCE = 30_000;
/** Seconds after an action, in which dialogs finish fading in. */
const SETTLE_TIME = 0.5;

let time = 0;

/** Stands in for real time, in milliseconds. The client shows the realm's time, which a command may have put ahead. */
export const clock = {
  realm: undefined as { now(): number } | undefined,
  now: (): number => Math.round(time),
  set(ts: number): void {
    time = ts;
    gd.sysTs = (clock.realm ?? clock).now();
  },
};

export function step(frameTime = FRAME_TIME): void {
  game.step(frameTime);
  clock.set(time + 1000 * frameTime);
}

const isBusy = () => assets.loading > 0 || isLineBusy() || gmgr.get(EMgr.FIGHT)?.isLoading;
const hasQueue = () => (gnet.contract as NetContract).queued > 0;

async function arrivals(): Promise<void> {
  const began = performance.now();
  while (isBusy()) {
    const waited = performance.now() - began;
    if (waited > PATIENCE) throw new Error(`Still waiting for ${gnet.unanswered.join() || 'a file or the connection'}`);
    await (waited < 2 ? nextTurn() : sleep(1));
  }
}

/** Plays so many seconds frame by frame, and on until the client has handled everything that it was sent. */
export async function wait(seconds = SETTLE_TIME, frameTime = FRAME_TIME): Promise<void> {
  for (let left = Math.round(seconds / frameTime); ; left--) {
    await arrivals();
    if (left <= 0 && !hasQueue()) return;
    if (left < -60 / FRAME_TIME) throw new Error('The client keeps sending requests');
    step(frameTime);
  }
}

/** Plays until the condition holds, for at most `limit` seconds of game time. */
export async function until(condition: () => unknown, limit = 120): Promise<void> {
  for (let left = limit / FRAME_TIME; !condition(); left--) {
    if (left <= 0) throw new Error(`Waited ${limit} s in vain for ${condition}`);
    await wait(FRAME_TIME);
    await nextTurn();
  }
}
