import { existsSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vitest/config';

const src = fileURLToPath(new URL('../../src', import.meta.url));
const IMPORT = /(?:from |import |import\()'(@\/|\.\.?\/)([^']*)'/g;

/**
 * Unit tests keep their transformed modules on disk, keyed by the source text. This adds what else a transformed module
 * depends on: the files that its imports resolve to. Modules with a glob depend on whole folders and are not kept.
 */
export const testCachePlugin: Plugin = {
  name: 'test-cache',
  configureVitest({ experimental_defineCacheKeyGenerator }) {
    experimental_defineCacheKeyGenerator(({ id, sourceCode }) => {
      if (sourceCode.includes('import.meta.glob')) return false;
      const endings = Array.from(sourceCode.matchAll(IMPORT), ([, start, rest]) => {
        const path = start === '@/' ? join(src, rest!) : join(dirname(id), start!, rest!);
        return ['.ts', '.tsx', '/index.ts'].find((ending) => existsSync(path + ending));
      });
      return endings.join();
    });
  },
};
