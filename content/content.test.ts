import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import type { TextTables } from '@/core/text/textTables';
import { EStatusCode } from '@/core/constants/statusCode';
import { readTables } from '../tools/art/tableCells';
import { buildContent } from '../tools/content';
import { filesBelow } from '../tools/lib/files';

const client = join(import.meta.dirname, '../src');

it('has no doubled ids, dangling references or missing languages', async () => {
  const { problems } = await buildContent();
  expect(problems).toEqual([]);
});

it('gives every status code a number of its own and a text', async () => {
  const { rc } = readTables((await buildContent()).archive, ['rc']);
  const faulty = Object.entries(EStatusCode).filter(
    ([name, code]) => typeof code === 'number' && code && (EStatusCode[code] !== name || !rc[code]),
  );
  expect(faulty).toEqual([]);
});

it('has every text that the client asks for', async () => {
  const { zh } = JSON.parse(readFileSync((await buildContent()).texts, 'utf8')) as TextTables;
  const missing = sources().flatMap((file) => {
    const code = readFileSync(join(client, file), 'utf8').replaceAll(/^\s*(\/\/|\/?\*).*$/gm, '');
    return textKeys(code)
      .filter((key) => !(key in zh))
      .map((key) => `${file}: ${key}`);
  });
  expect(missing).toEqual([]);
});

const sources = () => filesBelow(client).filter((file) => /\.tsx?$/.test(file) && !/\.test\./.test(file));

/** Keys that are named like texts, as fields may hold them, and whatever else is looked up. A label may add an index and values behind a comma. */
const NAMED = /['"`]((?:LY|PF|SC)[A-Z0-9]+_\d+|sameless_\d+|(?:NET|LOGIN)_[A-Z_]+)[,'"`]/g;
const LOOKED_UP = /(?:gutil_char(?:<[^>]*>)?\(|sprintf_g\(|tidTip\(|\btid=)['"]([^'",]+)/g;
const textKeys = (code: string) =>
  [NAMED, LOOKED_UP].flatMap((pattern) => [...code.matchAll(pattern)].map(([, key]) => key!));
