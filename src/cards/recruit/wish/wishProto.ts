import type { EventsOf } from '@/core/events/gameEvents';

export const WCCARD_PROTO = {
  WCCARD_DRAW: 'activity.xinYuanHandler.draw',
  WCCARD_CHOOSE_SHENMO: 'activity.xinYuanHandler.setXinYuan',
  WCCARD_TASK_REWARD: 'activity.xinYuanHandler.taskReward',
  WCCARD_UNLOCK: 'activity.xinYuanHandler.unlock',
  WCCARD_RANK_REWARD: 'activity.xinYuanHandler.rankReward',
} as const;

export const WCCARDEvent = {
  /** The price of a draw may have changed. */
  VIEW_UPDATE_SPENDS: 'wishcard-view-update-spends',
  /** The wish has changed. */
  VIEW_SHOW_LIHUI: 'wishcard-view-show-lihui',
  VIEW_REFRESH_XIANYU_TIP: 'wishcard-view-refresh-xianyu-Tip',
  VIEW_REFRESH_LAST_TIP: 'wishcard-view-refresh-last-Tip',
  /** A draw's rewards are in `drawZhRewardData`. */
  VIEW_DRAW_TIP: 'wishcard-view-draw-tip',
  /** A jigsaw claim's rewards are in `pinTuReward`. */
  VIEW_PINTU_REWARD_TIP: 'wishcard-view-pintu-reward-tip',
  VIEW_REFRESH_SCORE: 'wishcard-view-refresh-score',
  /** The pieces held, the pieces uncovered and the stages claimed. */
  VIEW_REFRESH_SP_NUM: 'wishcard-view-refresh-sp-num',
  VIEW_REFRESH_SP_PRO: 'wishcard-view-refresh-sp-pro',
  VIEW_REFRESH_SP_REWARD: 'wishcard-view-refresh-sp-reward',
  WCCARD_UNLOCK: 'activity-xinYuanHandler-unlock',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof WCCARDEvent> {
    [WCCARDEvent.WCCARD_UNLOCK]: { idx: number };
  }
}
