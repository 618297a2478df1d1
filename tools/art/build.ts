import { join } from 'node:path';
import { buildContent, contentFiles } from '../content';
import { type BuildRecord, cachedBuild, root } from '../lib/cachedBuild';
import { iconMentions } from './mentions';
import { type Columns, digestCells, readTables } from './tableCells';

export { root };
/** The output folder, which contains "index.json". */
export const assetFolder = join(root, '.cache/assets');
/** The cache folder for incremental builds. */
export const memoryFolder = join(root, '.cache/art');

export interface ArtRecord extends BuildRecord {
  mentions: string[];
  /** The archive that the build read, the columns that it used and the digest of their cells. */
  archive: string;
  columns: Columns;
  cells: string;
}

/** Brings the built assets up to date. It draws only what changed, and starts no process if nothing did. */
export async function buildArt(): Promise<{ problems: string[] }> {
  const { archive } = await buildContent();
  const hasSameCells = ({ columns, cells }: ArtRecord) =>
    digestCells(readTables(archive, Object.keys(columns)), columns) === cells;
  const { problems } = await cachedBuild<ArtRecord>({
    folder: memoryFolder,
    command: ['tools/art/main.ts', archive],
    sources: artSources,
    isCurrent: (record) =>
      (record.archive === archive || hasSameCells(record)) && record.mentions.join() === mentionsInClient().join(),
  });
  return { problems };
}

/** Any system may keep `*.art.ts` files beside its tables. */
export const artSources = (): string[] => contentFiles(/\.art\.ts$/);

/** Names of silhouettes that the client's own code uses. */
export const mentionsInClient = () => iconMentions(join(root, 'src'), join(root, '.cache/icon-mentions.json'));
