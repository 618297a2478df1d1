import type { EventsOf } from '@/core/events/gameEvents';
import type { RequestOf, Success } from '@/core/events/reply';
import type { RewardItem } from '@/net/proto/messages';

export const BuildingEventProto = {
  SELECT_BUILDING_BTN: 'world.buildingHandler.selectBuildingBtn',
  UNLOCK_NPC_BTN: 'world.worldHandler.unlockNpcBtn',
  DO_BUILDING_EVENT: 'world.buildingHandler.doBuildingEvent',
  EXIT_BUILDING: 'world.buildingHandler.exitBuilding',
  GET_BUILDING: 'world.buildingHandler.getBuilding',
  REVIVE: 'world.buildingHandler.revive',
  JUMP_EVENT: 'world.buildingHandler.jumpEvent',
  DO_QI_YU_EVENT: 'world.buildingHandler.doQiYuEvent',
  SAO_DANG_DONG_TIAN: 'world.buildingHandler.saoDangDongTian',
} as const;

export const BuildingEventEvent = {
  DO_BUILDING_EVENT: 'world-buildingHandler-doBuildingEvent',
  BUILDING_EVENT_FIGHT_END: 'world-buildingHandler-buildingEventFightEnd',
  EXIT_BUILDING: 'world-buildingHandler-exitBuilding',
  GET_BUILDING: 'world-buildingHandler-getBuilding',
  REVIVE: 'world-buildingHandler-revive',
  JUMP_EVENT: 'world-buildingHandler-jumpEvent',
  DO_QI_YU_EVENT: 'world-buildingHandler-doQiYuEvent',
  /** Raised by a mini-game when it ends. */
  QI_YU_EVENT_OVER: 'world-buildingHandler-qiYuEventOver',
  SAO_DANG_DONG_TIAN: 'world-buildingHandler-saoDangDongTian',
} as const;

/** The events of a building's buttons. */
export const BuildingEvent = {
  SELECT_BUILDING_BTN: 'world-buildingHandler-selectBuildingBtn',
  UNLOCK_NPC_BTN: 'world-buildingHandler-unlockNpcBtn',
} as const;

type Routes = typeof BuildingEventProto;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof BuildingEventEvent> {
    [BuildingEvent.SELECT_BUILDING_BTN]: RequestOf<Routes['SELECT_BUILDING_BTN']>;
    [BuildingEvent.UNLOCK_NPC_BTN]: RequestOf<Routes['UNLOCK_NPC_BTN']>;
    [BuildingEventEvent.DO_BUILDING_EVENT]: Success<Routes['DO_BUILDING_EVENT']>;
    [BuildingEventEvent.DO_QI_YU_EVENT]: Success<Routes['DO_QI_YU_EVENT']>;
    [BuildingEventEvent.SAO_DANG_DONG_TIAN]: Success<Routes['SAO_DANG_DONG_TIAN']>;
    [BuildingEventEvent.QI_YU_EVENT_OVER]: { buildingId: number; eventId: number; rwd?: RewardItem[] };
  }
}

declare module '@/modes/dyzs/events/lyDYZSQuestions' {
  interface QuizEvents {
    [BuildingEventEvent.DO_QI_YU_EVENT]: true;
  }
}
