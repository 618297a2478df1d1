import { existsSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../lib/cachedBuild';
import { run } from '../lib/run';

const FOLDERS = ['src', 'content', 'public', 'tools/art', 'tools/lib', 'tools/release'];
const TOOLS = ['build', 'content', 'contentMain', 'contentMerge', 'traditional', 'server/gameData'];
const FILES = ['index.html', 'vite.config.ts', 'package-lock.json', ...TOOLS.map((name) => `tools/${name}.ts`)];

const timeOf = (path: string) => statSync(join(root, path), { throwIfNoEntry: false })?.mtimeMs ?? 0;

/** When the last step of the build wrote the compressed texts. */
function lastBuild(): number {
  const folder = 'dist/data';
  if (!existsSync(join(root, folder))) return 0;
  const texts = readdirSync(join(root, folder)).find((file) => file.endsWith('.br'));
  return texts ? timeOf(`${folder}/${texts}`) : 0;
}

/** Makes the production build if it is missing or older than any of its sources. */
export function updateProductionBuild(): void {
  const builtAt = lastBuild();
  const inFolders = FOLDERS.flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
  );
  // A build from the future was made while the clock was wrong.
  if (builtAt <= Date.now() && [...FILES, ...inFolders].every((path) => timeOf(path) < builtAt)) return;
  console.log(builtAt ? 'The production build is out of date. Building …' : 'Making the production build …');
  if (run('--import', 'tsx', 'tools/build.ts')) throw new Error('The production build failed');
}
