import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';
import { messagesPlugin } from './tools/lib/proto.ts';
import { testCachePlugin } from './tools/lib/testCache.ts';
import { tolerantGlobsPlugin } from './tools/lib/tolerantGlobs.ts';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/** The server and the build load this file too, and shouldn't wait for the search. */
const testFolders = process.env.VITEST ? ['src', 'content', 'realm', 'play', 'tools'] : [];
const tests = testFolders.flatMap((folder) =>
  readdirSync(here(`./${folder}`), { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.test\.tsx?$/.test(file))
    .map((file) => `${folder}/${file.replaceAll('\\', '/')}`),
);

/** Whether a test plays the game or a handler on a test realm. It then starts over with a login, but not with the modules. */
function sharesModules(file: string): boolean {
  const text = readFileSync(here(`./${file}`), 'utf8');
  const plays = text.includes("'#play'") || (file.startsWith('realm/') && text.includes('openTestRealm'));
  return plays && !/vi\.(mock|hoisted|resetModules)\(|'@\/managers'/.test(text);
}

/** The tour and the scripted player take minutes. They start first, so that no worker still plays when all others are done. */
const isLong = (file: string) => /^play\/(tour\/shards|week)\//.test(file);

export default defineConfig({
  plugins: [messagesPlugin, tolerantGlobsPlugin, testCachePlugin],
  resolve: {
    alias: [
      { find: /^@\//, replacement: here('./src/') },
      { find: /^#content\//, replacement: here('./content/') },
      { find: /^#play$/, replacement: here('./play/index.ts') },
      { find: /^#realm\//, replacement: here('./realm/') },
    ],
  },
  // All packages that the client imports, so that no page is interrupted while the server prepares another.
  optimizeDeps: {
    noDiscovery: true,
    include: [
      'fflate',
      'js-md5',
      'lz-string',
      'pixi.js',
      'pixi.js/filters',
      'pixi.js/graphics',
      'pixi.js/mesh',
      'pixi.js/text',
      'protobufjs/minimal.js',
      'socket.io-client',
    ],
  },
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 2000,
    rolldownOptions: {
      checks: { pluginTimings: false },
      output: {
        // Components are found by the names of their classes, and faults are reported under them.
        keepNames: true,
      },
    },
  },
  test: {
    projects: [
      // Projects run in the order of their names.
      { extends: true, test: { name: 'long', include: tests.filter(isLong) } },
      // The files of one worker share the loaded game.
      { extends: true, test: { name: 'play', include: tests.filter(sharesModules), isolate: false } },
      { extends: true, test: { name: 'unit', include: tests.filter((file) => !isLong(file) && !sharesModules(file)) } },
    ],
    setupFiles: ['src/engine/headless.ts'],
    // A file's first test also loads the game and its tables, which takes seconds while all workers start together.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    // Processes, not threads: with native modules such as SQLite loaded in many threads, the runner crashed on exit.
    pool: 'forks',
    // Each login allocates a lot that is soon forgotten; with a small young generation it would grow old first.
    execArgv: ['--max-semi-space-size=64'],
    experimental: { fsModuleCache: true },
    // Most of the time goes into imports, and one file loads sooner than Pixi's thousand.
    alias: [{ find: /^pixi\.js(\/\w+)?$/, replacement: here('./node_modules/pixi.js/dist/pixi.min.mjs') }],
  },
});
