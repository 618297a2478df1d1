/** Most tests load client and realm together, which hides what the realm lacks when it runs alone. */
import { expect, it } from 'vitest';
import { gearReturns } from '@/cards/rebirth/returns';
import { gxls } from '@/config/gxls';
import { EMgr, gmgr } from '@/core/registry';
import { openTestRealm } from './testing';

/** The registries that modules of src/ fill as they load, and that the realm reads. */
const registered = () => ({
  operations: Object.getOwnPropertyNames(gxls.getter).sort(),
  gearReturns: Object.keys(gearReturns).sort(),
});

it('loads no manager, and everything that the client adds to the shared registries', async () => {
  const { stop } = await openTestRealm();
  await stop();
  expect(Object.values(EMgr).filter((key) => gmgr.get(key))).toEqual([]);

  const alone = registered();
  await import('@/managers');
  expect(alone).toEqual(registered());
});
