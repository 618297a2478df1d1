import { join } from 'node:path';
import { type BuildRecord, cachedBuild, root } from './lib/cachedBuild';
import { filesBelow } from './lib/files';

export const contentFolder = join(root, '.cache/content');

/** The built tables and texts. */
export interface Content {
  /** The configuration archive's MD5, which is the last part of its address. */
  digest: string;
  /** The archive's file. */
  archive: string;
  /** The file with the text tables of all languages. */
  texts: string;
  /** The errors in rows and texts, each with its file. The faulty entries are skipped or kept unchanged. */
  problems: string[];
  /**
   * The modules that didn't load. The tables lack their rows. Absent if the game was updated while its server runs: that
   * still has the earlier tools, whereas the realm has been reloaded.
   */
  leftOut?: string[];
}

export interface ContentRecord extends BuildRecord {
  digest: string;
}

/** Builds and checks tables and texts from the files under content/. Costs little when nothing has changed. */
export async function buildContent(): Promise<Content> {
  const { digest, problems, leftOut } = await cachedBuild<ContentRecord>({
    folder: contentFolder,
    command: ['tools/contentMain.ts'],
    sources: contentSources,
  });
  return { digest, problems, leftOut, archive: join(contentFolder, digest), texts: join(contentFolder, 'texts.json') };
}

/** The files under content/ whose relative path matches. */
export function contentFiles(pattern: RegExp): string[] {
  return filesBelow(join(root, 'content'))
    .filter((file) => pattern.test(file))
    .sort();
}

/** The modules that may hold tables and texts; art has a build of its own. */
export const contentSources = (): string[] => contentFiles(/^(?!art\/).+\/.+(?<!\.art|\.test|\.skeletons)\.ts$/);
