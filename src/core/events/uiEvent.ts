import type { EventsOf } from './gameEvents';

/** Named events of the UI frame. */
export const UIEvent = {
  FLOAT_TIPS: 'float-tips',
  TOP_NOTICE_MSG: 'top-notice-msg',
  /** Whether the overlays that stand above all screens may show. */
  GLOBAL_MSG_STATE: 'global-msg-state',
  CENTER_TIP_XIUWEI: 'center-notice-msg',
  SHOW_RULE: 'show-rule',
  SHOW_ITEM_INFO: 'show-item-info',
  GAME_SHOW: 'global-game-show',
  GAME_HIDE: 'global-game-hide',
  HIDE_DEBUG_BOARD_BTN: 'hide-debug-board-btn',
} as const;

declare module './gameEvents' {
  interface GameEvents extends EventsOf<typeof UIEvent> {
    [UIEvent.FLOAT_TIPS]: string[];
    [UIEvent.GLOBAL_MSG_STATE]: boolean;
    /** Cultivation points gained. */
    [UIEvent.CENTER_TIP_XIUWEI]: { type: 1; upNum: number; curNum?: number; maxNum?: number };
    [UIEvent.SHOW_ITEM_INFO]: { param: { itemID: number } };
  }
}
