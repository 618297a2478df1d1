/**
 * Runs the benchmarks: `npm run bench` runs all groups, `npm run bench -- engine lists` only those named. A group is a
 * file in tools/bench/. It exits with an error if a figure misses its limit.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';

export interface Figure {
  name: string;
  value: number;
  limit: number;
  unit: string;
  /** Whether the limit is a minimum. By default it is a maximum. */
  atLeast?: boolean;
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
  console.log(`\n${group}`);
  const start = performance.now();
  try {
    const { default: bench } = (await import(pathToFileURL(join(folder, `${group}.ts`)).href)) as { default: Bench };
    for (const figure of await bench()) report(figure);
  } catch (error) {
    console.log('  ✗ could not be measured:', error);
    missed++;
  }
  console.log(`  (${Math.round((performance.now() - start) / 1000)} s)`);
}
console.log(missed ? `\n${missed} over the limit` : '\nAll within their limits');
process.exit(missed ? 1 : 0);

function report({ name, value, limit, unit, atLeast = false }: Figure): void {
  const kept = atLeast ? value >= limit : value <= limit;
  if (!kept) missed++;
  const number = (x: number) => x.toLocaleString('en', { maximumFractionDigits: Math.abs(x) < 100 ? 2 : 0 });
  console.log(
    `  ${kept ? '✓' : '✗'} ${name}: ${number(value)} ${unit} (${atLeast ? 'at least' : 'at most'} ${number(limit)})`,
  );
}
