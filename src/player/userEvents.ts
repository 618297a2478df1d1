import type { EventsOf } from '@/core/events/gameEvents';
import type { Reply, ResponseOf, Success } from '@/core/events/reply';
import type { EUserDataType } from './userRecord';

export const UserProto = {
  /** Leaves the highest level of a realm. */
  LV_BREAK: 'main.userHandler.userLvBreak',
  RENAME: 'main.userHandler.rename',
  SET_DECLARATION: 'main.userHandler.setDeclaration',
  SET_ICON: 'main.userHandler.setIcon',
  GET_USER_INFO: 'gate.userHandler.getUserInfo',
  SET_TITLE: 'main.userHandler.setTitle',
  GET_ONE_CARD_INFO: 'gate.userHandler.getOneCardInfo',
  SET_HEADICONFRAME: 'main.userHandler.setHeadIconFrame',
  SET_BUBBLEFRAME: 'main.userHandler.setBubbleFrame',
  GET_CODEREWARD: 'main.mainHandler.getCodeReward',
  SETCLOTHES: 'main.additionalHandler.setClothes',
  SETPLAT: 'main.additionalHandler.setPlat',
  SETGENDER: 'main.userHandler.setGender',
  /** Requests the servers that share a mode with the player's own. */
  GETKUAFUGROUP: 'gate.userHandler.getKuaFuGroup',
} as const;

export const UserEvent = {
  /** Members of the player's record have changed. */
  USERINFO_CHANGE: 'userInfo-change',
  LV_BREAK: 'userInfo-lv-break',
  RENAME: 'main-userHandler-rename',
  SET_DECLARATION: 'main-userHandler-setDeclaration',
  SET_ICON: 'main-userHandler-setIcon',
  GET_USER_INFO: 'gate-userHandler-getUserInfo',
  GET_ONE_CARD_INFO: 'gate-userHandler-getOneCardInfo',
  SET_HEADICONFRAME: 'main-userHandler-setHeadIconFrame',
  SET_BUBBLEFRAME: 'main-userHandler-setBubbleFrame',
  GET_CODEREWARD: 'main-mainHandler-getCodeReward',
  SETCLOTHES: 'main-additionalHandler-setClothes',
  SETPLAT: 'main-additionalHandler-setPlat',
  SETGENDER: 'main-userHandler-setGender',
  GETKUAFUGROUP: 'gate-userHandler-getKuaFuGroup',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof UserEvent> {
    [UserEvent.LV_BREAK]: Reply<typeof UserProto.LV_BREAK>;
    [UserEvent.SET_ICON]: Reply<typeof UserProto.SET_ICON>;
    [UserEvent.SET_HEADICONFRAME]: Reply<typeof UserProto.SET_HEADICONFRAME>;
    [UserEvent.SET_BUBBLEFRAME]: Reply<typeof UserProto.SET_BUBBLEFRAME>;
    [UserEvent.SETGENDER]: Reply<typeof UserProto.SETGENDER>;
    [UserEvent.SETCLOTHES]: Success<typeof UserProto.SETCLOTHES>;
    [UserEvent.SETPLAT]: Success<typeof UserProto.SETPLAT>;
    [UserEvent.GET_CODEREWARD]: Success<typeof UserProto.GET_CODEREWARD>;
    [UserEvent.GETKUAFUGROUP]: Success<typeof UserProto.GETKUAFUGROUP>;
    [UserEvent.GET_USER_INFO]: ResponseOf<typeof UserProto.GET_USER_INFO>;
    [UserEvent.GET_ONE_CARD_INFO]: { id?: number };
    [UserEvent.USERINFO_CHANGE]: (EUserDataType | (string & {}))[];
  }
}
