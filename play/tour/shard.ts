import { readdirSync, readFileSync } from 'node:fs';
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

let visiting: Promise<typeof import('./visit')> | undefined;

/** Declares a test for each stop of a shard, counted from 1. The game is loaded only if one of them runs. */
export function tourShard(shard: number): void {
  for (const path of stops().filter((_path, index) => index % SHARDS === shard - 1)) {
    it(path, { timeout: 180_000 }, async () => {
      const { visit } = await (visiting ??= import('../realmApart').then(() => import('./visit')));
      expect(await visit(basename(path))).toEqual([]);
    });
  }
}
