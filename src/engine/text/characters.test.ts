import { afterEach, expect, test, vi } from 'vitest';
import { charactersOf } from './characters';

afterEach(() => void vi.unstubAllGlobals());

test.each([
  ['with', Intl.Segmenter],
  ['without', undefined],
])('emoji and accents stay whole in a browser %s a segmenter', (_with, Segmenter) => {
  vi.stubGlobal('Intl', { Segmenter });
  const characters = ['O', '👨‍👩‍👧', '👍🏽', '🇨🇳', '🇬🇧', '1️⃣', '❤️‍🔥', 'e\u0301', '仙', '\n'];
  expect([...charactersOf(characters.join(''))]).toEqual(characters);
  // No glyph page has room for these as one character.
  for (const endless of ['👨\u200d'.repeat(60), `a${'\u0301'.repeat(100)}`])
    expect([...charactersOf(endless)]).toEqual([...endless]);
});
