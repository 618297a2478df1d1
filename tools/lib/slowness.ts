import { once } from 'node:events';
import { join } from 'node:path';
import { Worker } from 'node:worker_threads';

/** Milliseconds that the work takes on the machine for which the limits of the benchmarks are meant. */
const USUAL_TIME = 600;
/** They also show a lack of cores, which the browser and the game's server share. */
const WORKERS = 8;
const ROUNDS = 5;
const FIXED_WORK = join(import.meta.dirname, 'fixedWork.js');

/** How many times as long as a usual machine this one takes for the same work, but at least 1. */
export async function measureSlowness(): Promise<number> {
  const times: number[] = [];
  while (times.length < ROUNDS) {
    const start = performance.now();
    const workers = Array.from({ length: WORKERS }, () => new Worker(FIXED_WORK, { execArgv: [] }));
    await Promise.all(workers.map((worker) => once(worker, 'exit')));
    times.push(performance.now() - start);
  }
  const median = times.sort((a, b) => a - b)[ROUNDS >> 1]!;
  return Math.max(1, median / USUAL_TIME);
}
