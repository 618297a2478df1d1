import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { buildContent } from '../content';
import { iconMentions } from './mentions';

export const root = fileURLToPath(new URL('../..', import.meta.url));
/** Where the built assets lie, with "index.json". */
export const assetFolder = join(root, '.cache/assets');
/** What the build keeps for the next one. */
export const memoryFolder = join(root, '.cache/art');

/** How the last build went. */
export interface BuildRecord {
  inputs: string;
  /** Names without a picture, frames declared twice; the build goes on without them. */
  problems: string[];
}

/**
 * Brings the built assets up to date. When nothing they are made from has changed this only looks at the sources;
 * else it draws what is new in a process of its own, so that a long-running server always sees the sources as they are.
 */
export async function buildArt(): Promise<{ problems: string[] }> {
  const { digest: tables } = await buildContent();
  const inputs = digestInputs(tables);
  if (process.env.ART_BUILD) throw new Error('Something that the art build loads starts the art build');
  if (readRecord()?.inputs !== inputs) await runBuild(inputs);
  return { problems: readRecord()?.problems ?? [] };
}

function readRecord(): BuildRecord | undefined {
  try {
    return JSON.parse(readFileSync(join(memoryFolder, 'build.json'), 'utf8')) as BuildRecord;
  } catch {
    return undefined;
  }
}

/** Names of silhouettes that the client's own code uses. */
export const mentionsInClient = () => iconMentions(join(root, 'src'), join(root, '.cache/icon-mentions.json'));

function runBuild(inputs: string): Promise<void> {
  const child = spawn(process.execPath, ['--import', 'tsx', join(root, 'tools/art/main.ts'), inputs], {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, NODE_OPTIONS: '', ART_BUILD: '1', UV_THREADPOOL_SIZE: String(availableParallelism()) },
  });
  return new Promise((resolve, reject) => {
    child.once('error', reject);
    child.once('exit', (status) => {
      if (status === 0) resolve();
      // The rasteriser ends the process when something half transparent lies far outside its drawing.
      else
        reject(
          new Error(
            status === null
              ? 'The rasteriser crashed: look for a transparent group outside its drawing'
              : 'The art build failed',
          ),
        );
    });
  });
}

/** Everything that a picture can depend on: the drawings, the tables and code that name silhouettes, and this build. */
function digestInputs(tables: string): string {
  const digest = createHash('sha256').update(tables).update(mentionsInClient().join());
  for (const [folder, kind] of [
    ['content', /^art[\\/].*\.ts$|\.art\.ts$/],
    ['tools/art', /\.ts$/],
  ] as const) {
    const files = readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' }).filter((file) =>
      kind.test(file),
    );
    for (const file of files.sort()) digest.update(file).update(readFileSync(join(root, folder, file)));
  }
  return digest.digest('hex');
}
