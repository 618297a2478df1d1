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

declare module './eventDispatcher' {
  interface GameEvents {
    'float-tips': string[];
    'global-msg-state': boolean;
    /** Cultivation points gained. */
    'center-notice-msg': { type: 1; upNum: number };
    'show-item-info': { param: { itemID: number } };
  }
}
