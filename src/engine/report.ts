const warned = new Set<string>();

/** A fault in game code that must not stop the frame. */
export function reportError(where: string, error: unknown): void {
  console.error(`[engine] ${where}:`, error);
}

/** One line for a missing or damaged thing, the first time it is met. */
export function warnOnce(message: string): void {
  if (warned.has(message)) return;
  warned.add(message);
  console.warn(`[engine] ${message}`);
}
