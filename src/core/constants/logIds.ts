/** Row ids of the table of logs and mails. The rows also hold the ranking rewards that are sent by mail. */
export enum ELogId {
  MAIL_XDZD = 40004,
  /** The coins that a player has left after a contest of the tournament. */
  MAIL_XDZD_COINS = 40005,

  LOG_YFYK_GAIN = 60202,
  LOG_YFYK_REVENGE = 60203,

  MAIL_SYXS_RANK = 90001,
  MAIL_SYXS_DAILY = 90002,

  MAIL_XSRQ_RANKING = 100001,
  MAIL_XSRQ_HARM = 100002,
  MAIL_XSRQ_LUCKY = 100003,

  MAIL_GUILD_BATTLE_PERSONAL = 110001,
  MAIL_GUILD_BATTLE = 110002,

  MAIL_LL_DAILY_REWARD = 120001,
  MAIL_LL_SEASON_REWARD = 120002,
  MAIL_LL_KUA_FU_SEASON_REWARD = 120003,
  /** Like `MAIL_PRIZES`; only older saves hold such letters. */
  MAIL_ARENA_GOALS = 120004,

  MAIL_SYMY_SELF = 131001,
  MAIL_SYMY_TEAM = 131002,

  /** The rankings of the crossover: its boss and its invitations. */
  MAIL_TSRQ = 141001,
  MAIL_CLZM = 141002,

  MAIL_JZJX = 150001,
  MAIL_JZJX_DAY = 150002,

  MAIL_JMZZ_USER_REWARD = 160001,
  MAIL_JMZZ_REWARD = 160002,
  MAIL_JMZZ_TOP_REWARD = 160003,

  MAIL_XSHD_SHEN_YOU = 170001,
  MAIL_XSHD_LXYS = 170002,
  MAIL_XSHD_DISPATCH = 170003,
  MAIL_XSHD_HUAN_JING = 170004,

  G_FXYX = 180001,
  G_FSINGLE = 180002,
  G_FMULTIPLE = 180003,

  MAIL_XLDC = 190001,

  LOG_SKTZ_FIGHT_RECORD = 200001,
  LOG_SHANG_GU_LING_MAI = 210001,
  LOG_SHANG_GU_LING_MAI_PULL = 210002,
  LOG_SHANG_GU_LING_MAI_PLUNDER = 210003,

  MAIL_XIN_MO_RANK = 1900001,

  MAIL_XKRQ = 1970001,
  MAIL_XKRQ_JM = 1970002,
  MAIL_XKRQ_KF = 1970003,
  MAIL_XKRQ_JM_KF = 1970004,
  LOG_XKRQ_FIGHT = 1970005,
  LOG_XKRQ_ROB = 1970006,
  LOG_XKRQ_ROB_FAILED = 1970007,
  LOG_XKRQ_ROBBED = 1970008,
  LOG_XKRQ_DEFENDED = 1970009,
  LOG_XKRQ_SECT_FIGHT = 1970020,
  LOG_XKRQ_SECT_ROB = 1970021,
  MAIL_JZFY = 1970010,
  MAIL_JZFY_KF = 1970011,
  /** Like `MAIL_PRIZES`; only older saves hold such letters. */
  MAIL_JZFY_GOALS = 1970030,

  ABYSS_WON = 2000301,
  ABYSS_FOUND = 2000302,
  ABYSS_HELPED = 2000303,
  ABYSS_TEAM_WON = 2000304,
  ABYSS_TEAM_HELP = 2000305,
  /** What others had won for a player who didn't fetch it before the season's end. */
  MAIL_ABYSS_HELP = 2000306,
  /** Like `MAIL_PRIZES`; only older saves hold such letters. */
  MAIL_ROAD_CHESTS = 2000307,

