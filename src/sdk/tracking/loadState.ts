/** How far a start has come; each state is reported once in a run. */
export enum LoadState {
  OPEN = 1,
  BEFOR_UPDATE = 2,
  AFTER_UPDATE = 3,
  LOADED_XLS = 4,
  CONNECT_SOCKET = 5,
  LOAD_CG_SCENE = 6,
  OPEN_CREATE_LAYER = 7,
}

/** Hands each state on the first time that it is told of it. */
export function reportOnce(report: (state: LoadState) => void): (state: LoadState) => void {
  const reported = new Set<LoadState>();
  return (state) => {
    if (!state || reported.has(state)) return;
    reported.add(state);
    report(state);
  };
}
