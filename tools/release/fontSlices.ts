import { existsSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import subsetFont from 'subset-font';
import type { Plugin } from 'vite';
import { readTables } from '../art/tableCells';
import type { Content } from '../content';
import { root } from '../lib/cachedBuild';
import { deleteUnread } from '../lib/deleteUnread';
import { writeAtomically } from '../lib/files';
import { hash } from '../lib/hash';

/** The rule of a slice with Chinese characters. The slices of alphabets have a name in place of the number. */
const SLICE = /@font-face \{[^}]*url\(\.\/files\/([\w-]+-\d+)-\d00-normal\.woff2\)[^}]*unicode-range: ([^;]+);\s*\}/g;

const cache = join(root, '.cache/fonts');

/**
 * Divides each slice of the Chinese fonts into the characters of the game's own texts and all others. The packages are
 * sliced for the whole web, so the game needs half of their slices, but few characters of each. The others stay available
 * for what players write.
 */
export const fontSlicesPlugin = (content: () => Promise<Content>): Plugin => ({
  name: 'font-slices',
  enforce: 'pre',
  transform: {
    filter: { id: /@fontsource.*\/\d+\.css$/ },
    async handler(css, id) {
      const known = codesOf(await content(), id.includes('-tc/') ? 'zh-tw' : 'zh');
      return { code: await divideSlices(css, dirname(id), known), map: null };
    },
  },
  buildEnd: () => deleteUnread(cache),
});

/** The characters beyond Latin-1 in a language's texts and tables. */
function codesOf({ texts, archive }: Content, language: string): Set<number> {
  const tables = Object.entries(readTables(archive));
  const shown = tables.filter(([name]) => !name.includes('@') || name.endsWith(`@${language}`));
  const all = JSON.stringify([JSON.parse(readFileSync(texts, 'utf8'))[language], shown]);
  return new Set(Array.from(all, (char) => char.codePointAt(0)!).filter((code) => code > 0xff));
}

/** Returns a font package's style sheet with a rule of its own for the known characters of each slice. */
export async function divideSlices(css: string, folder: string, known: ReadonlySet<number>): Promise<string> {
  let divided = css;
  for (const [rule, name, range] of css.matchAll(SLICE)) {
    const codes = codesIn(range!);
    const own = codes.filter((code) => known.has(code));
    if (!own.length) continue;
    const others = codes.filter((code) => !known.has(code));
    const [source] = /\.\/files\/[^)]+/.exec(rule)!;
    const part = relative(folder, await cutOut(join(folder, source), name!, own)).replaceAll('\\', '/');
    const rules = [rule.replace(source, part).replace(range!, rangeOf(own))];
    if (others.length) rules.push(rule.replace(range!, rangeOf(others)));
    divided = divided.replace(rule, rules.join('\n'));
  }
  return divided;
}

/** Makes a font of these characters, unless an earlier build has done so, and returns its path. */
async function cutOut(source: string, name: string, codes: number[]): Promise<string> {
  const font = readFileSync(source);
  const text = String.fromCodePoint(...codes);
  const digest = hash(Buffer.concat([font, Buffer.from(text)])).slice(0, 10);
  const file = join(cache, `${name}.${digest}.woff2`);
  if (!existsSync(file)) writeAtomically(file, await subsetFont(font, text, { targetFormat: 'woff2' }));
  return file;
}

/** The characters of a CSS range such as "U+4e00,U+4e03-4e05". */
export const codesIn = (range: string): number[] =>
  [...range.matchAll(/U\+([\da-f]+)(?:-([\da-f]+))?/gi)].flatMap(([, from, to = from]) => {
    const first = parseInt(from!, 16);
    return Array.from({ length: parseInt(to!, 16) - first + 1 }, (_, index) => first + index);
  });

function rangeOf(codes: number[]): string {
  const ranges: [first: number, last: number][] = [];
  for (const code of codes) {
    const range = ranges.at(-1);
    if (range?.[1] === code - 1) range[1] = code;
    else ranges.push([code, code]);
  }
  const hex = (code: number) => code.toString(16);
  return ranges.map(([first, last]) => `U+${hex(first)}${last > first ? `-${hex(last)}` : ''}`).join();
}
