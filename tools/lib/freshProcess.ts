/**
 * The first set-up file of the small unit tests. They share a few processes, since starting one takes longer than most of
 * them. Each file still loads its modules anew, and finds the globals as the first one did.
 */
import { vi } from 'vitest';

type Globals = Record<string, PropertyDescriptor>;
const store = globalThis as { __firstGlobals__?: Globals };

vi.useRealTimers();
const now: Globals = Object.getOwnPropertyDescriptors(globalThis);
const first = (store.__firstGlobals__ ??= now);
for (const key of Object.keys({ ...now, ...first })) {
  // Those of the runner, which change with each file.
  if (key.startsWith('__')) continue;
  if (!first[key]) delete (globalThis as Record<string, unknown>)[key];
  else if (first[key].value !== now[key]?.value || first[key].get !== now[key]?.get)
    Object.defineProperty(globalThis, key, first[key]);
}
vi.resetModules();
