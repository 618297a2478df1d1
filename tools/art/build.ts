import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('../..', import.meta.url));
/** Where the built assets lie, with "index.json". */
export const assetFolder = join(root, '.cache/assets');

/**
 * Brings the built assets up to date. When nothing they are made from has changed this only reads the sources;
 * else it draws what is new in a process of its own, so that a long-running server always sees the sources as they are.
 */
export async function buildArt(): Promise<void> {
  const stamp = join(assetFolder, 'inputs');
  const inputs = digestInputs();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === inputs) return;
  await runBuild();
  writeFileSync(stamp, inputs);
}

function runBuild(): Promise<void> {
  const child = spawn(process.execPath, ['--import', 'tsx', join(root, 'tools/art/main.ts')], {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, NODE_OPTIONS: '', UV_THREADPOOL_SIZE: String(availableParallelism()) },
  });
  return new Promise((resolve, reject) => {
    child.once('error', reject);
    child.once('exit', (status) => (status === 0 ? resolve() : reject(new Error('The art build failed'))));
  });
}

/** Everything that a picture can depend on: the art itself, the tables that name icons, and this build. */
function digestInputs(): string {
  const digest = createHash('sha256');
  for (const folder of ['content', 'tools/art']) {
    const files = readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.ts'));
    for (const file of files.sort()) digest.update(file).update(readFileSync(join(root, folder, file)));
  }
  return digest.digest('hex');
}
