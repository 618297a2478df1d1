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
});
