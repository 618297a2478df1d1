/** Fills a whole square of the line, as Chinese characters and their punctuation do. */
export const isWide = (char: string): boolean => {
  const code = char.codePointAt(0)!;
  return code >= 0x2e80 && !(code >= 0xff61 && code <= 0xffdc);
};

/** Characters that must not start a line, and those that must not end one. */
const NO_START = new Set('，。、；：？！）》」』】〕…—·,.;:?!)]}%”’～');
const NO_END = new Set('（《「『【〔([{“‘￥$');

/** Whether a line may end between two characters. */
export function mayBreak(before: string, after: string): boolean {
  if (after === ' ') return false;
  if (before === ' ') return true;
  if (NO_START.has(after) || NO_END.has(before)) return false;
  return isWide(before) || isWide(after);
}

/** Signs that join with their neighbours to a single one: accents, flags, skin colours. */
const JOINING = /\p{Mark}|\p{Regional_Indicator}|\p{Emoji_Modifier}|\u200d/u;
let segmenter: Intl.Segmenter | undefined;

/** The characters as a reader counts them. */
export function charactersOf(text: string): Iterable<string> {
  if (!JOINING.test(text)) return text;
  segmenter ??= new Intl.Segmenter();
  return Array.from(segmenter.segment(text), ({ segment }) => segment);
}
