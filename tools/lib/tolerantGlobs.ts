import type { Plugin } from 'vite';

/** An eager glob over the files that systems add: managers, accessors, examples and the realm's parts. */
const SYSTEM_GLOB =
  /(import\.meta\.glob(?:<[^()]*>)?\(\s*'[^']*\*(?:Mgr|Accessor|\.examples|\.system)\.ts'),\s*\{ eager: true,?\s*\},?\s*\)/g;

/**
 * In development and unit tests, one half-written file must not stop everybody else. These globs then load their files
 * one by one and name those that fail. The production build stays strict.
 */
export const tolerantGlobsPlugin: Plugin = {
  name: 'tolerant-globs',
  apply: 'serve',
  enforce: 'pre',
  transform: {
    filter: { id: { exclude: /node_modules/ }, code: 'import.meta.glob' },
    handler(code) {
      const tolerant = code.replace(SYSTEM_GLOB, '(await loadEach($1)))');
      if (tolerant === code) return undefined;
      return { code: `${tolerant}\nimport { loadEach } from '/tools/lib/loadEach.ts';\n`, map: null };
    },
  },
};
