import { appendFileSync, readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { expect, it } from 'vitest';
import { filesBelow } from '../../tools/lib/files';

/** The runner spreads files over its workers, so the tour is dealt out to the files in shards/. */
const SHARDS = readdirSync(new URL('./shards', import.meta.url)).length;
const SOURCES = join(import.meta.dirname, '../../src');

/** Every layer, the main screen, and every widget that has an example, by its path below src/. */
function stops(): string[] {
  const files = filesBelow(SOURCES);
  const examples = files
    .filter((file) => file.endsWith('.examples.ts'))
    .map((file) => readFileSync(join(SOURCES, file), 'utf8'))
    .join('\n');
  const hasExample = (name: string) => new RegExp(`\\b${name}:`).test(examples);
  return files
    .filter((file) => file.endsWith('.prefab.tsx') && !file.startsWith('demo/'))
    .map((file) => file.slice(0, -'.prefab.tsx'.length))
    .filter((path) => /^(ly|scmain$)/.test(basename(path)) || hasExample(basename(path)))
    .sort();
}

/** Set by `npm run interruptions`: the file for the report of a run that interrupts requests instead. */
const REPORT = process.env.INTERRUPTIONS;
/** These screens come before the login, or change the game for developers. */
const NOT_INTERRUPTED = /^(startup|debug)\//;

async function tour(path: string): Promise<string[]> {
  const { visit } = await import('./visit');
  return visit(basename(path));
}

async function interrupt(path: string): Promise<string[]> {
  const { routes, findings } = process.env.INTERRUPT_BY_TIME
    ? await (await import('../interruptions/week')).passWeekOn(basename(path))
    : await (await import('../interruptions/interrupt')).interruptOn(basename(path));
  appendFileSync(REPORT!, [`${path}: ${routes.join(' ') || '-'}`, ...findings, ''].join('\n'));
  return findings;
}

let loading: Promise<unknown> | undefined;

/** Declares a test for each stop of a shard, counted from 1. The game is loaded only if one of them runs. */
export function tourShard(shard: number): void {
  for (const path of stops().filter((_path, index) => index % SHARDS === shard - 1)) {
    if (REPORT && NOT_INTERRUPTED.test(path)) continue;
    it(path, { timeout: REPORT ? 1_800_000 : 180_000 }, async () => {
      await (loading ??= import('../realmApart'));
      expect(await (REPORT ? interrupt : tour)(path)).toEqual([]);
    });
  }
}
