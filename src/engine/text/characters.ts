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
/**
 * Matches clusters that no language and no emoji needs. Players write them as a prank: a tower of accents covers the
 * lines above, and a chain of joined emoji is one character that is wider than the screen.
 */
const ENDLESS = /\p{Nonspacing_Mark}{5}|.{13}/su;
let segmenter: Intl.Segmenter | undefined;

/** Splits a text into grapheme clusters. Endless ones are split into their code points. */
export function charactersOf(text: string): Iterable<string> {
  if (!JOINING.test(text)) return text;
  return clustersOf(text).flatMap((cluster) => (ENDLESS.test(cluster) ? [...cluster] : cluster));
}

function clustersOf(text: string): string[] {
  // Firefox has it from version 125.
  if (!Intl.Segmenter) return text.match(CLUSTER)!;
  segmenter ??= new Intl.Segmenter();
  return Array.from(segmenter.segment(text), ({ segment }) => segment);
}
