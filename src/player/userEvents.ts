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
  /** Which servers share a mode with the player's own. */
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

declare module '@/core/events/eventDispatcher' {
  interface GameEvents {
    'userInfo-change': (EUserDataType | (string & {}))[];
    /** By how much the combat power has changed. */
    'fight-change': number;
  }
}
