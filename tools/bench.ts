/**
 * Runs the benchmarks: `npm run bench` runs all groups, `npm run bench -- engine lists` only those named. A group is a
 * file in tools/bench/. It exits with an error if a figure misses its limit.
 */
import { existsSync, readdirSync } from 'node:fs';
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
const groups =
  process.argv.length > 2
    ? process.argv.slice(2)
    : readdirSync(folder)
        .filter((file) => file.endsWith('.ts'))
        .map((file) => file.slice(0, -3));
let missed = 0;

for (const group of groups) {
  const file = join(folder, `${group}.ts`);
  if (!existsSync(file)) {
    console.error(`There is no group "${group}"`);
    missed++;
    continue;
  }
  console.log(`\n${group}`);
  const start = performance.now();
  try {
    const { default: bench } = (await import(pathToFileURL(file).href)) as { default: Bench };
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
