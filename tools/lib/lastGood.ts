/** The texts of source files by name. */
export type Sources = Record<string, string>;

/**
 * Finds the newest set of sources that compiles. A file that breaks the set keeps its text from `lastGood`, or is left
 * out, and is named among the problems. `compile` throws for a set that is broken.
 */
export function withLastGood(
  current: Sources,
  lastGood: Sources,
  compile: (sources: Sources) => unknown,
): { sources: Sources; problems: string[] } {
  const faultOf = (sources: Sources) => {
    try {
      compile(sources);
      return undefined;
    } catch (error) {
      return (error as Error).message;
    }
  };
  if (!faultOf(current)) return { sources: current, problems: [] };

  let sources = faultOf(lastGood) ? {} : lastGood;
  let changed = Object.keys({ ...sources, ...current }).filter((name) => sources[name] !== current[name]);
  // A change may need that of a later file, so the refused ones are tried again while any is accepted.
  for (;;) {
    const refused = new Map<string, string>();
    for (const name of changed) {
      const next = { ...sources, [name]: current[name]! };
      if (!(name in current)) delete next[name];
      const fault = faultOf(next);
      if (fault) refused.set(name, `${name}: ${fault}`);
      else sources = next;
    }
    if (refused.size === changed.length) return { sources, problems: [...refused.values()] };
    changed = [...refused.keys()];
  }
}
