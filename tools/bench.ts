/**
 * Runs the benchmarks: `npm run bench` runs all groups, `npm run bench -- engine lists` only those named. A group is a
 * file in tools/bench/. It exits with an error if a figure misses its limit. A slower machine than usual has more time.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { measureSlowness, type Slowness } from './lib/slowness';

export interface Figure {
  name: string;
  value: number;
  limit: number;
  unit: string;
  /** Whether the limit is a minimum. By default it is a maximum. */
  atLeast?: boolean;
  /** Whether a simulated line sets the pace, so that a slower machine has no more time. */
  isLineBound?: boolean;
}

export type Bench = () => Promise<Figure[]>;

const folder = join(import.meta.dirname, 'bench');
const all = readdirSync(folder)
  .filter((file) => file.endsWith('.ts'))
  .map((file) => file.slice(0, -3));
const named = process.argv.slice(2);
const unknown = named.filter((group) => !all.includes(group));
if (unknown.length) {
  console.error(`There is no group "${unknown.join('", "')}". The groups are ${all.join(', ')}.`);
  process.exit(2);
}
let missed = 0;

for (const group of named.length ? named : all) {
  const slowness = await measureSlowness();
  const times = slowness.clock.toFixed(1);
  const note = ` (this machine is ${times} times as slow as usual; times are shown as on a usual one)`;
  console.log(`\n${group}${slowness.clock > 1 ? note : ''}`);
  const start = performance.now();
  try {
    const { default: bench } = (await import(pathToFileURL(join(folder, `${group}.ts`)).href)) as { default: Bench };
    for (const figure of await bench()) report(figure, slowness);
  } catch (error) {
    console.log('  ✗ could not be measured:', error);
    missed++;
  }
  console.log(`  (${Math.round((performance.now() - start) / 1000)} s)`);
}
console.log(missed ? `\n${missed} over the limit` : '\nAll within their limits');
process.exit(missed ? 1 : 0);

/** The figure's value as a usual machine would have it. */
function usualValue({ value, unit, isLineBound }: Figure, { clock, cpu }: Slowness): number {
  if (unit.startsWith('a second')) return value * cpu;
  return /^m?s$/.test(unit) && !isLineBound ? value / clock : value;
}

function report(figure: Figure, slowness: Slowness): void {
  const { name, limit, unit, atLeast = false } = figure;
  const value = usualValue(figure, slowness);
  const kept = atLeast ? value >= limit : value <= limit;
  if (!kept) missed++;
  const number = (x: number) => x.toLocaleString('en', { maximumFractionDigits: Math.abs(x) < 100 ? 2 : 0 });
  console.log(
    `  ${kept ? '✓' : '✗'} ${name}: ${number(value)} ${unit} (${atLeast ? 'at least' : 'at most'} ${number(limit)})`,
  );
}
