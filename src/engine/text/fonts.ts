import { isWide } from './characters';

/** 'text' is the plain font for reading; 'title' is for names and headings: a brush in Chinese, a serif in Latin. */
export type FontRole = 'text' | 'title';

/** In order of preference. The first family of each role draws its Latin letters and digits. */
const families: Record<FontRole, readonly string[]> = {
  text: ['Noto Sans SC'],
  title: ['Philosopher', 'Ma Shan Zheng', 'Noto Sans SC'],
};
/** Seconds to wait for a font file before falling back to a system font. */
const PATIENCE = 3;
const PROBE_SIZE = 100;
const ASCII = Array.from({ length: 95 }, (_, index) => String.fromCharCode(32 + index)).join('');

const LATIN = /[ -\u00ff]/g;

const hasBrowser = typeof document !== 'undefined';

/** The rules that name each font's slices; a slice is fetched when one of its characters is first shown. */
const declared = new Map<string, Promise<unknown>>();
const sheets: Record<string, () => Promise<unknown>> = {
  'text 400': () => import('@fontsource/noto-sans-sc/400.css'),
  'text 700': () => import('@fontsource/noto-sans-sc/700.css'),
  'title 700': () =>
    Promise.all([import('@fontsource/philosopher/700.css'), import('@fontsource/ma-shan-zheng/400.css')]),
};

function declare(name: string): Promise<unknown> {
  let promise = declared.get(name);
  if (!promise) declared.set(name, (promise = sheets[name]!()));
  return promise;
}

let probe: CanvasRenderingContext2D | undefined;

/** One font in one weight, with its loaded slices and character widths. */
export class FontFace {
  private readonly loaded = new Set<string>();
  private readonly loading = new Set<string>();
  private wanted = '';
  private readonly widths = new Map<string, number>();
  private readonly sheet: string;
  private latin: globalThis.FontFace | undefined;

  constructor(
    private readonly role: FontRole,
    private readonly bold: boolean,
  ) {
    this.sheet = role === 'title' ? 'title 700' : bold ? 'text 700' : 'text 400';
  }

  /** The font string for a canvas context. */
  css(pixels: number): string {
    return `${this.bold ? 700 : 400} ${pixels}px "${families[this.role].join('", "')}", sans-serif`;
  }

  /** Whether a character can be drawn. If not, its slice is being fetched and `onFontLoaded` reports its arrival. */
  has(char: string): boolean {
    if (!hasBrowser || this.loaded.has(char)) return true;
    if (this.loading.has(char)) return false;
    if (!this.wanted) queueMicrotask(() => void this.load(this.wanted));
    this.wanted += char;
    this.loading.add(char);
    return false;
  }

  get isLoading(): boolean {
    return this.loading.size > 0;
  }

  async load(text: string): Promise<void> {
    this.wanted = '';
    // Load ASCII too: it is all in the first slice, and nearly every text needs some of it.
    const chars = this.loaded.has(' ') ? text : text + ASCII;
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
      isLate = true;
      finish();
    }, PATIENCE * 1000);
    try {
      await declare(this.sheet);
      await Promise.all([
        (this.latin ??= this.latinSlice())?.load(),
        document.fonts.load(this.css(PROBE_SIZE), chars.replace(LATIN, '')),
      ]);
    } catch {
      // If the file fails to load, the text falls back to another font.
    }
    clearTimeout(timer);
    if (isLate) for (const char of chars) this.widths.delete(char);
    finish();
  }

  /**
   * Finds the Latin slice directly, because Chinese slices also contain some Latin letters and would all be fetched.
   */
  private latinSlice(): globalThis.FontFace | undefined {
    const weight = this.sheet.split(' ')[1];
    return [...document.fonts].find(
      (face) =>
        face.family.includes(families[this.role][0]!) &&
        face.weight === weight &&
        face.unicodeRange.startsWith('U+0-FF'),
    );
  }

  /** The character's advance width, as a fraction of the font size. */
  advance(char: string, before = ''): number {
    const pair = before && this.isTight(before) && this.isTight(char) ? before + char : char;
    let width = this.widths.get(pair);
    if (width !== undefined) return width;
    // Estimate the width when there is no browser or the font hasn't loaded yet.
    if (!hasBrowser || !this.has(char)) return isWide(char) ? 1 : 0.5;
    width = pair === char ? this.measure(char) : this.measure(pair) - this.measure(before);
    this.widths.set(pair, width);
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

const faces = {
  text: [new FontFace('text', false), new FontFace('text', true)],
  title: [new FontFace('title', false), new FontFace('title', true)],
} as const;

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
export async function loadFonts(text = ''): Promise<void> {
  if (!hasBrowser) return;
  await Promise.all(
    [faceOf('text', false), faceOf('text', true), faceOf('title', false)].map((face) => face.load(text + ASCII)),
  );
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
  // One slice at a time for each font, so that connections stay free for what the player is waiting for.
  const fetchSlices = async (face: FontFace) => {
    for (const char of chars) await document.fonts.load(face.css(PROBE_SIZE), char);
  };
  for (const face of [faceOf('text', false), faceOf('text', true), faceOf('title', false)])
    fetchSlices(face).catch(() => {});
}
