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
    .filter((path) => !REPORT || !NOT_INTERRUPTED.test(path))
    .sort();
}

/** Set by `npm run interruptions`: the file for the report of a run that interrupts requests instead. */
const REPORT = process.env.INTERRUPTIONS;
/** Set by `--week`: a pattern for the layers that are left open for a week instead. */
const LEFT_OPEN = process.env.LEFT_OPEN;
/** These screens come before the login, or change the game for developers. */
const NOT_INTERRUPTED = /^(startup|debug)\//;

async function tour(path: string): Promise<string[]> {
  const { visit } = await import('./visit');
  return visit(basename(path));
}

async function interrupt(path: string): Promise<string[]> {
  const { interruptOn } = await import('../interruptions/interrupt');
  const { routes, findings } = await interruptOn(basename(path));
  report(path, findings, routes);
  return findings;
}

async function leaveOpen(paths: string[]): Promise<string[]> {
  const { passWeekOn } = await import('../interruptions/week');
  const found = await passWeekOn(paths.map((path) => basename(path)));
  paths.forEach((path, index) => report(path, found[index]!));
  return found.flat();
}

const report = (path: string, findings: string[], routes: string[] = []) =>
  appendFileSync(REPORT!, [`${path}: ${routes.join(' ') || '-'}`, ...findings, ''].join('\n'));

let loading: Promise<unknown> | undefined;

/** Declares a test for each stop of a shard, counted from 1. The game is loaded only if one of them runs. */
export function tourShard(shard: number): void {
  const declare = (name: string, findingsOf: () => Promise<string[]>) =>
    it(name, { timeout: REPORT ? 1_800_000 : 600_000 }, async () => {
      await (loading ??= import('../realmApart'));
      expect(await findingsOf()).toEqual([]);
    });
  const isOwn = (index: number) => index % SHARDS === shard - 1;
  if (LEFT_OPEN) {
    // Widgets are left open with their layers. Neighbours often need the same beginning, and then share a week.
    const paths = stops().filter((path) => !basename(path).startsWith('pf') && new RegExp(LEFT_OPEN).test(path));
    declare('a week', () => leaveOpen(paths.filter((_path, index) => isOwn(Math.floor(index / 25)))));
  } else {
    for (const path of stops().filter((_path, index) => isOwn(index)))
      declare(path, () => (REPORT ? interrupt : tour)(path));
  }
}