  SECT_FOUNDED = 2200001,
  SECT_JOINED = 2200002,
  SECT_LEFT = 2200003,
  SECT_LEVEL = 2200004,
  SECT_APPOINTED = 2200005,
  MAIL_SECT_ACCEPTED = 2200006,
  MAIL_SECT_REMOVED = 2200007,
  SECT_TALK_WELCOME = 2200010,
  SECT_TALK_BEAST = 2200011,
  SECT_TALK_PRICE = 2200012,
  SECT_TALK_HELP = 2200013,
  SECT_TALK_TEA = 2200014,
  SECT_TALK_NIGHT = 2200015,
  SECT_TALK_ROOF = 2200016,
  MAIL_SECT_BOSS = 2200400,
  SECT_BOSS_FELLED = 2200401,
  SECT_SACRIFICE = 2200230,
  SECT_INCENSE = 2200231,
  SECT_PACKET = 2203001,
  SECT_HELPED = 2203002,
  SECT_ASKS = 2203003,
  MAIL_SECT_HELP = 2203004,

  MAIL_WMZB_PERSON = 2306001,
  MAIL_WMZB_JM = 2306002,

  MAIL_WELCOME = 2400001,
  MAIL_NOTICE = 2400002,
  MAIL_FOX_LETTER = 2400003,
  MAIL_AMENDS = 2400004,
  MAIL_FAIR_PLAY = 2400005,
  MAIL_BOSS_HOURS = 2400006,
  MAIL_DRAGON_LETTER = 2400007,
  MAIL_LION_LETTER = 2400008,
  /** What a player had earned in a round of some mode and not claimed. */
  MAIL_PRIZES = 2400009,
  CHAT_ASK = 2400011,
  CHAT_ANSWER = 2400012,
  CHAT_GIFTS = 2400013,
  CHAT_GREETING = 2400014,
  MARQUEE_RARE_MISSION = 2400015,
  CHAT_THANKS = 2400016,
  CHAT_STUCK = 2400017,
  CHAT_ADVICE = 2400018,
  CHAT_LUCK = 2400019,
  CHAT_ENVY = 2400020,
  CHAT_RALLY = 2400021,
  CHAT_COMING = 2400022,
  CHAT_RIVAL = 2400023,
  CHAT_RETORT = 2400024,
  CHAT_SPAR = 2400025,
  /** What stand-ins say on the stands of the tournament; the last of them ends the range. */
  CHAT_STANDS = 2400026,
  CHAT_STANDS_END = 2400033,
  /** The answer to a player's first words in the server's channel. */
  CHAT_WELCOME = 2400034,
  /** What stand-ins answer to later ones; the last of them ends the range. */
  CHAT_REPLY = 2400035,
  CHAT_REPLY_END = 2400037,
  /** What they say by themselves now and then; the last of them ends the range. */
  CHAT_IDLE = 2400038,
  CHAT_IDLE_END = 2400043,
  /** More of what they say on the stands. */
  CHAT_STANDS_MORE = 2400044,
  CHAT_STANDS_MORE_END = 2400060,
  /** More of what they say by themselves. */
  CHAT_IDLE_MORE = 2400061,
  CHAT_IDLE_MORE_END = 2400065,

  /** The cards that lay on a player's tiles when the limited draw ended. */
  MAIL_LIMIT_DRAW = 2605500,
  /** Like `MAIL_PRIZES`; only older saves hold such letters. */
  MAIL_SERVER_GIFT = 2605501,
  /** Like `MAIL_PRIZES`; only older saves hold such letters. */
  MAIL_JOURNEY = 2605502,

  MAIL_SHEN_KA_TRIAL = 2730001,
  /** The gifts that a player wished for the day before. */
  MAIL_SHEN_KA_GIFT = 2730002,

  /** What a mine had gathered for a player who no longer holds it. */
  MAIL_YFYK_GAIN = 3005001,
  MAIL_YFYK_RANKING = 3005002,
  MAIL_YFYK_JM_RANKING = 3005003,
}
