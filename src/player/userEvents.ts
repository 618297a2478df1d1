import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf, Success } from '@/core/events/reply';
import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
import type { EUserDataType } from './userRecord';

/** These are announced as the events of the same names. What they change comes by push. */
export const ProfileProto = {
  RENAME: 'main.userHandler.rename',
  SET_DECLARATION: 'main.userHandler.setDeclaration',
  SET_ICON: 'main.userHandler.setIcon',
  SET_HEADICONFRAME: 'main.userHandler.setHeadIconFrame',
  SET_BUBBLEFRAME: 'main.userHandler.setBubbleFrame',
  SETCLOTHES: 'main.additionalHandler.setClothes',
  SETPLAT: 'main.additionalHandler.setPlat',
  SETGENDER: 'main.userHandler.setGender',
  GET_CODEREWARD: 'main.mainHandler.getCodeReward',
  /** Requests the servers that share a mode with the player's own. */
  GETKUAFUGROUP: 'gate.userHandler.getKuaFuGroup',
} as const;

export const UserProto = {
  ...ProfileProto,
  /** Leaves the highest level of a realm. */
  LV_BREAK: 'main.userHandler.userLvBreak',
  GET_USER_INFO: 'gate.userHandler.getUserInfo',
  SET_TITLE: 'main.userHandler.setTitle',
  GET_ONE_CARD_INFO: 'gate.userHandler.getOneCardInfo',
} as const;

const ownEvents = {
  /** Members of the player's record have changed. */
  USERINFO_CHANGE: 'userInfo-change',
  LV_BREAK: 'userInfo-lv-break',
  GET_USER_INFO: 'gate-userHandler-getUserInfo',
  GET_ONE_CARD_INFO: 'gate-userHandler-getOneCardInfo',
} as const;
export const UserEvent = { ...replyEvents(ProfileProto), ...ownEvents };

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ownEvents>, ReplyEventsOf<typeof ProfileProto> {
    [UserEvent.LV_BREAK]: Success<typeof UserProto.LV_BREAK>;
    [UserEvent.GET_USER_INFO]: ResponseOf<typeof UserProto.GET_USER_INFO>;
    [UserEvent.GET_ONE_CARD_INFO]: { id?: number };
    [UserEvent.USERINFO_CHANGE]: (EUserDataType | (string & {}))[];
  }
}
