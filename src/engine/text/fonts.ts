import { inTurn } from '../assets/files';
import { isWide } from './characters';

/** 'text' is the plain font for reading; 'title' is for names and headings: a brush in Chinese, a serif in Latin. */
export type FontRole = 'text' | 'title';

interface FontSet {
  /** In order of preference. The first family of each role draws its Latin letters and digits. */
  families: Record<FontRole, readonly string[]>;
  /** The characters that come with the first family's Latin slice. */
  latin: RegExp;
  /** A family for the characters that the others lack. Its slices are fetched only for such characters. */
  spare?: string;
  /** Imports the rules that name each font's slices; a slice is fetched when one of its characters is first shown. */
  declare(): Promise<unknown>;
}

const LATIN = /[ -\u00ff]/g;

/** The fonts for simplified Chinese. */
const standard: FontSet = {
  families: { text: ['Noto Sans SC'], title: ['Philosopher', 'Ma Shan Zheng', 'Noto Sans SC'] },
  latin: LATIN,
  declare: () =>
    Promise.all([
      import('@fontsource/noto-sans-sc/400.css'),
      import('@fontsource/noto-sans-sc/700.css'),
      import('@fontsource/philosopher/700.css'),
      import('@fontsource/ma-shan-zheng/400.css'),
    ]),
};

/** In a Chinese font, quotes and dots are as wide as a character. */
const english: FontSet = {
  families: { text: ['Source Sans 3', 'Noto Sans SC'], title: standard.families.title },
  latin: /[ -\u00ff\u2000-\u206f]/g,
  declare: () => Promise.all([standard.declare(), import('./english.css')]),
};

const traditional: FontSet = {
  families: { text: ['Noto Sans TC'], title: ['Philosopher', 'LXGW WenKai TC'] },
  latin: LATIN,
  // Other players write their names and messages in simplified characters too.
  spare: 'Noto Sans SC',
  declare: () =>
    Promise.all([
      standard.declare(),
      import('@fontsource/noto-sans-tc/400.css'),
      import('@fontsource/noto-sans-tc/700.css'),
      import('@fontsource/lxgw-wenkai-tc/700.css'),
    ]),
};

/** Seconds to wait for a font file before falling back to a system font. */
const PATIENCE = 3;
/** The first screens wait longer, since their layout needs the font, but not for ever. */
const START_PATIENCE = 10;
const PROBE_SIZE = 100;
const ASCII = Array.from({ length: 95 }, (_, index) => String.fromCharCode(32 + index)).join('');

const hasBrowser = typeof document !== 'undefined';

let probe: CanvasRenderingContext2D | undefined;

/** One font in one weight, with its loaded slices and character widths. */
export class FontFace {
  private readonly loaded = new Set<string>();
  private readonly loading = new Set<string>();
  /** Characters to fetch next. Each may consist of several code points, as many emoji do. */
  private wanted: string[] = [];
  private readonly widths = new Map<string, number>();
  private declared: Promise<unknown> | undefined;
  private latin: globalThis.FontFace | undefined;

  constructor(
    private readonly set: FontSet,
    private readonly role: FontRole,
    private readonly bold: boolean,
  ) {}

  /** The font string for a canvas context. */
  css(pixels: number): string {
    const { spare } = this.set;
    return `${this.ownCss(pixels)}${spare ? `, "${spare}"` : ''}, sans-serif`;
  }

  private ownCss(pixels: number): string {
    return `${this.bold ? 700 : 400} ${pixels}px "${this.set.families[this.role].join('", "')}"`;
  }

  /** Whether a character can be drawn. If not, its slice is being fetched and `onFontLoaded` reports its arrival. */
  has(char: string): boolean {
    if (!hasBrowser || this.loaded.has(char)) return true;
    if (this.loading.has(char)) return false;
    if (!this.wanted.length) queueMicrotask(() => void this.load(this.wanted));
    this.wanted.push(char);
    this.loading.add(char);
    return false;
  }

  get isLoading(): boolean {
    return this.loading.size > 0;
  }

  async load(text: Iterable<string>): Promise<void> {
    this.wanted = [];
    // Load ASCII too: it is all in the first slice, and nearly every text needs some of it.
    const chars = this.loaded.has(' ') ? [...text] : [...text, ...ASCII];
    const all = chars.join('');
    for (const char of chars) this.loading.add(char);
    let isLate = false;
    const finish = () => {
      for (const char of chars) {
        this.loaded.add(char);
        this.loading.delete(char);
      }
      for (const listener of listeners) listener(isLate);
    };
    const timer = setTimeout(() => {
      finish();
      isLate = true;
    }, PATIENCE * 1000);
    try {
      await (this.declared ??= this.set.declare());
      await Promise.all([
        (this.latin ??= this.latinSlice())?.load(),
        this.fetchSlices(all.replace(this.set.latin, '')),
      ]);
      if (this.set.spare) await this.fetchSpareSlices(all);
    } catch {
      // If the file fails to load, the text falls back to another font.
    }
    clearTimeout(timer);
    if (isLate) this.widths.clear();
    finish();
  }

