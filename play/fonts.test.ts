import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, expect, it } from 'vitest';
import { EXlsName } from '@/config/xlsName';
import { ELanguageType, type TextTables } from '@/core/text/textTables';
import { faceOf, type FontRole, setFontLanguage } from '@/engine/text/fonts';
import { readTables } from '../tools/art/tableCells';
import { buildContent } from '../tools/content';
import { root } from '../tools/lib/cachedBuild';
import { filesBelow } from '../tools/lib/files';
import { charactersIn } from './fontFiles';

const content = await buildContent();
const texts = JSON.parse(readFileSync(content.texts, 'utf8')) as TextTables;
const tables = readTables(content.archive) as Record<string, Record<string, object>>;

/** All texts, table rows and agreements of a language. The forbidden words are left out, since they are never shown. */
function textsIn(language: ELanguageType): string {
  const rows = Object.entries(tables)
    .filter(([name]) => !name.includes('@') && name !== EXlsName.SENSITIVEWORDS)
    .flatMap(([name, table]) =>
      Object.entries(table).map(([id, row]) => ({ ...row, ...tables[`${name}@${language}`]?.[id] })),
    );
  const suffix = language === ELanguageType.ZH ? '' : `.${language}`;
  const agreements = ['qp_fw', 'qp_ys'].map((name) =>
    readFileSync(join(root, `public/orv/${name}${suffix}.txt`), 'utf8'),
  );
  return JSON.stringify([texts[language], rows, agreements]);
}

/** The punctuation and signs that the client's code writes itself, such as arrows and stars. */
const signs = filesBelow(join(root, 'src'))
  .filter((file) => /(?<!\.test)\.tsx?$/.test(file) && !file.startsWith('demo'))
  .flatMap((file) => readFileSync(join(root, 'src', file), 'utf8').match(/(?![ -~])[\p{P}\p{S}]/gu) ?? [])
  .join('');

const known = new Map<string, Set<string>>();

/** The family that a browser draws a character in, if any of the face's has it. */
function familyOf(char: string, cssFont: string): string | undefined {
  const weight = cssFont.split(' ')[0]!;
  return cssFont.match(/(?<=")\w[^"]*/g)!.find((family) => {
    const key = `${family} ${weight}`;
    if (!known.has(key)) known.set(key, charactersIn(family, weight));
    return known.get(key)!.has(char);
  });
}

afterAll(() => setFontLanguage(ELanguageType.ZH));

const styles: [role: FontRole, bold: boolean][] = [
  ['text', false],
  ['text', true],
  ['title', false],
];

it.each(Object.values(ELanguageType))('%s: the fonts have every character, and no word mixes two', (language) => {
  setFontLanguage(language);
  const chars = [...new Set(textsIn(language) + signs)];
  for (const [role, bold] of styles) {
    const css = faceOf(role, bold).css(1);
    // The replacement character stands for an inline image and is never drawn.
    expect(chars.filter((char) => char !== '\ufffc' && !familyOf(char, css)).join(''), css).toBe('');

    for (const [script, sample] of [
      [/\p{Script=Han}/u, '人'],
      [/[\p{Script=Latin}\d]/u, 'a'],
    ] as const) {
      const strays = chars.filter((char) => script.test(char) && familyOf(char, css) !== familyOf(sample, css));
      expect(strays.join(''), css).toBe('');
    }
  }
});
