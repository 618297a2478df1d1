import { existsSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { filesBelow } from './files.ts';

const WEEK = 7 * 24 * 3_600_000;

/**
 * Deletes those files of a cache that have been neither written nor read for a week. Only names with a digest count, since
 * these files can be made again. Some systems don't note when a file is read; there, all are made anew after a week.
 */
export function deleteUnread(folder: string): void {
  if (!existsSync(folder)) return;
  for (const name of filesBelow(folder).filter((each) => /[0-9a-f]{10}/.test(each))) {
    const file = join(folder, name);
    const stat = statSync(file, { throwIfNoEntry: false });
    if (stat && Date.now() - Math.max(stat.mtimeMs, stat.atimeMs) > WEEK) rmSync(file, { force: true });
  }
}
