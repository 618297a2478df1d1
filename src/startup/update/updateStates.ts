/** What the update scene is doing. */
export enum EUpdateLoadState {
  /** It waits for the player, or for an answer that comes as an event. */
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

/** All tables are there, and nobody has logged in yet: for what systems prepare once from the tables. */
export const TABLES_READY = 'startup-tables-ready';

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    [TABLES_READY]: undefined;
  }
}
