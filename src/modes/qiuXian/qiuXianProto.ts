import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';

export const QiuXianProto = {
  XUAN_ZE: 'main.qiuXianHandler.selectEvent',
  GOU_MAI: 'main.qiuXianHandler.buyShopItem',
  QIAN_JIN: 'main.qiuXianHandler.goForward',
  BAO_XIANG: 'main.qiuXianHandler.getBoxReward',
  SHI_YONG_FU_HUO: 'main.qiuXianHandler.useReviveItem',
  QING_QIU_SHU_JU: 'main.qiuXianHandler.refreshQiuXian',
  CHOOSE_DIFFICULTY: 'main.qiuXianHandler.chooseDifficulty',
} as const;

export const QiuXianEvent = {
  ...replyEvents(QiuXianProto),
  /** A reset has replaced parts of the run. */
  NOTIFY: 'qiu-xian-notify',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends ReplyEventsOf<Omit<typeof QiuXianProto, 'QING_QIU_SHU_JU'>> {
    [QiuXianEvent.NOTIFY]: void;
    /** A reconnection raises it too. */
    [QiuXianEvent.QING_QIU_SHU_JU]: void;
  }
}
