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
  /** A newer login has replaced this session. */
  LOGGED_IN_ELSEWHERE = 10008,

  // Any request
  SERVER_ERROR = 20001,
  INVALID_PARAM = 20002,
  /** No handler answers the route. */
  ROUTE_NOT_FOUND = 20003,
  /** The data that the request was based on has changed. */
  DATA_CHANGE = 20004,
  NOT_ENOUGH_ITEM = 20005,
  NOT_OPEN = 20006,
  NO_TIMES_LEFT = 20007,
  ALREADY_RECEIVED = 20008,
  CONDITION_NOT_MET = 20009,
  /** The player has already liked that player on that ranking today. */
  ALREADY_LIKED = 20010,
  /** The request was lost so long ago that the server may have carried it out, but no longer knows its answer. */
  REQUEST_TOO_OLD = 20011,
  /** The server can save nothing, for instance because its disk is full, so it has changed nothing. */
  NOT_SAVED = 20012,

  // Single systems
  EVENT_NOT_EXIST = 30001,
  WORLD_BUILDING_EVENT_ERROR = 30002,
  /** The move is not valid on the board. */
  POS_ERROR = 30003,
  WAR_JM_IN_INVINCIBLE = 30004,
  BATTLE_NOT_INT = 30005,
  BATTLE_MATCHED = 30006,
  /** The battle result reported by the client differs from the server's. */
  BATTLE_RESULT_WRONG = 30007,
  /** The formation has no cards. */
  FORMATION_EMPTY = 40018,

  // Further codes go under their system's line; their texts go into its content folder (content/README.md).

  // cards: from 900001
  CARD_NO_ROOM = 900001,
  CARD_CAPACITY_AT_LIMIT = 900002,
  CARD_PROTECTED = 900003,
  CARD_NO_REWARD = 900004,
  CARD_LEVEL_FIXED = 900020,

  // battle: from 1000001

  // battleScreens: from 1100001

  // items: from 1200001
  MAKE_BUSY = 1200001,

  // gear: from 1300001
  NO_SOIL_TO_WEAR = 1350001,
  GEAR_AT_TOP = 1300001,

  // recruit: from 1400001

  // growth: from 1500001
  ALREADY_OWNED = 1500001,
  ONLY_ONE_NEEDED = 1500002,

  // player: from 1600001
  UNKNOWN_GIFT_CODE = 1600001,

  // world: from 1700001
  /** The world event is gone. */
  RES_NOT_EXIST = 1700001,

  // worldEvents: from 1800001
  COMPASS_BAG_FULL = 1850001,
  /** Too many finds of earlier hunts are still on the map. */
  HUNT_UNFINISHED = 1850002,

  // trials: from 1900001
  /** The player has been plundered as often as a turn allows. */
  XKRQ_PROTECTED = 1970001,

  // abyss: from 2000001
  ABYSS_NO_TEAM = 2000001,
  ABYSS_HAS_TEAM = 2000002,
  ABYSS_TEAM_FULL = 2000003,
  ABYSS_TEAM_GONE = 2000004,
  /** The application was withdrawn or has been answered. */
  ABYSS_APPLICANT_GONE = 2000005,
  /** Teams stay together once the exploration has begun. */
  ABYSS_TEAM_BOUND = 2000006,
  ABYSS_NAME_TAKEN = 2000007,
  /** For a captain who accepts one applicant too many. */
  ABYSS_OWN_TEAM_FULL = 2000008,
  /** The player has met something and must deal with it first. */
  ABYSS_EVENT_OPEN = 2000020,
  ABYSS_NO_STAMINA = 2000021,
  /** The enemy has just won, and can't be fought again yet. */
  ABYSS_ENEMY_RESTS = 2000022,
  /** The hard way opens once the player has reached the last floor. */
  HARD_ROAD_CLOSED = 2050001,
  NOBODY_FELL = 2050002,

  // arenas: from 2100001

  // sect: from 2200001
  NO_SECT = 2200001,
  SECT_NO_RIGHT = 2200002,
  SECT_FULL = 2200003,
  SECT_HAS_ONE = 2200004,
  /** The player has left a sect not long ago. */
  SECT_WAIT = 2200005,
  /** The sect takes nobody, or nobody of this level. */
  SECT_CLOSED = 2200006,
  SECT_APPLIED = 2200007,
  SECT_APPLICATIONS_FULL = 2200008,
  SECT_NAME_TAKEN = 2200009,
  /** The applicant has withdrawn or joined another sect. */
  SECT_APPLICANT_GONE = 2200010,
  SECT_PACKET_GONE = 2200030,
  /** Another member has felled the beast meanwhile. */
  SECT_BOSS_GONE = 2200040,
  SECT_MUSTER_COOLING = 2200041,
  SECT_TOO_SMALL = 2200050,
  SECT_HELP_GONE = 2200031,
  SECT_BARGAINED = 2200032,

  // sectWar: from 2300001
  /** The player's sect takes no part in this round of the alliance war. */
  WAR_NO_CITY = 2304001,
  WAR_CITY_FALLEN = 2304002,
  /** The last round has begun, or is still far away. */
  WAR_GUESS_CLOSED = 2306001,
  /** The sect takes no part in the war, or is out. */
  WAR_OUT = 2300001,
  /** The place is no longer as the player saw it. */
  WAR_PLACE_CHANGED = 2300002,
  WAR_NO_MOVES = 2300003,
  WAR_GROUP_BUSY = 2300004,
  WAR_GROUP_WEAK = 2300005,
  /** Attacks are possible only at certain hours. */
  WAR_CLOSED = 2300006,
  /** The guardian lacks no health. */
  WAR_GUARDIAN_WELL = 2300007,

  // social: from 2400001
  TASK_EVENT_TRIGGERED = 2400001,
  TASK_NO_REFRESH = 2400002,
  CHAT_TOO_FAST = 2400003,
  FRIENDS_FULL = 2400004,
  THEIR_FRIENDS_FULL = 2400005,
  ALREADY_FRIENDS = 2400006,
  /** One of the two players has put the other on the black list. */
  ON_BLACK_LIST = 2400007,
  BLACK_LIST_FULL = 2400008,

  // recharge: from 2500001
  SALE_CLOSED = 2500001,
  /** The purchase limit of the current period is reached. */
  SOLD_OUT_FOR_NOW = 2500002,

  // activities: from 2600001

  // templateActivities: from 2700001

  // festivals: from 2800001
  /** A blessing is empty or too long, or has a forbidden word. */
  BLESSING_NOT_ALLOWED = 2800001,

  // miniGames: from 2900001
  HUNT_NO_KEY = 2900100,

  // spiritVeins: from 3000001
}
