import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { defineConfig, type ViteUserConfig } from 'vitest/config';
import { filesBelow } from './tools/lib/files.ts';
import { messagesPlugin } from './tools/lib/proto.ts';
import { testCache, testCachePlugin } from './tools/lib/testCache.ts';
import { tolerantGlobsPlugin } from './tools/lib/tolerantGlobs.ts';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/** The server and the build load this file too, and shouldn't wait for the search. */
const testFolders = process.env.VITEST ? ['src', 'content', 'realm', 'play', 'tools'] : [];
const tests = testFolders.flatMap((folder) =>
  filesBelow(here(`./${folder}`))
    .filter((file) => /\.test\.tsx?$/.test(file))
    .map((file) => `${folder}/${file}`),
);

/** Whether a test plays the game or a handler on a test realm. It then starts over with a login, but not with the modules. */
function sharesModules(file: string): boolean {
  const text = readFileSync(here(`./${file}`), 'utf8');
  const plays = text.includes("'#play'") || (file.startsWith('realm/') && text.includes('openTestRealm'));
  return plays && !/vi\.(mock|hoisted|resetModules)\(|'@\/managers'/.test(text);
}

/**
 * The tour and the scripted player take minutes. They start early, so that no worker still plays when all others are done.
 * The test of the realm's systems is short, but has to see a process into which nothing has loaded the client.
 */
const isLong = (file: string) => /^(play\/(tour\/shards|week)\/|realm\/server\/systems\.)/.test(file);

const shared: ViteUserConfig = {
  plugins: [messagesPlugin, tolerantGlobsPlugin, testCachePlugin],
  resolve: {
    alias: [
      { find: /^@\//, replacement: here('./src/') },
      { find: /^#content\//, replacement: here('./content/') },
      { find: /^#play$/, replacement: here('./play/index.ts') },
      { find: /^#realm\//, replacement: here('./realm/') },
    ],
  },
};

/** Projects don't extend this file, because it would be loaded once more for each. */
const testProject = (name: string, files: string[], isolate: boolean, setUp: string[] = []): ViteUserConfig => ({
  ...shared,
  test: {
    name,
    // One pattern, since each one is tried on every file of the project.
    include: [`{${files.join()}}`],
    isolate,
    // What stand-ins do differs by time zone, and a test that passes here is to pass everywhere.
    env: { TZ: process.env.TZ || 'UTC' },
    setupFiles: [...setUp, 'src/engine/headless.ts', 'tools/lib/fetchImports.ts', 'tools/lib/seedLuck.ts'],
    // A file's first test also loads the game and its tables, which takes seconds while all workers start together.
    testTimeout: 120_000,
    hookTimeout: 60_000,
    // Processes, not threads: with native modules such as SQLite loaded in many threads, the runner crashed on exit.
    pool: 'forks',
    execArgv: [
      // Each login allocates a lot that is soon forgotten. With a small young generation it would grow old first.
      '--min-semi-space-size=64',
      '--max-semi-space-size=64',
      // The workers keep all cores busy, and several threads take more computing time to collect the same garbage.
      '--no-parallel-scavenge',
    ],
    // Most of the time goes into imports, and one file loads sooner than Pixi's thousand.
    alias: [{ find: /^pixi\.js(\/[\w-]+)?$/, replacement: here('./node_modules/pixi.js/dist/pixi.min.mjs') }],
  },
});

export default defineConfig({
  ...shared,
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
      'pixi.js/unsafe-eval',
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
    // One for each core, since they often wait for modules or for the realm's socket.
    maxWorkers: '100%',
    projects: [
      // Projects run in the order of their names. The first needs no art, which is drawn meanwhile in a fresh clone.
      testProject(
        'alone',
        tests.filter((file) => !isLong(file) && !sharesModules(file)),
        false,
        ['tools/lib/freshProcess.ts'],
      ),
      testProject('long', tests.filter(isLong), true),
      // The files of one worker share the loaded game.
      testProject('play', tests.filter(sharesModules), false, ['play/tables.ts']),
    ],
    experimental: { fsModuleCache: true, fsModuleCachePath: testCache },
  },
});
