/** The states of the update scene. */
export enum EUpdateLoadState {
  /** Waiting for the player or for an event. */
  NONE,
  CHECK_UPDATE,
  SERVERLIST,
  START_FIRST_PACKAGE,
  MANIFEST_UPDATE,
  LOAD_MAIN_SCENE,
  START_MAIN_SCENE,
  LOAD_CONF,
  LOAD_SCCG_SCENE,
  START_SCCG_SCENE,
  LOAD_SUB_PACKAGE,
  CONNECT_SERV,
}

/** Raised after all tables have loaded and before the login, for systems that precompute data from them. */
export const TABLES_READY = 'startup-tables-ready';

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    [TABLES_READY]: undefined;
  }
}
