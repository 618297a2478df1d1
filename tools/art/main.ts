import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Source } from '#content/art/source';
import { assetFolder, root } from './build';
import { hash, writeAssets } from './write';

const started = performance.now();
const { made, kept } = await writeAssets(await loadSources(), assetFolder, digestSounds());
if (made.length) console.log(`Art: ${made.length} built, ${kept} unchanged, ${((performance.now() - started) / 1000).toFixed(1)} s`);

/** Any system may keep `*.art.ts` files of its own beside its tables. */
async function loadSources(): Promise<Source[]> {
  const files = readdirSync(join(root, 'content'), { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.art.ts'));
  const modules = await Promise.all(
    files.sort().map((file) => import(pathToFileURL(join(root, 'content', file)).href) as Promise<{ default: Source | Source[] }>),
  );
  return modules.flatMap((module) => module.default);
}

function digestSounds(): string {
  const folder = join(root, 'content/art/sound');
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.ts'));
  return hash(files.sort().map((file) => readFileSync(join(folder, file), 'utf8')).join('\n'));
}
