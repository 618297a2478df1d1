/** Runs inside the client and the realm, in development and unit tests only. */

/** The files that failed to load, each with the reason. A test checks that this is empty. */
export const leftOut = new Map<string, string>();
export const loaded = new Set<string>();

export function leaveOut(file: string, reason: unknown): void {
  const why = (reason instanceof Error && reason.stack?.split('\n', 3).join('\n')) || String(reason);
  leftOut.set(file, why);
  console.warn(`${file} is left out: ${why}`);
}

/** Loads the modules of a lazy glob in the order of an eager one, and leaves out those that fail. */
export async function loadEach<T>(loaders: Record<string, () => Promise<T>>): Promise<Record<string, T>> {
  const modules: Record<string, T> = {};
  for (const [file, load] of Object.entries(loaders)) {
    try {
      modules[file] = await load();
      loaded.add(file);
    } catch (error) {
      leaveOut(file, error);
    }
  }
  return modules;
}
