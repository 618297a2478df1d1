import type { EventsOf } from '@/core/events/gameEvents';
import type { Reply, ResponseOf } from '@/core/events/reply';
import { type AllReplyEventsOf, replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
import type { EUserDataType } from './userRecord';

/** Edits of the profile, whose events follow refusals, too. What they change comes by push. */
export const EditProto = {
  RENAME: 'main.userHandler.rename',
  SET_DECLARATION: 'main.userHandler.setDeclaration',
  SET_ICON: 'main.userHandler.setIcon',
  SET_HEADICONFRAME: 'main.userHandler.setHeadIconFrame',
  SET_BUBBLEFRAME: 'main.userHandler.setBubbleFrame',
  SETGENDER: 'main.userHandler.setGender',
} as const;

export const ProfileProto = {
  SETCLOTHES: 'main.additionalHandler.setClothes',
  SETPLAT: 'main.additionalHandler.setPlat',
  GET_CODEREWARD: 'main.mainHandler.getCodeReward',
  /** Requests the servers that share a mode with the player's own. */
  GETKUAFUGROUP: 'gate.userHandler.getKuaFuGroup',
} as const;

export const UserProto = {
  ...EditProto,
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
export const UserEvent = { ...replyEvents(EditProto), ...replyEvents(ProfileProto), ...ownEvents };

declare module '@/core/events/gameEvents' {
  interface GameEvents
    extends EventsOf<typeof ownEvents>, AllReplyEventsOf<typeof EditProto>, ReplyEventsOf<typeof ProfileProto> {
    [UserEvent.LV_BREAK]: Reply<typeof UserProto.LV_BREAK>;
    [UserEvent.GET_USER_INFO]: ResponseOf<typeof UserProto.GET_USER_INFO>;
    [UserEvent.GET_ONE_CARD_INFO]: { id?: number };
    [UserEvent.USERINFO_CHANGE]: (EUserDataType | (string & {}))[];
  }
}