  /** The slices of all its families whose ranges include the characters, in the characters' order. */
  slicesFor(chars: readonly string[]): globalThis.FontFace[] {
    const ranks = new Map(chars.map((char, rank) => [char.codePointAt(0), rank]));
    const families = this.set.families[this.role];
    // The fonts for titles have one weight each, which a browser uses whatever is asked for.
    const weights = this.role === 'title' ? ['400', '700'] : [this.bold ? '700' : '400'];
    const slices: [rank: number, face: globalThis.FontFace][] = [];
    for (const face of document.fonts) {
      if (!weights.includes(face.weight) || !families.includes(face.family.replaceAll('"', ''))) continue;
      let first = Infinity;
      for (const [, from, to = from] of face.unicodeRange.matchAll(/U\+([\da-f]+)(?:-([\da-f]+))?/gi)) {
        for (let code = parseInt(from!, 16); code <= parseInt(to!, 16); code++)
          first = Math.min(first, ranks.get(code) ?? Infinity);
      }
      if (first < Infinity) slices.push([first, face]);
    }
    return slices.sort(([a], [b]) => a - b).map(([, face]) => face);
  }

  /** Downloads the slices whose ranges include the characters. */
  fetchSlices(chars: string): Promise<unknown> {
    return document.fonts.load(this.ownCss(PROBE_SIZE), chars);
  }

  /**
   * A slice's range also names characters that it lacks, so only the browser knows which ones need the spare family.
   * Measuring them makes it start those downloads.
   */
  private fetchSpareSlices(chars: string): Promise<unknown> {
    this.measure(chars);
    const started = [...document.fonts].filter(
      (face) => face.status === 'loading' && face.family.includes(this.set.spare!),
    );
    return Promise.all(started.map((face) => face.loaded));
  }

  /**
   * Finds the Latin slice directly, because Chinese slices also contain some Latin letters and would all be fetched.
   */
  private latinSlice(): globalThis.FontFace | undefined {
    const weight = this.bold || this.role === 'title' ? '700' : '400';
    return [...document.fonts].find(
      (face) =>
        face.family.includes(this.set.families[this.role][0]!) &&
        face.weight === weight &&
        // Safari writes it in small letters.
        /^U\+0-ff/i.test(face.unicodeRange),
    );
  }

  /** The character's advance width, as a fraction of the font size. */
  advance(char: string): number {
    // Estimate the width when there is no browser or the font hasn't loaded yet.
    if (!hasBrowser || !this.has(char)) return isWide(char) ? 1 : 0.5;
    return this.widthOf(char);
  }

  /** How far a letter moves towards the one before it, as a negative fraction of the font size. */
  kerning(before: string, char: string): number {
    if (!hasBrowser || !before || !this.isTight(before) || !this.isTight(char) || !this.has(char)) return 0;
    return this.widthOf(before + char) - this.widthOf(before) - this.widthOf(char);
  }

  private widthOf(text: string): number {
    let width = this.widths.get(text);
    if (width === undefined) this.widths.set(text, (width = this.measure(text)));
    return width;
  }

  /** Whether kerning applies to the character. */
  private isTight(char: string): boolean {
    return char >= 'A' && char <= 'z';
  }

  private measure(text: string): number {
    probe ??= document.createElement('canvas').getContext('2d')!;
    probe.font = this.css(PROBE_SIZE);
    return probe.measureText(text).width / PROBE_SIZE;
  }
}

const facesOf = (set: FontSet) => ({
  text: [new FontFace(set, 'text', false), new FontFace(set, 'text', true)],
  title: [new FontFace(set, 'title', false), new FontFace(set, 'title', true)],
});
const standardFaces = facesOf(standard);
const facesByLanguage: Partial<Record<string, typeof standardFaces>> = {
  en: facesOf(english),
  'zh-tw': facesOf(traditional),
};
let faces = standardFaces;

/** Chooses the fonts for a language code. Call it before any text is shown; existing labels are not laid out again. */
export function setFontLanguage(language: string): void {
  faces = facesByLanguage[language] ?? standardFaces;
}

export const faceOf = (role: FontRole, bold: boolean): FontFace => faces[role][bold ? 1 : 0];

/** Whether any text is still waiting for its font. */
export const areFontsLoading = (): boolean =>
  Object.values(faces)
    .flat()
    .some((face) => face.isLoading);

const listeners: ((isLate: boolean) => void)[] = [];

/** Subscribes to the arrival of font slices. `isLate` means the characters were already drawn in a fallback font. */
export function onFontLoaded(listener: (isLate: boolean) => void): void {
  listeners.push(listener);
}

/** Loads the fonts of the first screens, so that their first layout is correct. */
export async function loadFonts(): Promise<void> {
  if (!hasBrowser) return;
  const first = [faceOf('text', false), faceOf('text', true), faceOf('title', false)];
  const patience = new Promise((resolve) => setTimeout(resolve, START_PATIENCE * 1000));
  await Promise.race([Promise.all(first.map((face) => face.load(ASCII))), patience]);
}

/**
 * Downloads the slices for the `most` commonest characters of a text, ahead of its use. Unlike `loadFonts`, no label
 * waits for the whole of it.
 */
export function prefetchFonts(text: string, most = Infinity): void {
  if (!hasBrowser) return;
  const counts = new Map<string, number>();
  for (const char of text.replace(LATIN, '')) counts.set(char, (counts.get(char) ?? 0) + 1);
  const chars = [...counts]
    .sort((a, b) => b[1] - a[1])
    .slice(0, most)
    .map(([char]) => char);
  // One slice at a time for each font, so that what the player is waiting for soon has its turn.
  const fetchInTurn = async (face: FontFace) => {
    for (const slice of face.slicesFor(chars)) await inTurn(() => slice.load());
  };
  for (const face of [faceOf('text', false), faceOf('text', true), faceOf('title', false)])
    fetchInTurn(face).catch(() => {});
}
