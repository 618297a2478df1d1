import { readFileSync } from 'node:fs';
import { inflateSync } from 'node:zlib';

/** Reads the Latin letters' widths, as shares of the font size, from the file of a CSS font's first family. */
export function letterWidths(cssFont: string): Map<string, number> {
  const [, weight, family] = /^(\d+) .*?"(.+?)"/.exec(cssFont)!;
  const name = family!.toLowerCase().replaceAll(' ', '-');
  const folder = new URL(`../node_modules/@fontsource/${name}/files/`, import.meta.url);
  const declared = declaredWeights(name);
  // A browser takes the weight that there is when the one asked for is not loaded.
  const file = `${name}-latin-${declared.includes(weight!) ? weight : declared[0]}-normal.woff`;
  const tables = woffTables(readFileSync(new URL(file, folder)));

  const unitsPerEm = tables.head!.readUInt16BE(18);
  const lastMetric = tables.hhea!.readUInt16BE(34) - 1;
  const widthOf = (glyph: number) => tables.hmtx!.readUInt16BE(4 * Math.min(glyph, lastMetric)) / unitsPerEm;
  return new Map([...glyphsOf(tables.cmap!)].map(([char, glyph]) => [char, widthOf(glyph)]));
}

/** The weights of a font package whose style sheets the engine imports. */
function declaredWeights(name: string): string[] {
  const source = readFileSync(new URL('../src/engine/text/fonts.ts', import.meta.url), 'utf8');
  return [...source.matchAll(new RegExp(`@fontsource/${name}/(?:latin-)?(\\d+)\\.css`, 'g'))].map((match) => match[1]!);
}

function woffTables(file: Buffer): Record<string, Buffer> {
  const tables: Record<string, Buffer> = {};
  for (let at = 44, left = file.readUInt16BE(12); left > 0; at += 20, left--) {
    const [offset, stored, length] = [4, 8, 12].map((field) => file.readUInt32BE(at + field));
    const data = file.subarray(offset, offset + stored);
    tables[file.toString('latin1', at, at + 4)] = stored < length ? inflateSync(data) : data;
  }
  return tables;
}

/** Characters with their glyph numbers, from the character map's subtable of format 4. */
function* glyphsOf(cmap: Buffer): Generator<[char: string, glyph: number]> {
  const word = (at: number) => cmap.readUInt16BE(at);
  const subtables = Array.from({ length: word(2) }, (_, index) => cmap.readUInt32BE(8 + 8 * index));
  const table = subtables.find((at) => word(at) === 4)!;
  const column = word(table + 6);
  for (let segment = 0; segment < column - 2; segment += 2) {
    const [start, delta, range] = [1, 2, 3].map((index) => table + 16 + index * column + segment);
    for (let code = word(start); code <= word(table + 14 + segment); code++) {
      const base = word(range) ? word(range + word(range) + 2 * (code - word(start))) : code;
      yield [String.fromCharCode(code), (base + word(delta)) & 0xffff];
    }
  }
}
