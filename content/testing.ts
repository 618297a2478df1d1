/** `import '#content/testing'` gives a unit test the client's tables and texts: a filled `gxls`, and `gutil_char` that finds its keys. */
import { readFileSync } from 'node:fs';
import { loadForTest } from '@/config/loadedTables';
import { publishTextTables, type TextTables } from '@/core/text/textTables';
import { buildContent } from '../tools/content';

const { archive, texts } = await buildContent();
publishTextTables(JSON.parse(readFileSync(texts, 'utf8')) as TextTables);
loadForTest(archive);

// One system's broken accessor must not fail the tests of all others.
const accessors = Object.entries(import.meta.glob('../src/**/*Accessor.ts'));
const results = await Promise.allSettled(accessors.map(([, load]) => load()));
results.forEach((result, index) => {
  if (result.status === 'rejected') console.warn(`${accessors[index][0]} does not load:`, result.reason);
});
