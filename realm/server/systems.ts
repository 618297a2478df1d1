import type { System } from './system';

const files = import.meta.glob<{ default: System }>('../**/*.system.ts', { eager: true });
export const systems = Object.values(files).map((file) => file.default);

const owners = new Map<string, string>();
for (const [file, { default: system }] of Object.entries(files)) {
  for (const name of Object.keys({ ...system.routes, ...system.entrance, ...system.http })) {
    if (owners.has(name)) throw new Error(`${file} and ${owners.get(name)} both answer ${name}`);
    owners.set(name, file);
  }
}
