/**
 * Maps the names of the world's requests to their routes, each made of server, handler and method.
 * The three tables group the requests by use, not strictly by handler. `as const` keeps every
 * route a literal type, so a type can be tied to one exact route. A key can differ from its
 * method, as `STOP_COMPASS_EVENT` does from `settleFanPai`, so search for the value when tracing a
 * request.
 */
export const WanJieProto = {
  WORLD_DATA: 'world.worldHandler.getWorld',
  OFFLINE_REWARD: 'world.worldHandler.offlineReward',
  RECEIVE_REWARD: 'world.worldHandler.receiveReward',
  SPEEDUP_REWARD: 'world.worldHandler.speedUp',
  DOEVENT: 'world.worldHandler.doEvent',
  GET_WEATHER: 'world.worldHandler.getWeather',
  SET_CUR_POS: 'world.worldHandler.setCurPos',
  GET_SKILL_RANDOM_EVENT: 'world.worldHandler.getSkillRandomEvent',
  GET_SKILL_SCORE: 'world.worldHandler.getSkillScore',
  GET_NPC_RANDOM_EVENT: 'world.worldHandler.getNpcRandomEvent',
  GET_EVENT_COLLECTION_REWARD: 'world.worldHandler.getCollectReward',
  GET_WORLD_EVENTS: 'world.worldHandler.getWorldEvents',
  DO_FAN_PAI_EVENT: 'world.worldHandler.doFanPaiEvent',
  STOP_COMPASS_EVENT: 'world.worldHandler.settleFanPai',
  DO_FAN_PAI_NEXT: 'world.worldHandler.nextFanPai',
  GET_SHENYOU_INFO: 'world.worldHandler.getShenYouInfo',
  GET_UNLOCK_REWARD: 'world.buildingHandler.getUnlockReward',
} as const;

/** The NPCs' hunt, quiz and fishing. */
export const WJActivityProto = {
  HUNT_START: 'world.playHandler.startHunt',
  QUESTION_START: 'world.playHandler.startQuestion',
  QUESTION_SELECT: 'world.playHandler.selectQuestionOpt',
  FISH_START: 'world.playHandler.startFish',
  QI_GAN: 'world.playHandler.getFishReward',
} as const;

/**
 * These go to the same `worldHandler` as most of `WanJieProto`, so method names must stay distinct
 * across both tables.
 */
export const WJCityProto = {
  LING_JIANG: 'world.worldHandler.getCityReward',
  START_CITY_FMT: 'world.worldHandler.startCityFMT',
  DO_CITY_FMT_EVENT: 'world.worldHandler.doCityFMTEvent',
  EXIT_CITY_FMT_EVENT: 'world.worldHandler.exitCityFMTEvent',
} as const;
