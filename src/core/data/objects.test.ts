import { expect, it } from 'vitest';
import { mixins } from './objects';

it('merges records recursively and leaves their prototypes alone', () => {
  const target = { a: { x: 1, list: [1, 2] } };
  mixins(JSON.parse('{"a":{"y":2,"list":[3]},"b":{"z":3},"__proto__":{"evil":1}}'), target);
  expect(target).toEqual({ a: { x: 1, y: 2, list: [3] }, b: { z: 3 } });
  expect('evil' in {}).toBe(false);
});
