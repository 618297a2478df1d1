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
