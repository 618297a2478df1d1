/** Whether a character is full-width, as Chinese characters and punctuation are. */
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

/** Code points that combine with their neighbours into one character, such as accents, flags and skin tones. */
const JOINING = /\p{Mark}|\p{Regional_Indicator}|\p{Emoji_Modifier}|\u200d/u;
/** An approximation of grapheme clusters. */
const CLUSTER = /\p{Regional_Indicator}{2}|.(?:\p{Mark}|\p{Emoji_Modifier}|\u200d\p{Extended_Pictographic}?)*/gsu;
let segmenter: Intl.Segmenter | undefined;

/** Splits a text into grapheme clusters. */
export function charactersOf(text: string): Iterable<string> {
  if (!JOINING.test(text)) return text;
  // Firefox has it from version 125.
  if (!Intl.Segmenter) return text.match(CLUSTER)!;
  segmenter ??= new Intl.Segmenter();
  return Array.from(segmenter.segment(text), ({ segment }) => segment);
}
