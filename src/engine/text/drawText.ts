import type { SpriteFrame } from '../assets/spriteFrame';
import type { Point } from '../math';
import { faceOf } from './fonts';
import type { Block, Line, PlacedChar, Run } from './layout';
import type { TextPicture } from './textPicture';

/** A text run with its style. */
export interface TextRun extends Run {
  color: string;
  outline: number;
  outlineColor: string;
  underline: boolean;
  strike: boolean;
  /** The frame of an inline image; unset while it loads. */
  frame?: SpriteFrame | null;
  pictureAlign?: 'top' | 'center' | 'bottom';
  /** How far an inline image is raised. */
  rise?: number;
  /** The method that a tap on the run calls, and its parameter. */
  click?: string;
  param?: string;
}

export interface TextPlace {
  left: number;
  /** The upper edge of the first line, y downwards. */
  top: number;
  width: number;
  align: 'left' | 'center' | 'right';
}

/** The x coordinate at which a line starts. */
export function lineStart(line: Line, { left, width, align }: TextPlace): number {
  const free = width - line.width;
  return left + (align === 'left' ? 0 : align === 'right' ? free : free / 2);
}

export interface TextShadow {
  color: string;
  offset: Point;
}

/**
 * Draws shadows, then outlines, then characters, so that no outline covers a neighbour. Returns false if a font is
 * still loading.
 */
export function drawText(
  picture: TextPicture,
  block: Block<TextRun>,
  place: TextPlace,
  shadow: TextShadow | null,
): boolean {
  let isWhole = true;
  const each = (draw: (char: PlacedChar<TextRun>, x: number, y: number, line: Line) => void) => {
    picture.nextLayer();
    for (const line of block.lines) {
      const start = lineStart(line, place);
      for (const char of line.chars) draw(char, start + char.x, place.top + line.top + line.base, line);
    }
  };
  const put = ({ run, char }: PlacedChar<TextRun>, x: number, y: number, color: string, outline: number) => {
    if (char === ' ' || run.picture) return;
    const face = faceOf(run.font, run.bold);
    if (face.has(char)) picture.char(face, char, run.size, x, y, color, outline);
    else isWhole = false;
  };
  const has = (test: (run: TextRun) => unknown) => block.lines.some(({ chars }) => chars.some(({ run }) => test(run)));

  if (shadow) each((char, x, y) => put(char, x + shadow.offset.x, y - shadow.offset.y, shadow.color, char.run.outline));
  if (has((run) => run.outline))
    each((char, x, y) => char.run.outline && put(char, x, y, char.run.outlineColor, char.run.outline));
  each((char, x, y) => put(char, x, y, char.run.color, 0));
  if (has((run) => run.underline || run.strike)) {
    each(({ run, width }, x, y) => {
      const thickness = Math.max(1, run.size / 14);
      if (run.underline) picture.line(x, y + run.size * 0.16, width, thickness, run.color);
      if (run.strike) picture.line(x, y - run.size * 0.34, width, thickness, run.color);
    });
  }
  if (has((run) => run.frame)) {
    each(({ run }, x, _y, line) => {
      if (!run.frame || !run.picture) return;
      const free = line.height - run.picture.height;
      const drop = run.pictureAlign === 'top' ? 0 : run.pictureAlign === 'bottom' ? free : free / 2;
      picture.picture(run.frame, { x, y: place.top + line.top + drop - (run.rise ?? 0), ...run.picture });
    });
  }
  return isWhole;
}

/** Returns the run under a point in the label's local space. */
export function runAt(block: Block<TextRun>, place: TextPlace, { x, y }: Point): TextRun | null {
  const line = block.lines.find(({ top, height }) => y >= place.top + top && y < place.top + top + height);
  if (!line) return null;
  const start = lineStart(line, place);
  return line.chars.find((char) => x >= start + char.x && x < start + char.x + char.width)?.run ?? null;
}
