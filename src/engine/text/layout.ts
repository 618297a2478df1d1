import { charactersOf, isWide, mayBreak } from './characters';
import { faceOf, type FontRole } from './fonts';

/** A run of text in one style, or an inline image. */
export interface Run {
  text: string;
  font: FontRole;
  size: number;
  bold: boolean;
  /** The size of an inline image, which counts as one character. */
  picture?: { width: number; height: number };
}

export interface PlacedChar<R extends Run = Run> {
  run: R;
  char: string;
  /** The offset from the start of the line. */
  x: number;
  width: number;
}

export interface Line<R extends Run = Run> {
  chars: PlacedChar<R>[];
  /** The width, excluding trailing spaces of a wrapped line. */
  width: number;
  height: number;
  /** The offset from the top of the block. */
  top: number;
  /** The distance from the top of the line to its baseline. */
  base: number;
  /** Whether the line's paragraph continues on the next line. */
  isWrapped?: boolean;
}

export interface Block<R extends Run = Run> {
  lines: Line<R>[];
  width: number;
  height: number;
  /** A word was too long for a line and had to be cut. */
  hasCutWords: boolean;
  /** Whether the widths are estimates, because a font is still loading. */
  isGuess: boolean;
}

/** The line height as a multiple of the font size. */
const LINE_HEIGHT = 1.3;
/** The distance from a line's middle to its baseline that makes both Chinese and Latin letters look centred. */
const BASELINE = 0.37;

const lineHeightFor = (size: number): number => Math.round(size * LINE_HEIGHT);

/** Measures a line below the one above. `size` is the text size of a line without characters. */
function lineOf<R extends Run>(
  chars: PlacedChar<R>[],
  above: Line<R> | undefined,
  { size, lineHeight, isWrapped }: { size: number; lineHeight: number; isWrapped: boolean },
): Line<R> {
  const last = isWrapped ? chars.findLast(({ char }) => char !== ' ') : chars.at(-1);
  const largest = chars.reduce((most, { run }) => Math.max(most, run.picture ? 0 : run.size), 0) || size;
  const tallest = chars.reduce((most, { run }) => Math.max(most, run.picture?.height ?? 0), lineHeightFor(largest));
  const height = lineHeight || tallest;
  return {
    chars,
    width: last ? last.x + last.width : 0,
    height,
    top: above ? above.top + above.height : 0,
    base: height / 2 + largest * BASELINE,
    isWrapped,
  };
}

/** Breaks text into lines. `width` 0 breaks at line feeds only; `lineHeight` 0 follows the largest text of each line. */
export function layOut<R extends Run>(runs: readonly R[], width: number, lineHeight: number): Block<R> {
  const lines: Line<R>[] = [];
  let chars: PlacedChar<R>[] = [];
  let x = 0;
  let hasCutWords = false;
  let isGuess = false;
  /** Where the current line can end, as an index of its characters. */
  let breakAt = 0;

  /** Ends the line before a character. The rest begins the next line. */
  const finish = (end: number, size: number, isWrapped: boolean) => {
    const rest = chars.splice(end);
    lines.push(lineOf(chars, lines.at(-1), { size, lineHeight, isWrapped }));
    const start = rest[0]?.x ?? x;
    for (const char of rest) char.x -= start;
    x -= start;
    chars = rest;
    breakAt = 0;
  };

  for (const run of runs) {
    const face = faceOf(run.font, run.bold);
    let before = '';
    for (const char of run.picture ? ['\ufffc'] : charactersOf(run.text)) {
      if (char === '\n') {
        finish(chars.length, run.size, false);
        before = '';
        continue;
      }
      isGuess ||= !run.picture && !face.has(char);
      const previous = chars.at(-1);
      if (previous && mayBreak(previous.char, char)) breakAt = chars.length;
      const own = run.picture ? run.picture.width : face.advance(char) * run.size;
      const kerning = run.picture ? 0 : face.kerning(before, char) * run.size;
      if (width && previous && char !== ' ' && x + kerning + own > width + 0.01) {
        hasCutWords ||= !breakAt && !isWide(char);
        finish(breakAt || chars.length, run.size, true);
      }
      if (chars.length) x += kerning;
      chars.push({ run, char, x, width: own });
      x += own;
      before = char;
    }
  }
  finish(chars.length, runs.at(-1)?.size ?? 0, false);
  const end = lines.at(-1)!;
  return {
    lines,
    width: Math.max(...lines.map((line) => line.width)),
    height: end.top + end.height,
    hasCutWords,
    isGuess,
  };
}

