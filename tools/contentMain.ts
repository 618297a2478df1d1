/** The content build. `buildContent` runs it in a process of its own. */
import { readdirSync, rmSync, statSync, utimesSync } from 'node:fs';
import { join } from 'node:path';
import { strToU8, zipSync } from 'fflate';
import { md5 } from 'js-md5';
import { contentFolder, type ContentRecord, contentSources } from './content';
import { type ContentModule, mergeContent } from './contentMerge';
import { readJson, writeAtomically } from './lib/files';
import { loadSources } from './lib/sourceLoader';
import { toTraditional } from './traditional';

const KEEP_UNUSED = 30 * 60_000;

const { results: modules, record } = await loadSources(
  contentSources,
  [
    'tools/content.ts',
    'tools/contentMain.ts',
    'tools/contentMerge.ts',
    'tools/traditional.ts',
    'src/shell/links/linkNames.ts',
  ],
  (exports: ContentModule['exports'], file) => ({ file, exports }),
);
const merged = mergeContent(modules, toTraditional);
record.problems.push(...merged.problems);

/** The same tables always give the same bytes, so an unchanged archive keeps its address. */
const entries = Object.entries(merged.tables).map(
  ([name, table]) => [`${name}.json`, strToU8(JSON.stringify(table))] as const,
);
const archive = zipSync(Object.fromEntries(entries), { mtime: new Date(2000, 0, 1) });
const digest = md5(archive);

const recordFile = join(contentFolder, 'build.json');
const previous = readJson<ContentRecord>(recordFile)?.digest;
writeAtomically(join(contentFolder, digest), archive);
writeAtomically(join(contentFolder, 'texts.json'), JSON.stringify(merged.texts));
writeAtomically(recordFile, JSON.stringify({ ...record, digest } satisfies ContentRecord));

// Replaced archives stay for a while, since running servers and tests still read them.
for (const file of readdirSync(contentFolder).filter((name) => /^[0-9a-f]{32}$/.test(name))) {
  const path = join(contentFolder, file);
  if (file === previous) utimesSync(path, new Date(), new Date());
  else if (Date.now() - statSync(path).mtimeMs > KEEP_UNUSED) rmSync(path);
}
