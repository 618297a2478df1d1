import { once } from 'node:events';
import { join } from 'node:path';
import { Worker } from 'node:worker_threads';

/** Milliseconds that the work takes on the machine for which the limits of the benchmarks are meant. */
const USUAL = { clock: 600, cpu: 4000 };
/** They also show a lack of cores, which the browser and the game's server share. */
const WORKERS = 8;
const ROUNDS = 5;
const FIXED_WORK = join(import.meta.dirname, 'fixedWork.js');

/** How many times as long as a usual machine this one takes for the same work, but at least 1. */
export interface Slowness {
  /** By the clock. A lack of cores and other load count as well. */
  clock: number;
  /** In CPU time. */
  cpu: number;
}

export async function measureSlowness(): Promise<Slowness> {
  const clock: number[] = [];
  const cpu: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const [start, before] = [performance.now(), process.cpuUsage()];
    const workers = Array.from({ length: WORKERS }, () => new Worker(FIXED_WORK, { execArgv: [] }));
    await Promise.all(workers.map((worker) => once(worker, 'exit')));
    clock.push(performance.now() - start);
    const { user, system } = process.cpuUsage(before);
    cpu.push((user + system) / 1000);
  }
  return { clock: comparedTo(USUAL.clock, clock), cpu: comparedTo(USUAL.cpu, cpu) };
}

const comparedTo = (usual: number, times: number[]): number =>
  Math.max(1, times.sort((a, b) => a - b)[ROUNDS >> 1]! / usual);