/** The last index at which a line could be broken, or -1. */
const lastBreakIn = (chars: readonly PlacedChar[]): number =>
  chars.findLastIndex(({ char }, index) => index > 0 && mayBreak(chars[index - 1]!.char, char));

/** Where a paragraph ends with one Chinese character on a line of its own, moves the end of the line above down to it. */
export function joinLoneCharacters(block: Block, width: number): void {
  block.lines.forEach((line, index) => {
    const above = block.lines[index - 1];
    if (!above?.isWrapped || line.isWrapped) return;
    const [first] = line.chars;
    if (!first || first.run.picture || !isWide(first.char) || lastBreakIn(line.chars) >= 0) return;
    const at = lastBreakIn(above.chars);
    if (at < 2 || above.chars.slice(at - 1).some(({ char, run }) => char === ' ' || run.picture)) return;
    const start = above.chars[at]!.x;
    const shift = above.width - start;
    if (line.width + shift > width) return;
    const moved = above.chars.splice(at);
    for (const char of moved) char.x -= start;
    for (const char of line.chars) char.x += shift;
    line.chars.unshift(...moved);
    line.width += shift;
    above.width = start;
    block.width = Math.max(...block.lines.map((each) => each.width));
  });
}

/** Truncates the block to fit an area and ends it with "…". */
export function cutToFit(block: Block, width: number, height: number): void {
  const { lines } = block;
  const room = lines.findIndex(({ top, height: own }) => top + own * 0.9 > height);
  const most = height && room >= 0 ? Math.max(1, room) : lines.length;
  const last = lines[most - 1]!;
  if (most === lines.length && (!width || last.width <= width + 0.5)) return;
  lines.length = most;
  const { run } = last.chars.at(-1) ?? { run: null };
  if (run) {
    const dots = faceOf(run.font, run.bold).advance('…') * run.size;
    while (last.chars.length && last.chars.at(-1)!.x + last.chars.at(-1)!.width + dots > width + 0.5) last.chars.pop();
    const end = last.chars.at(-1);
    const x = end ? end.x + end.width : 0;
    last.chars.push({ run, char: '…', x, width: dots });
    last.width = x + dots;
  }
  block.width = Math.max(...lines.map((line) => line.width));
  block.height = last.top + last.height;
}

/** Characters that have another form in vertical text. */
const upright: Record<string, string> = {
  '（': '︵',
  '）': '︶',
  '《': '︽',
  '》': '︾',
  '「': '﹁',
  '」': '﹂',
  '【': '︻',
  '】': '︼',
  '—': '︱',
  // None of the fonts has the vertical ellipsis with three dots.
  '…': '︰',
};
/** The character step in vertical text, as a multiple of the font size. */
const UPRIGHT_STEP = 1.1;

/**
 * Lays out vertical text in columns from right to left. Each character becomes a "line", so the result is drawn like
 * any other. With `height` 0, columns break at line feeds only.
 */
export function layOutUpright<R extends Run>(runs: readonly R[], height: number, columnWidth: number): Block<R> {
  const columns: { run: R; char: string }[][] = [[]];
  let isGuess = false;
  let step = 0;
  for (const run of runs) {
    step = Math.max(step, run.size * UPRIGHT_STEP);
    const most = height ? Math.max(1, Math.floor(height / (run.size * UPRIGHT_STEP) + 0.01)) : Infinity;
    for (const char of charactersOf(run.text)) {
      if (char === '\n' || columns.at(-1)!.length >= most) columns.push([]);
      if (char !== '\n') columns.at(-1)!.push({ run, char: upright[char] ?? char });
    }
  }
  const pitch = columnWidth || lineHeightFor(runs[0]?.size ?? 0);
  const width = columns.length * pitch;
  const rows = Math.max(...columns.map((column) => column.length));
  const lines = Array.from({ length: rows }, (_, row): Line<R> => {
    const chars = columns.flatMap((column, index) => {
      const place = column[row];
      if (!place) return [];
      const { run, char } = place;
      const face = faceOf(run.font, run.bold);
      isGuess ||= !face.has(char);
      const own = face.advance(char) * run.size;
      return [{ run, char, x: width - (index + 0.5) * pitch - own / 2, width: own }];
    });
    return { chars, width, height: step, top: row * step, base: step / 2 + (chars[0]?.run.size ?? 0) * BASELINE };
  });
  return { lines, width, height: rows * step, hasCutWords: false, isGuess };
}
