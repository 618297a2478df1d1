import { expect, it } from 'vitest';
import { buildArt } from '../../tools/art/build';

it('has a picture for every name that a table or the client uses', async () => {
  const { problems } = await buildArt();
  expect(problems).toEqual([]);
}, 60_000);
