/** Runs inside the client and the realm, in development and unit tests only. */

/** The files that failed to load, each with the reason. A test checks that this is empty. */
export const leftOut: string[] = [];

export function leaveOut(file: string, reason: unknown): void {
  const message = `${file} is left out: ${(reason instanceof Error && reason.stack?.split('\n', 3).join('\n')) || String(reason)}`;
  leftOut.push(message);
  console.warn(message);
}

/** Loads the modules of a lazy glob in the order of an eager one, and leaves out those that fail. */
export async function loadEach<T>(loaders: Record<string, () => Promise<T>>): Promise<Record<string, T>> {
  const modules: Record<string, T> = {};
  for (const [file, load] of Object.entries(loaders)) {
    try {
      modules[file] = await load();
    } catch (error) {
      leaveOut(file, error);
    }
  }
  return modules;
}
