import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { strFromU8, unzipSync } from 'fflate';
import type { Source, World } from '#content/art/source';
import { buildContent } from '../content';
import { assetFolder, type BuildRecord, memoryFolder, mentionsInClient, root } from './build';
import { hash, writeAssets } from './write';

interface ArtModule {
  default: Source | Source[] | ((world: World) => Source[]);
}

const started = performance.now();
const problems: string[] = [];
const world: World = {
  tables: await readTables(),
  mentions: mentionsInClient(),
  warn: (problem) => problems.push(problem),
};
const {
  made,
  kept,
  problems: doubles,
} = await writeAssets(await loadSources(), { assets: assetFolder, memory: memoryFolder }, digestSounds());
problems.push(...doubles);
writeFileSync(
  join(memoryFolder, 'build.json'),
  JSON.stringify({ inputs: process.argv[2] ?? '', problems } satisfies BuildRecord),
);
for (const problem of problems) console.warn(`Art: ${problem}`);
if (made.length)
  console.log(`Art: ${made.length} built, ${kept} unchanged, ${((performance.now() - started) / 1000).toFixed(1)} s`);

async function readTables(): Promise<World['tables']> {
  const files = unzipSync(readFileSync((await buildContent()).archive));
  return Object.fromEntries(
    Object.entries(files).map(([file, data]) => [file.replace(/\.json$/, ''), JSON.parse(strFromU8(data))]),
  );
}

/** Any system may keep `*.art.ts` files of its own beside its tables. One that fails leaves the others as they are. */
async function loadSources(): Promise<Source[]> {
  const files = readdirSync(join(root, 'content'), { recursive: true, encoding: 'utf8' }).filter((file) =>
    file.endsWith('.art.ts'),
  );
  const sources = await Promise.all(
    files.sort().map(async (file) => {
      try {
        const { default: found } = (await import(pathToFileURL(join(root, 'content', file)).href)) as ArtModule;
        return typeof found === 'function' ? found(world) : found;
      } catch (error) {
        problems.push(`content/${file} is left out: ${String(error)}`);
        return [];
      }
    }),
  );
  return sources.flat();
}

function digestSounds(): string {
  const folder = join(root, 'content/art/sound');
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.ts'));
  return hash([...files.sort(), '../random.ts'].map((file) => readFileSync(join(folder, file), 'utf8')).join('\n'));
}
