/** Parses a JSON text from a peer. Returns an empty record if the value doesn't hold one. */
export function parseJsonRecord<Fields extends object = Record<string, unknown>>(text: unknown): Partial<Fields> {
  const value = parseJson(text);
  return typeof value === 'object' && value ? value : {};
}

/** Like `parseJsonRecord` for a list. */
export function parseJsonList<Entry>(text: unknown): Entry[] {
  const value = parseJson(text);
  return Array.isArray(value) ? value : [];
}

/** Parses a JSON text. Returns undefined if the value isn't one. */
export function parseJson(text: unknown): unknown {
  try {
    return typeof text === 'string' ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}
