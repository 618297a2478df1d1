import { readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { filesBelow, readJson, writeAtomically } from '../lib/files';

/** For each file, its stamp when it was read and the icons that it names. */
type Seen = Record<string, [stamp: string, names: string[]]>;

/** Every X that a file under the folder names as "icon-X". Files that have not changed are not read again. */
export function iconMentions(folder: string, memory: string): string[] {
  const before = readJson<Seen>(memory) ?? {};
  const seen: Seen = {};
  let changed = false;
  for (const file of filesBelow(folder)) {
    if (!/\.tsx?$/.test(file)) continue;
    const { size, mtimeMs } = statSync(join(folder, file), { throwIfNoEntry: false }) ?? { size: 0, mtimeMs: 0 };
    const stamp = `${size} ${mtimeMs}`;
    if (before[file]?.[0] === stamp) {
      seen[file] = before[file];
      continue;
    }
    changed = true;
    seen[file] = [stamp, size ? namesIn(readFileSync(join(folder, file), 'utf8')) : []];
  }
  if (changed) writeAtomically(memory, JSON.stringify(seen));
  return [...new Set(Object.values(seen).flatMap(([, names]) => names))].sort();
}

const namesIn = (text: string) =>
  Array.from(text.matchAll(/\bicon-([a-z0-9][a-z0-9-]*(?:\.[a-z]+)?)/g), (match) => match[1]);
