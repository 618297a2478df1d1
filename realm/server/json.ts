/** Parses a JSON text from a client. Returns an empty record if the text doesn't hold one. */
export function parseRecord(text: string | undefined): Record<string, unknown> {
  try {
    const value: unknown = JSON.parse(text || '{}');
    return typeof value === 'object' && value ? (value as Record<string, unknown>) : {};
  } catch {
    return {};
  }
}

/** An untyped value from a client as a string; empty unless it is a string or a number. `String(value)` could throw. */
export const asText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
