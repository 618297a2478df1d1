import { clone, isRecord } from '@/core/data/objects';

type Fields = Record<string, unknown>;

const isFieldName = (key: string) => /^[a-z_]\w*$/i.test(key);

/**
 * Gives a saved record the fields that it lacks, at any depth. Lists and entries keyed by an id are left alone: a
 * missing one may have been used up, and must not come back with the next restart.
 */
export function fill(record: object, defaults: object = {}): void {
  const saved = record as Fields;
  for (const [key, value] of Object.entries(defaults)) {
    const present = saved[key];
    if (present === undefined && isFieldName(key)) saved[key] = clone(value);
    else if (isRecord(present) && isRecord(value)) fill(present, value);
  }
}
