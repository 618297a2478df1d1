/*
 * Checks that constructing a manager registers it under its key, and that the constructor throws
 * for an empty or taken key.
 */
import { expect, it, vi } from 'vitest';
import { EMgr, gmgr, IManager } from './registry';

class TestManager extends IManager {}

it('a manager is found by its key, and a second one or one without a key is refused', () => {
  const trace = vi.spyOn(console, 'trace').mockImplementation(() => {});
  const first: unknown = new TestManager(EMgr.WC_LOGIC);
  expect(() => new TestManager(EMgr.WC_LOGIC)).toThrow('重复的manager-RAW_TYPE=>wcLogic');
  expect(() => new TestManager('' as EMgr)).toThrow('manager-RAW_TYPE 为空');
  // The refused second manager has not replaced the first.
  expect(gmgr.get(EMgr.WC_LOGIC)).toBe(first);
  expect(gmgr.get(EMgr.NPC_SHOP)).toBeUndefined();
  trace.mockRestore();
});
