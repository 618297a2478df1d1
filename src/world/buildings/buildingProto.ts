import type { EventsOf } from '@/core/events/gameEvents';
import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
import type { RewardItem } from '@/net/proto/messages';

const buttonRoutes = {
  SELECT_BUILDING_BTN: 'world.buildingHandler.selectBuildingBtn',
  UNLOCK_NPC_BTN: 'world.worldHandler.unlockNpcBtn',
} as const;

export const BuildingEventProto = {
  ...buttonRoutes,
  DO_BUILDING_EVENT: 'world.buildingHandler.doBuildingEvent',
  EXIT_BUILDING: 'world.buildingHandler.exitBuilding',
  GET_BUILDING: 'world.buildingHandler.getBuilding',
  REVIVE: 'world.buildingHandler.revive',
  JUMP_EVENT: 'world.buildingHandler.jumpEvent',
  DO_QI_YU_EVENT: 'world.buildingHandler.doQiYuEvent',
  SAO_DANG_DONG_TIAN: 'world.buildingHandler.saoDangDongTian',
} as const;

const ownEvents = {
  BUILDING_EVENT_FIGHT_END: 'world-buildingHandler-buildingEventFightEnd',
  /** Raised by a mini-game when it ends. */
  QI_YU_EVENT_OVER: 'world-buildingHandler-qiYuEventOver',
} as const;
export const BuildingEventEvent = { ...replyEvents(BuildingEventProto), ...ownEvents };

/** The events of a building's buttons. */
export const BuildingEvent = replyEvents(buttonRoutes);

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ownEvents>, ReplyEventsOf<typeof BuildingEventProto> {
    [BuildingEventEvent.QI_YU_EVENT_OVER]: { buildingId: number; eventId: number; rwd?: RewardItem[] };
  }
}

declare module '@/modes/dyzs/events/lyDYZSQuestions' {
  interface QuizEvents {
    [BuildingEventEvent.DO_QI_YU_EVENT]: true;
  }
}
