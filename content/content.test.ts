import { expect, it } from 'vitest';
import { buildContent } from '../tools/content';

it('has no doubled ids, dangling references or missing texts', async () => {
  const { problems } = await buildContent();
  expect(problems).toEqual([]);
}, 60_000);
