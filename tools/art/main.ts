/** The art build. `buildArt` runs it in a process of its own and passes the archive of the tables. */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Source, World } from '#content/art/source';
import { writeAtomically } from '../lib/files';
import { hash } from '../lib/hash';
import { loadSources } from '../lib/sourceLoader';
import { type ArtRecord, artSources, assetFolder, memoryFolder, mentionsInClient, root } from './build';
import { type Columns, digestCells, readTables, watchColumns } from './tableCells';
import { writeAssets } from './write';

/**
 * A function receives the world, so its sources can depend on the tables and on the mentioned
 * names.
 */
interface ArtModule {
  default?: Source | Source[] | ((world: World) => Source[]);
}

if (!existsSync(join(assetFolder, 'index.json'))) console.log('Drawing the art and making the sounds …');

const archive = process.argv[2]!;
const tables = readTables(archive);
/**
 * Starts empty and is shared with the watched tables, which note here the columns that the sources
 * use.
 */
const columns: Columns = {};
const warnings: string[] = [];
const world: World = {
  tables: watchColumns(tables, columns),
  mentions: mentionsInClient(),
  warn: (problem) => warnings.push(problem),
};
const tools = readdirSync(join(root, 'tools/art')).map((file) => `tools/art/${file}`);
const { results, record } = await loadSources(artSources, tools, ({ default: found }: ArtModule) => {
  if (!found) throw new Error('it has no default export');
  return typeof found === 'function' ? found(world) : found;
});

const folders = { assets: assetFolder, memory: memoryFolder };
const { made, kept, problems } = await writeAssets(results.flat(), folders, digestSounds());
// The warnings are copied here, so this has to follow the steps during which sources may still
// call `warn`.
record.problems.push(...warnings, ...problems);
/**
 * `buildArt` compares this digest with one of the same columns in a newer archive. It is taken
 * only after the sources have run, because `columns` is incomplete before that.
 */
const cells = digestCells(tables, columns);
// Written last, so that a build that throws earlier does not record itself as finished. The
// mentions are the list that the sources were given, not a fresh scan.
writeAtomically(
  join(memoryFolder, 'build.json'),
  JSON.stringify({ ...record, mentions: world.mentions, archive, columns, cells } satisfies ArtRecord),
);
if (made.length)
  console.log(`Art: ${made.length} built, ${kept} unchanged, ${(performance.now() / 1000).toFixed(1)} s`);

/**
 * Covers the code of the sounds and also the two shared modules they are made with, so a change to
 * the MP3 encoding alters the digest too. The paths are sorted because the digest depends on their
 * order.
 */
function digestSounds(): string {
  const folder = join(root, 'content/art/sound');
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.ts'));
  const shared = ['../random.ts', '../../../tools/art/mp3.ts'];
  return hash([...files.sort(), ...shared].map((file) => readFileSync(join(folder, file), 'utf8')).join('\n'));
}
