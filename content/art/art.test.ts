import { expect, it } from 'vitest';
import { buildArt } from '../../tools/art/build';

it('has a picture for every name in the tables, and no name twice', async () => {
  const { problems } = await buildArt();
  expect(problems).toEqual([]);
}, 60_000);
