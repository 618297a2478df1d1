import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf, Success } from '@/core/events/reply';
import type { XldcRecord } from '../arenaTypes';

export const XldcProto = {
  GET_XLDC_OPEN: 'main.xldcHandler.getXldcOpen',
  OPEN_XLDC_BOX: 'main.xldcHandler.openXldcBox',
  RECEIVE_TASK: 'main.xldcHandler.receiveTask',
  BUY_XLDC_ITEM: 'main.xldcHandler.buyXldcItem',
  GET_XLDC_PK_LIST: 'main.xldcHandler.getXldcPKList',
  FIGHT: 'main.xldcHandler.fight',
  GET_FIGHT_RECORD: 'main.xldcHandler.getFightRecord',
  GET_FORMATION: 'main.xldcHandler.getFormation',
  GET_USER_DETAIL: 'main.xldcHandler.getUserDetail',
} as const;

export const XldcEvent = {
  GET_XLDC_OPEN: 'main-xldcHandler-getXldcOpen',
  OPEN_XLDC_BOX: 'main-xldcHandler-openXldcBox',
  RECEIVE_TASK: 'main-xldcHandler-receiveTask',
  BUY_XLDC_ITEM: 'main-xldcHandler-buyXldcItem',
  GET_XLDC_PK_LIST: 'main-xldcHandler-getXldcPKList',
  FIGHT: 'main-xldcHandler-fight',
  GET_FIGHT_RECORD: 'main-xldcHandler-getFightRecord',
  XLDC_DATA_CHANGE: 'xldc-data-change',
  GET_FORMATION: 'main-xldcHandler-getFormation',
  GET_USER_DETAIL: 'main-xldcHandler-getUserDetail',
  XLDC_TIME_CHANGE: 'xldc-time-change',
  /** The player has left the result of a match. */
  XLDC_FIGHT_RESULT_CLOSE: 'xldc-fight-result-close',
} as const;

type Routes = typeof XldcProto;

/** Another player with his three teams. */
export type XldcRival = NonNullable<Success<Routes['GET_USER_DETAIL']>['data']['userInfo']>;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof XldcEvent> {
    [XldcEvent.OPEN_XLDC_BOX]: ResponseOf<Routes['OPEN_XLDC_BOX']>;
    [XldcEvent.RECEIVE_TASK]: ResponseOf<Routes['RECEIVE_TASK']>;
    [XldcEvent.GET_XLDC_PK_LIST]: ResponseOf<Routes['GET_XLDC_PK_LIST']>;
    [XldcEvent.GET_FIGHT_RECORD]: ResponseOf<Routes['GET_FIGHT_RECORD']>;
    [XldcEvent.GET_USER_DETAIL]: ResponseOf<Routes['GET_USER_DETAIL']>;
    /** The pushed part of the record. */
    [XldcEvent.XLDC_DATA_CHANGE]: XldcRecord | null | undefined;
  }
}
