import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf } from '@/core/events/reply';
import type { SlotAddress } from './mineTypes';

export const YiYuZhanChangProto = {
  YUN_FU_YU_KUANG_GET_BRIEF: 'activity.yfykHandler.getBrief',
  YUN_FU_YU_KUANG_GET_DETAIL: 'activity.yfykHandler.getDetail',
  YUN_FU_YU_KUANG_GET_ENERGY: 'activity.yfykHandler.getEnergy',
  YUN_FU_YU_KUANG_BUY_ENERGY: 'activity.yfykHandler.buyEnergy',
  YUN_FU_YU_KUANG_GET_MY_MINE: 'activity.yfykHandler.getMyMine',
  YUN_FU_YU_KUANG_RECEIVE_GAIN: 'activity.yfykHandler.receiveGain',
  YUN_FU_YU_KUANG_OCCUPY_NONE: 'activity.yfykHandler.occupyNone',
  YUN_FU_YU_KUANG_GET_LOGS: 'activity.yfykHandler.getLogs',
  YUN_FU_YU_KUANG_MINEDETAIL: 'activity.yfykHandler.getMineDetail',
} as const;

export const YiYuZhanChangEvent = {
  /** The map has new data. */
  YUN_FU_YU_KUANG_REFRESH_DATA: 'activity-yfykHandler-refresh-data',
  YUN_FU_YU_KUANG_REFRESH_ENERGY: 'activity-yfykHandler-refresh-energy',
  /** The own mine has changed. */
  YUN_FU_YU_KUANG_REFRESH_MY_INFO: 'activity-yfykHandler-refresh-my-info',
  /** The taking of a slot has been settled. */
  YUN_FU_YU_KUANG_FIGHT_OVER: 'activity-yfykHandler-fight-over',
  YUN_FU_YU_KUANG_GET_LOGS: 'activity-yfykHandler-getLogs',
  /** Somebody has taken the own mine. */
  YUN_FU_YU_KUANG_REVENGE_LOG: 'activity-yfykHandler-revengelog',
  YUN_FU_YU_KUANG_MINEDETAIL: 'activity-yfykHandler-getMineDetail',
  YUN_FU_YU_KUANG_STATE_CHANGE: 'yyzc-yfyk-state-change',
} as const;

type Route = typeof YiYuZhanChangProto;

export type YfykKindBrief = NonNullable<ResponseOf<Route['YUN_FU_YU_KUANG_GET_BRIEF']>['kinds']>[number];
export type YfykEventEntry = NonNullable<YfykKindBrief['events']>[number];
export type YfykSlot = NonNullable<ResponseOf<Route['YUN_FU_YU_KUANG_GET_DETAIL']>['slots']>[number];
export type YfykEnergy = Omit<ResponseOf<Route['YUN_FU_YU_KUANG_GET_ENERGY']>, 'ts' | 'param'>;
export type YfykMyMine = NonNullable<ResponseOf<Route['YUN_FU_YU_KUANG_GET_MY_MINE']>['mine']>;
export type YfykMineDetail = Omit<ResponseOf<Route['YUN_FU_YU_KUANG_MINEDETAIL']>, 'ts' | 'param'> & SlotAddress;
export type YfykLog = NonNullable<ResponseOf<Route['YUN_FU_YU_KUANG_GET_LOGS']>['logs']>[number];

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof YiYuZhanChangEvent> {
    [YiYuZhanChangEvent.YUN_FU_YU_KUANG_GET_LOGS]: readonly YfykLog[];
    [YiYuZhanChangEvent.YUN_FU_YU_KUANG_MINEDETAIL]: YfykMineDetail;
  }
}
