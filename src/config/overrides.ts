import { deviceStorage } from '@/core/data/deviceStorage';
import { isRecord } from '@/core/data/objects';
import type { RowId } from './tables';

type Item = { id?: unknown } | string | number | boolean | null | undefined;
type Patch = Record<RowId, unknown>;

/** Keys that would allow prototype pollution. */
const UNSAFE = new Set(['__proto__', 'constructor', 'prototype']);

const storageKey = (name: string) => `localconf-${name}`;

/** Row overrides set by a developer or the server. They are stored on the device, one record per table. */
export class Overrides {
  private readonly records = new Map<string, Patch>();

  of(name: string): Patch | undefined {
    return this.records.get(name);
  }

  /** The tables that have overrides. */
  names(): string[] {
    return [...this.records.keys()];
  }

  clear(): void {
    this.records.clear();
  }

  /** Loads the table's overrides saved by an earlier run. */
  restore(name: string): void {
    const text = deviceStorage().getItem(storageKey(name));
    if (!text) return;
    try {
      const saved: unknown = JSON.parse(text);
      if (saved && typeof saved === 'object') this.records.set(name, merge(Object.create(null), saved as Patch));
    } catch {
      // A corrupt record is ignored, so the table's own rows apply.
    }
  }

  drop(name: string): void {
    this.records.delete(name);
    deviceStorage().removeItem(storageKey(name));
  }

  /** Lists are merged element by element, by their `id`; anything else replaces what stands under its key. */
  patch(name: string, patch: Patch | readonly unknown[]): void {
    const record = this.records.get(name) ?? (Object.create(null) as Patch);
    for (const [key, value] of Object.entries(patch)) {
      if (UNSAFE.has(key)) continue;
      record[key] = Array.isArray(value) ? mergeList(record[key], value) : value;
    }
    this.records.set(name, record);
    deviceStorage().setItem(storageKey(name), JSON.stringify(record));
  }
}

function mergeList(stored: unknown, patch: Item[]): Item[] {
  const list: Item[] = Array.isArray(stored) ? stored : [];
  for (const item of patch) {
    if (item === null || item === undefined) continue;
    const id = (item as { id?: unknown }).id;
    // An element without an id matches only an identical value.
    const at =
      id === undefined ? list.indexOf(item) : list.findIndex((old) => (old as { id?: unknown } | null)?.id === id);
    if (at < 0) list.push(isRecord(item) ? merge({}, item) : item);
    else if (isRecord(item) && isRecord(list[at])) merge(list[at], item);
    else list[at] = item;
  }
  return list;
}

/** Merges objects recursively. Lists and primitive values replace the old value. */
function merge(target: Patch, source: Patch): Patch {
  for (const [key, value] of Object.entries(source)) {
    if (UNSAFE.has(key)) continue;
    target[key] = isRecord(value) ? merge(isRecord(target[key]) ? target[key] : {}, value) : value;
  }
  return target;
}
