import { languagesOf, t } from '../../table';

/** Joins texts language by language. */
export function joined(...texts: string[]): string {
  const parts = texts.map((text) => languagesOf(text) ?? [text, text]);
  return t(parts.map(([chinese]) => chinese).join(''), parts.map(([, english]) => english).join(''));
}
