/** Reads the files of the fonts that the engine declares. */
import { readFileSync } from 'node:fs';
import { inflateSync } from 'node:zlib';

/** The family whose rules are the engine's own. They show its letters larger. */
const OWN_RULES = { family: 'Source Sans 3', css: '../src/engine/text/english.css' };

/** The folder of a family's package, and the weight that a browser uses when `weight` is asked for. */
function packageOf(family: string, weight: string): { name: string; folder: URL; weight: string } {
  const name = family.toLowerCase().replaceAll(' ', '-');
  const folder = new URL(`../node_modules/@fontsource/${name}/`, import.meta.url);
  const declared = declaredWeights(name);
  return { name, folder, weight: declared.includes(weight) ? weight : declared[0]! };
}

/** Reads the Latin letters' widths, as shares of the font size, from the file of a CSS font's first family. */
export function letterWidths(cssFont: string): Map<string, number> {
  const [, wanted, family] = /^(\d+) .*?"(.+?)"/.exec(cssFont)!;
  const { name, folder, weight } = packageOf(family!, wanted!);
  const file = readFileSync(new URL(`files/${name}-latin-${weight}-normal.woff`, folder));

  const unitsPerEm = woffTable(file, 'head').readUInt16BE(18);
  const lastMetric = woffTable(file, 'hhea').readUInt16BE(34) - 1;
  const metrics = woffTable(file, 'hmtx');
  const scale = family === OWN_RULES.family ? sizeAdjustment() : 1;
  const widthOf = (glyph: number) => (scale * metrics.readUInt16BE(4 * Math.min(glyph, lastMetric))) / unitsPerEm;
  return new Map([...glyphsOf(woffTable(file, 'cmap'))].map(([char, glyph]) => [char, widthOf(glyph)]));
}

/** The characters that a family can draw: those that a slice both has and names in its range. */
export function charactersIn(family: string, wanted: string): Set<string> {
  const { folder, weight } = packageOf(family, wanted);
  const rules = readFileSync(new URL(`${weight}.css`, folder), 'utf8');
  const chars = new Set<string>();
  for (const [, file, ranges] of rules.matchAll(/url\(([^)]+\.woff)\)[^}]*unicode-range: ([^;]+)/g)) {
    const named = new RegExp(`[${ranges!.replaceAll(/(?:U\+)?(\w+),?\s*/g, '\\u{$1}')}]`, 'u');
    for (const [char, glyph] of glyphsOf(woffTable(readFileSync(new URL(file!, folder)), 'cmap'))) {
      if (glyph && named.test(char)) chars.add(char);
    }
  }
  return chars;
}

const ownRules = () => readFileSync(new URL(OWN_RULES.css, import.meta.url), 'utf8');
const sizeAdjustment = () => Number(/size-adjust: ([\d.]+)%/.exec(ownRules())![1]) / 100;

/** The weights of a font package that the engine declares. */
function declaredWeights(name: string): string[] {
  const source = readFileSync(new URL('../src/engine/text/fonts.ts', import.meta.url), 'utf8') + ownRules();
  const rules = new RegExp(`@fontsource/${name}/(?:[\\w/-]+-)?(\\d+)(?:-normal\\.woff2|\\.css)`, 'g');
  return [...source.matchAll(rules)].map((match) => match[1]!);
}

function woffTable(file: Buffer, tag: string): Buffer {
  const entries = Array.from({ length: file.readUInt16BE(12) }, (_, index) => 44 + 20 * index);
  const at = entries.find((entry) => file.toString('latin1', entry, entry + 4) === tag)!;
  const [offset, stored, length] = [4, 8, 12].map((field) => file.readUInt32BE(at + field));
  const data = file.subarray(offset, offset + stored);
  return stored < length ? inflateSync(data) : data;
}

/** Characters with their glyph numbers, from the character map's subtable of format 4. */
function* glyphsOf(cmap: Buffer): Generator<[char: string, glyph: number]> {
  const word = (at: number) => cmap.readUInt16BE(at);
  const subtables = Array.from({ length: word(2) }, (_, index) => cmap.readUInt32BE(8 + 8 * index));
  const table = subtables.find((at) => word(at) === 4);
  // Slices of emoji and rare ideographs have no such subtable.
  if (table === undefined) return;
  const column = word(table + 6);
  for (let segment = 0; segment < column - 2; segment += 2) {
    const [start, delta, range] = [1, 2, 3].map((index) => table + 16 + index * column + segment);
    for (let code = word(start); code <= word(table + 14 + segment); code++) {
      const base = word(range) ? word(range + word(range) + 2 * (code - word(start))) : code;
      yield [String.fromCharCode(code), (base + word(delta)) & 0xffff];
    }
  }
}
