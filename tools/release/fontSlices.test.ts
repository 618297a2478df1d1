import { readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { root } from '../lib/cachedBuild';
import { codesIn, divideSlices } from './fontSlices';
import { woff2OnlyPlugin } from './woff2Only';

test('the known characters of a font get small slices, and no other character loses its own', async () => {
  const folder = join(root, 'node_modules/@fontsource/ma-shan-zheng');
  const { handler } = woff2OnlyPlugin.transform as { handler(css: string): { code: string } };
  const css = handler(readFileSync(join(folder, '400.css'), 'utf8')).code;
  const slicesIn = (sheet: string) =>
    [...sheet.matchAll(/url\(([^)]+)\)[^}]*unicode-range: ([^;]+)/g)].map(([, file, range]) => ({
      size: statSync(join(folder, file!)).size,
      codes: codesIn(range!),
    }));
  const charactersIn = (sheet: string) =>
    slicesIn(sheet)
      .flatMap(({ codes }) => codes)
      .sort((a, b) => a - b);

  const known = Array.from('仙山', (char) => char.codePointAt(0)!);
  const divided = await divideSlices(css, folder, new Set(known));
  expect(charactersIn(divided)).toEqual(charactersIn(css));
  for (const code of known)
    expect(slicesIn(divided).find(({ codes }) => codes.includes(code))!.size).toBeLessThan(3000);
});
