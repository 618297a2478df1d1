import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vitest/config';
import { deleteUnread } from './deleteUnread.ts';

const src = fileURLToPath(new URL('../../src', import.meta.url));
const IMPORT = /(?:from |import |import\()'(@\/|\.\.?\/)([^']*)'/g;

/** The folder of the transformed modules. */
export const testCache = fileURLToPath(new URL('../../.cache/tests', import.meta.url));

/** The digest of the configuration and the plugins that it loads. */
let config = '';

function keyOf({ id, sourceCode }: { id: string; sourceCode: string }): string | false {
  if (sourceCode.includes('import.meta.glob')) return false;
  const endings = Array.from(sourceCode.matchAll(IMPORT), ([, start, rest]) => {
    const path = start === '@/' ? join(src, rest!) : join(dirname(id), start!, rest!);
    return ['.ts', '.tsx', '/index.ts'].find((ending) => existsSync(path + ending));
  });
  return config + endings.join();
}

/**
 * Unit tests keep their transformed modules on disk, keyed by the source text. This adds what else a transformed module
 * depends on: the configuration, and the files that its imports resolve to. Modules with a glob depend on whole folders
 * and are not kept.
 */
export const testCachePlugin: Plugin = {
  name: 'test-cache',
  configureVitest({ vitest, experimental_defineCacheKeyGenerator }) {
    // Every change leaves the earlier version of a module behind. The hook runs for each project.
    if (!config) deleteUnread(testCache);
    const hash = createHash('md5');
    for (const file of vitest.vite.config.configFileDependencies) hash.update(readFileSync(file));
    config = hash.digest('hex');
    // A function counts once.
    experimental_defineCacheKeyGenerator(keyOf);
  },
};
