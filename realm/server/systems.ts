// Handlers may call any operation of `gxls.getter`, so the realm loads all accessors, as the client does.
import '@/config/systemAccessors';
import { isRecord } from '@/core/data/objects';
import { leaveOut } from '../../tools/lib/loadEach';
import type { System } from './system';

const files = import.meta.glob<{ default?: System }>('../**/*.system.ts', { eager: true });

/**
 * Every system of the realm. A file that exports none, or lists what another one has already, such as the same route, is
 * reported and left out.
 */
export const systems: System[] = [];

const owners = new Map<string, string>();
for (const [file, { default: system }] of Object.entries(files)) {
  const names = Object.entries(system ?? {}).flatMap(([section, entries]) =>
    isRecord(entries) ? Object.keys(entries).map((key) => `${section} ${key}`) : [],
  );
  const taken = names.find((name) => owners.has(name));
  if (!system) leaveOut(file, 'it has no default export');
  else if (taken) leaveOut(file, `${owners.get(taken)} has ${taken} already`);
  else {
    systems.push(system);
    for (const name of names) owners.set(name, file);
  }
}
