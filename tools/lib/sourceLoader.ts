import { join, relative } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { register } from 'tsx/esm/api';
import { type BuildRecord, root } from './cachedBuild';
import { stampOf } from './files';

/**
 * Loads a build's modules from content/ and starts its record. A module that fails is named among the problems and
 * left out. `tools` are the build's own files.
 */
export async function loadSources<T>(
  findSources: () => string[],
  tools: string[],
  use: (exports: never, file: string) => T,
): Promise<{ results: T[]; record: BuildRecord }> {
  const record: BuildRecord = {
    startedAt: Date.now(),
    sources: findSources(),
    inputs: {},
    isIncomplete: false,
    problems: [],
    leftOut: [],
  };
  const remember = (url: string) => {
    const file = url.startsWith('file:') ? fileURLToPath(url) : url;
    if (file.includes('node_modules') || file.startsWith('node:')) return;
    // In a copy of the project, the record must name the copy's files.
    record.inputs[relative(root, file)] ??= stampOf(file);
  };
  for (const file of tools) remember(join(root, file));
  const loader = register({ namespace: 'content', onImport: remember });

  const results: T[] = [];
  for (const source of record.sources) {
    const [file, path] = [`content/${source}`, join(root, 'content', source)];
    remember(path);
    try {
      results.push(use((await loader.import(pathToFileURL(path).href, import.meta.url)) as never, file));
    } catch (error) {
      record.leftOut.push(source);
      record.problems.push(`${file} is left out: ${String(error).replaceAll('\n', ' ')}`);
      record.isIncomplete ||= /Cannot find (module|package)/.test(String(error));
    }
  }
  // The loader reports its imports by message, and the last ones may still be under way.
  await sleep(10);
  return { results, record };
}
