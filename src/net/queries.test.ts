/*
 * Opens layers during a cut connection and expects their text after it returns, without reopening
 * them.
 */
import { expect, it } from 'vitest';
import { cutConnection, enter, layer, open } from '#play';

it.each([
  ['lyZMJisi', 'burnt a stick of incense'],
  ['lyDTMainFD', 'Lv'],
  ['lyJZJXMain', 'Your step'],
  ['lyZMWarMap', 'Sects standing'],
] as const)('%s, opened while the connection is down, fills once it is back', async (name, text) => {
  await enter('rich');
  // Without this check, text present from the start would pass.
  await cutConnection(async () => expect((await open(name)).text).not.toContain(text));
  expect(layer(name).text).toContain(text);
});
