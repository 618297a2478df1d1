import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { renameFile } from '../lib/files';
import { hash } from '../lib/hash';

/** What the client finds by its link in the page (`addressOf` in `src/engine/assets/files.ts`). */
const LINKED = ['assets/index.json', 'data/texts.json'];

/**
 * Renames these files by their contents, as all others are, so that no browser or proxy mixes two versions. Only the page
 * keeps its name.
 */
export function addDigests(folder: string): void {
  const page = join(folder, 'index.html');
  let html = readFileSync(page, 'utf8');
  for (const file of LINKED) {
    const link = `href="${file}"`;
    if (!html.includes(link)) throw new Error(`The page has no link to ${file}`);
    const digest = hash(readFileSync(join(folder, file))).slice(0, 10);
    const name = file.replace('.json', `.${digest}.json`);
    renameFile(join(folder, file), join(folder, name));
    html = html.replace(link, `href="${name}"`);
  }
  writeFileSync(page, html);
}
