/**
 * Result codes of the game servers and the account service: `rc` of every reply, and the row ids of the table "rc",
 * which holds their texts.
 */
export enum EStatusCode {
  SUCCESS = 0,

  // Account and login
  VERSION_UPDATE = 10001,
  USER_NOT_EXIST = 10002,
  USER_EXIST = 10003,
  /** The server takes no new characters. */
  ZONE_IS_FULL = 10004,
  /** The account service has no game server for this client. */
  NONE_SERVER = 10005,
  /** Another character has that name. */
  NAME_TAKEN = 10006,
  NAME_NOT_ALLOWED = 10007,
  /** A later login has taken the place of this one. */
  LOGGED_IN_ELSEWHERE = 10008,

  // Any request
  SERVER_ERROR = 20001,
  INVALID_PARAM = 20002,
  /** No handler answers the route. */
  ROUTE_NOT_FOUND = 20003,
  /** What the request builds on has changed meanwhile. */
  DATA_CHANGE = 20004,
  NOT_ENOUGH_ITEM = 20005,
  NOT_OPEN = 20006,
  NO_TIMES_LEFT = 20007,
  ALREADY_RECEIVED = 20008,
  CONDITION_NOT_MET = 20009,

  // Single systems
  EVENT_NOT_EXIST = 30001,
  WORLD_BUILDING_EVENT_ERROR = 30002,
  /** A step that does not fit the board. */
  POS_ERROR = 30003,
  WAR_JM_IN_INVINCIBLE = 30004,
  BATTLE_NOT_INT = 30005,
  BATTLE_MATCHED = 30006,
  /** The client claims another end of a battle than the server computes. */
  BATTLE_RESULT_WRONG = 30007,
  /** No card stands in the formation. */
  FORMATION_EMPTY = 40018,
}
