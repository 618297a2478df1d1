/*
 * Checks that `checkRequest` reports a bad request by a single `console.error` that names the
 * offending path, and accepts a good one silently.
 */
import { expect, test, vi } from 'vitest';
import { checkRequest } from './checkRecord';
import { messages } from './messages';

const USE = 'main.bagHandler.useBagItems';

// Paths join keys and array indexes with dots: the pair `[1, 2]` as first item fails at its own
// index 0, hence `items.0.0`.
test.each<[string, string, object, string | undefined]>([
  ['declared fields', USE, { items: [{ id: 1, num: 0 }], absent: undefined }, undefined],
  ['a plain route', 'main.friendHandler.searchFriend', { anything: 1 }, undefined],
  ['an undeclared key', USE, { items: [], itmes: 1 }, 'cannot carry itmes'],
  ['an undeclared nested key', USE, { items: [{ id: 1, count: 2 }] }, 'cannot carry items.0.count'],
  ['a goods pair in place of a record', USE, { items: [[1, 2]] }, 'cannot carry items.0.0'],
  ['a misspelt route', 'main.bagHandler.useBagItmes', {}, 'has no request message'],
])('checking a request with %s', (_what, route, request, complaint) => {
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  checkRequest(messages, route, request);
  // Comparing the whole call list also catches a second report.
  expect(report.mock.calls).toEqual(complaint ? [[expect.stringContaining(complaint)]] : []);
  report.mockRestore();
});
