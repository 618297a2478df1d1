const warned = new Set<string>();

/** Logs an exception in game code without stopping the frame. */
export function reportError(where: string, error: unknown): void {
  console.error(`[engine] ${where}:`, error);
}

/** Logs each distinct warning only once. */
export function warnOnce(message: string): void {
  if (warned.has(message)) return;
  warned.add(message);
  console.warn(`[engine] ${message}`);
}
