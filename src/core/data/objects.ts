// Copies and merges of plain records, as they come from tables and from the server.

type PlainRecord = Record<string, unknown>;

export const isRecord = (value: unknown): value is PlainRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A deep copy of plain data; instances of classes come back as plain records. */
export function clone<T>(value: T): T {
  if (value === null || value === undefined || typeof value !== 'object') {
    if (typeof value === 'function') throw new Error("Unable to clone obj! Its type isn't supported.");
    return value;
  }
  if (Array.isArray(value)) return value.map((item) => clone(item)) as T;
  const copy: PlainRecord = {};
  for (const [key, item] of Object.entries(value)) set(copy, key, clone(item));
  return copy as T;
}

/** Merges the source into the target recursively. Lists are replaced, not merged. */
export function mixins(source: object, target: object): void {
  const into = target as PlainRecord;
  for (const [key, value] of Object.entries(source)) {
    if (!isRecord(value)) set(into, key, value);
    else {
      if (!Object.hasOwn(into, key) || !into[key]) set(into, key, {});
      if (Object.hasOwn(into, key)) mixins(value, into[key] as PlainRecord);
    }
  }
}

/** Changes several properties of a record. Unlike `Object.assign`, it accepts only properties that the record's type has. */
export const assign = <T extends object>(target: T, changes: Readonly<Partial<T>> | undefined): T =>
  Object.assign(target, changes);

/** Copies the source's own properties onto the target, one level deep. */
export function setValueByKey(source: object, target: object): void {
  for (const [key, value] of Object.entries(source)) set(target as PlainRecord, key, value);
}

/** Parsed JSON can hold a key that would change the record's prototype. */
function set(record: PlainRecord, key: string, value: unknown): void {
  if (key !== '__proto__') record[key] = value;
}

/** Reads a property of a record that may be undefined. */
export function valueof<T extends object, K extends keyof T>(
  record: T | null | undefined,
  key: K,
): T[K] | null | undefined {
  return record ? record[key] : (record as null | undefined);
}

/** Sets a property of a record that may be missing. */
export function valueset<T extends object, K extends keyof T>(
  record: T | null | undefined,
  key: K,
  value: T[K],
): T[K] | undefined {
  if (!record) return undefined;
  record[key] = value;
  return value;
}

/** Replaces the value under the key wherever the record, or a record within it, has one. */
export function setKeyToValue(record: object, key: string, value: unknown): void {
  const target = record as PlainRecord;
  if (has(target, key)) target[key] = value;
  for (const inner of Object.values(target)) {
    if (!isRecord(inner)) continue;
    if (has(inner, key)) inner[key] = value;
    else setKeyToValue(inner, key, value);
  }
}

const has = (record: PlainRecord, key: string): boolean => Object.hasOwn(record, key) && Boolean(record[key]);
