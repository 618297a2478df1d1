/*
 * Names the events of the world system and declares the data that travel with them. The constants
 * serve senders and listeners at run time, while the declaration at the end merges their types
 * into the common `GameEvents`, so that a wrong payload fails to compile. Names that get no entry
 * of their own there take their type from `EventsOf` or from another declaration.
 */
import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf } from '@/core/events/reply';
import type { WanJieProto } from './worldProto';
import type { Cell, WorldEventRecord } from './worldTypes';

/**
 * `as const` keeps the literal types, without which the names could not serve as keys of the
 * interface below.
 */
export const WanJieEvent = {
  EVENTS_NEW: 'wanjie-events-new',
  EVENTS_FINISH: 'wanjie-events-finish',
  WORLD_DATA: 'world-worldHandler-getWorld',
  GET_WORLD_EVENTS: 'world-worldHandler-getWorldEvents',
  RECEIVE_REWARD: 'world-worldHandler-receiveReward',
  SPEEDUP_REWARD: 'world-worldHandler-speedUp',
  GET_WEATHER: 'world-worldHandler-getWeather',
  GET_SKILL_RANDOM_EVENT: 'world-worldHandler-getSkillRandomEvent',
  GET_SKILL_SCORE: 'world-worldHandler-getSkillScore',
  NPC_UNLOCK: 'wanjie-npc-unlock',
  NPC_EVENT_DIRTY: 'wanjie-npc-dirty',
  /** Leads the player's figure to a cell; without `worldId`, in the world that is shown. */
  WORLD_GUIDE: 'world-world-guide',
  WORLD_MASK: 'world-world-mask',
  GET_NPC_RANDOM_EVENT: 'world-worldHandler-getNpcRandomEvent',
  SET_WORLD_POS: 'set-world-pos',
  GET_EVENT_COLLECTION_REWARD: 'world-worldHandler-getCollectReward',
  GET_UNLOCK_REWARD: 'world-buildingHandler-getUnlockReward',
  DO_FAN_PAI_EVENT: 'world-worldHandler-doFanPaiEvent',
  STOP_COMPASS_EVENT: 'world-worldHandler-settleFanPai',
  DO_FAN_PAI_NEXT: 'world-worldHandler-nextFanPai',
  GET_SHENYOU_INFO: 'world-worldHandler-getShenYouInfo',
  WJMAINDISABLE: 'wanjie-layer-disable',
  TEST: 'wanjie-npc-pos-test',
  RILINKPOS: 'wanjie-right-btn-link',
} as const;

/** Requests to redraw things on the map. */
export const WorldEvent = {
  NPC_DIRTY: 'world-logic-npc-dirty',
  NPC_REFRESH: 'world-logic-npc-refresh',
} as const;

/**
 * The declaration below gives no data for these names, nor for those of the city.
 */
export const WJActivityEvent = {
  HUNT_START: 'world-playHandler-startHunt',
  QUESTION_START: 'world-playHandler-startQuestion',
  QUESTION_SELECT: 'world-playHandler-selectQuestionOpt',
  FISH_START: 'world-playHandler-startFish',
  QI_GAN: 'world-playHandler-getFishReward',
} as const;

export const WJCityEvent = {
  LING_JIANG: 'world-worldHandler-getCityReward',
  START_CITY_FMT: 'world-worldHandler-startCityFMT',
  DO_CITY_FMT_EVENT: 'world-worldHandler-doCityFMTEvent',
  EXIT_CITY_FMT_EVENT: 'world-worldHandler-exitCityFMTEvent',
  /** A new day has returned the entries of the script run. */
  ENTRIES_RENEWED: 'city-run-entries-renewed',
} as const;

/** The things of an NPC, or with `pos` only the one on that cell. */
export interface DirtyNpc {
  npcId: number;
  /**
   * Set for events that moved or ended, where one thing has to go; left out after an unlock
   * reward, when the NPC as a whole is redrawn.
   */
  pos?: Cell;
}

/**
 * The response of one route together with its result code. An `rc` of 0 means success.
 */
type Fields<Route extends keyof typeof WanJieProto> = { rc: number } & ResponseOf<(typeof WanJieProto)[Route]>;

declare module '@/core/events/gameEvents' {
  // The link system declares the data of WORLD_GUIDE.
  interface GameEvents extends EventsOf<typeof WanJieEvent> {
    /**
     * Holds new and moved events only, so the list can be empty although a push changed the data
     * of some.
     */
    [WanJieEvent.EVENTS_NEW]: { events: WorldEventRecord[] };
    /**
     * After a failure just `rc` is present; `btn` is the id of the pressed button.
     */
    [WanJieEvent.EVENTS_FINISH]: Fields<'DOEVENT'> & { btn?: number };
    /**
     * Undefined when data have been stored, and with `rc` once the request for them has succeeded.
     */
    [WanJieEvent.WORLD_DATA]: { rc: number } | undefined;
    /**
     * `eventId` is the event that was drawn, whereas `id` carries the button type.
     */
    [WanJieEvent.GET_SKILL_RANDOM_EVENT]: { eventId: number; score?: number; id?: number };
    [WanJieEvent.GET_SKILL_SCORE]: { score?: number };
    [WanJieEvent.NPC_UNLOCK]: { ids: number[] };
    /**
     * One entry per map, with ids counted from 1.
     */
    [WanJieEvent.WORLD_MASK]: { mapId: number; value: number }[];
    [WanJieEvent.GET_NPC_RANDOM_EVENT]: { eventId?: number };
    /**
     * `idx` comes from the request and tells which one the reply belongs to.
     */
    [WanJieEvent.DO_FAN_PAI_EVENT]: Fields<'DO_FAN_PAI_EVENT'> & { idx?: number };
    [WanJieEvent.STOP_COMPASS_EVENT]: Fields<'STOP_COMPASS_EVENT'>;
    [WanJieEvent.DO_FAN_PAI_NEXT]: Fields<'DO_FAN_PAI_NEXT'>;
    /** MAP_POS rows. */
    [WanJieEvent.TEST]: number[];
    [WorldEvent.NPC_DIRTY]: DirtyNpc[];
    /** The id -1 stands for all things. */
    [WorldEvent.NPC_REFRESH]: { ids: number[] };
  }
}
