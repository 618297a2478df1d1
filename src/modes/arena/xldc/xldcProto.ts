import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf } from '@/core/events/reply';
import { type DataEventsOf, replyEvents } from '@/core/events/replyEvents';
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

const ownEvents = {
  XLDC_DATA_CHANGE: 'xldc-data-change',
  XLDC_TIME_CHANGE: 'xldc-time-change',
  /** The player has left the result of a match. */
  XLDC_FIGHT_RESULT_CLOSE: 'xldc-fight-result-close',
} as const;
export const XldcEvent = { ...replyEvents(XldcProto), ...ownEvents };

/** Another player with his three teams. */
export type XldcRival = NonNullable<ResponseOf<typeof XldcProto.GET_USER_DETAIL>['userInfo']>;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ownEvents>, DataEventsOf<typeof XldcProto> {
    /** The pushed part of the record. */
    [XldcEvent.XLDC_DATA_CHANGE]: XldcRecord | null | undefined;
  }
}
