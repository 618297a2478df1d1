import { parseJsonRecord } from '@/core/data/json';

/** Parses a JSON text from a client. Returns an empty record if the text doesn't hold one. */
export const parseRecord = (text: string | undefined): Record<string, unknown> => parseJsonRecord(text);

/**
 * Converts an untyped client value to a string. Anything but a string or number gives "", since `String(value)` could
 * throw.
 */
export const asText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
