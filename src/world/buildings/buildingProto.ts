/*
 * Names the requests that concern buildings and the client events that accompany them. RunProto is
 * passed through replyEvents, so its requests get reply events under the same keys, while the two
 * button requests stay outside that set and have events of their own in BuildingEvent. The module
 * augmentations tie these event names to payload types, so emitters and listeners are checked by
 * the compiler.
 */
import type { EventsOf } from '@/core/events/gameEvents';
import type { RequestOf } from '@/core/events/reply';
import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
import type { RewardItem } from '@/net/proto/messages';

/**
 * A key added here also gains a reply event, as a value through replyEvents and as a type through
 * ReplyEventsOf below.
 */
export const RunProto = {
  DO_BUILDING_EVENT: 'world.buildingHandler.doBuildingEvent',
  EXIT_BUILDING: 'world.buildingHandler.exitBuilding',
  GET_BUILDING: 'world.buildingHandler.getBuilding',
  REVIVE: 'world.buildingHandler.revive',
  JUMP_EVENT: 'world.buildingHandler.jumpEvent',
  DO_QI_YU_EVENT: 'world.buildingHandler.doQiYuEvent',
  SAO_DANG_DONG_TIAN: 'world.buildingHandler.saoDangDongTian',
} as const;

export const BuildingEventProto = {
  ...RunProto,
  SELECT_BUILDING_BTN: 'world.buildingHandler.selectBuildingBtn',
  UNLOCK_NPC_BTN: 'world.worldHandler.unlockNpcBtn',
} as const;

const ownEvents = {
  BUILDING_EVENT_FIGHT_END: 'world-buildingHandler-buildingEventFightEnd',
  /** Raised by a mini-game when it ends. */
  QI_YU_EVENT_OVER: 'world-buildingHandler-qiYuEventOver',
} as const;
export const BuildingEventEvent = { ...replyEvents(RunProto), ...ownEvents };

/** The events of a building's buttons. They carry the request. */
export const BuildingEvent = {
  SELECT_BUILDING_BTN: 'world-buildingHandler-selectBuildingBtn',
  UNLOCK_NPC_BTN: 'world-buildingHandler-unlockNpcBtn',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ownEvents>, ReplyEventsOf<typeof RunProto> {
    [BuildingEvent.SELECT_BUILDING_BTN]: RequestOf<typeof BuildingEventProto.SELECT_BUILDING_BTN>;
    [BuildingEvent.UNLOCK_NPC_BTN]: RequestOf<typeof BuildingEventProto.UNLOCK_NPC_BTN>;
    /**
     * The reward list is optional, so a listener has to cope with an encounter that ends without
     * one.
     */
    [BuildingEventEvent.QI_YU_EVENT_OVER]: { buildingId: number; eventId: number; rwd?: RewardItem[] };
  }
}

declare module '@/modes/dyzs/events/lyDYZSQuestions' {
  interface QuizEvents {
    [BuildingEventEvent.DO_QI_YU_EVENT]: true;
  }
}
