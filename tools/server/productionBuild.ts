import { closeSync, fsyncSync, openSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { loadEnv } from 'vite';
import { root } from '../lib/cachedBuild';
import { filesBelow } from '../lib/files';
import { run } from '../lib/run';

const FOLDERS = ['src', 'content', 'public', 'tools/art', 'tools/lib', 'tools/release'];
const TOOLS = ['build', 'content', 'contentMain', 'contentMerge', 'traditional', 'server/gameData'];
const FILES = ['index.html', 'vite.config.ts', 'package-lock.json', ...TOOLS.map((name) => `tools/${name}.ts`)];

/** The production build of game servers and tests. It is apart from dist/, which may hold one for publishing. */
export const localBuild = join(root, '.cache/built');
/** The settings of that build. This file is written last. */
const SETTINGS = '.cache/built/settings.json';

const timeOf = (path: string) => statSync(join(root, path), { throwIfNoEntry: false })?.mtimeMs ?? 0;

/** The variables that make another edition, from the environment and the ".env" files. The local build ignores the host. */
const currentSettings = (): string =>
  JSON.stringify(Object.entries({ ...loadEnv('production', root), VITE_GAME_HOST: '' }).sort());

/** Ends the build. Its files go to the disk first, since a power failure could otherwise leave them empty and this one whole. */
export function writeSettings(): void {
  for (const file of filesBelow(localBuild)) {
    // Windows refuses to flush what is open for reading only.
    const descriptor = openSync(join(localBuild, file), 'r+');
    fsyncSync(descriptor);
    closeSync(descriptor);
  }
  writeFileSync(join(root, SETTINGS), currentSettings());
}

/** Makes the local build if it is missing, older than any of its sources or another edition. */
export function updateProductionBuild(): void {
  const builtAt = timeOf(SETTINGS);
  const inFolders = FOLDERS.flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
  );
  // A build from the future was made while the clock was wrong.
  const isNewest = builtAt <= Date.now() && [...FILES, ...inFolders].every((path) => timeOf(path) < builtAt);
  if (isNewest && readFileSync(join(root, SETTINGS), 'utf8') === currentSettings()) return;
  console.log(builtAt ? 'The production build is out of date. Building …' : 'Making the production build …');
  if (run('--import', 'tsx', 'tools/build.ts', '--local')) throw new Error('The production build failed');
}
