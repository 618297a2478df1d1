import { mkdirSync, readdirSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { strToU8, zipSync } from 'fflate';
import { md5 } from 'js-md5';
import { Converter } from 'opencc-js/cn2t';
import { register } from 'tsx/esm/api';
import { type BuildRecord, contentSources, stampOf } from './content';
import { type ContentModule, mergeContent } from './contentMerge';

const folder = process.argv[2];
const content = fileURLToPath(new URL('../content', import.meta.url));

const inputs: Record<string, string> = {};
const remember = (url: string) => {
  const file = url.startsWith('file:') ? fileURLToPath(url) : url;
  if (!file.includes('node_modules')) inputs[file] ??= stampOf(file);
};
const loader = register({ namespace: 'content', onImport: remember });

const problems: string[] = [];
const modules: ContentModule[] = [];
const sources = contentSources();
for (const file of sources) {
  const path = join(content, file);
  remember(path);
  try {
    modules.push({
      file: `content/${file}`,
      exports: (await loader.import(pathToFileURL(path).href, import.meta.url)) as ContentModule['exports'],
    });
  } catch (error) {
    problems.push(`content/${file}: ${String(error)}`);
  }
}
for (const file of ['content.ts', 'contentMain.ts', 'contentMerge.ts'])
  remember(fileURLToPath(new URL(file, import.meta.url)));

const merged = mergeContent(modules, Converter({ from: 'cn', to: 'twp' }));
problems.push(...merged.problems);
for (const problem of problems.slice(0, 20)) console.warn(`Content: ${problem}`);
if (problems.length > 20) console.warn(`Content: and ${problems.length - 20} more`);

/** The same tables always give the same bytes, so an unchanged archive keeps its address. */
const entries = Object.entries(merged.tables).map(
  ([name, table]) => [`${name}.json`, strToU8(JSON.stringify(table))] as const,
);
const archive = zipSync(Object.fromEntries(entries), { mtime: new Date(2000, 0, 1) });
const digest = md5(archive);

mkdirSync(folder, { recursive: true });
write(digest, archive);
write('texts.json', JSON.stringify(merged.texts));
write('build.json', JSON.stringify({ digest, problems, sources, inputs } satisfies BuildRecord));
removeOldArchives();

/** Not the latest ones: another process may be about to read them. */
function removeOldArchives(): void {
  for (const file of readdirSync(folder)) {
    const path = join(folder, file);
    const age = Date.now() - (statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0);
    if (/^[0-9a-f]{32}/.test(file) && file !== digest && age > 600_000) rmSync(path, { force: true });
  }
}

/** Whole or not at all: others may be reading, or building at the same time. */
function write(name: string, data: string | Uint8Array): void {
  const draft = join(folder, `${name}.${process.pid}`);
  writeFileSync(draft, data);
  renameSync(draft, join(folder, name));
}
