/** The stages of start-up. Each is reported once per run. */
export enum LoadState {
  OPEN = 1,
  BEFOR_UPDATE = 2,
  AFTER_UPDATE = 3,
  LOADED_XLS = 4,
  CONNECT_SOCKET = 5,
  LOAD_CG_SCENE = 6,
  OPEN_CREATE_LAYER = 7,
}

/** Wraps `report` so that it is called only once for each state. */
export function reportOnce(report: (state: LoadState) => void): (state: LoadState) => void {
  const reported = new Set<LoadState>();
  return (state) => {
    if (!state || reported.has(state)) return;
    reported.add(state);
    report(state);
  };
}
