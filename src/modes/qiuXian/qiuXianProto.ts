import type { RequestOf } from '@/core/events/reply';
import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';

/** The player's steps. Their events carry the request. */
export const StepProto = {
  XUAN_ZE: 'main.qiuXianHandler.selectEvent',
  GOU_MAI: 'main.qiuXianHandler.buyShopItem',
  QIAN_JIN: 'main.qiuXianHandler.goForward',
  SHI_YONG_FU_HUO: 'main.qiuXianHandler.useReviveItem',
} as const;

export const QiuXianProto = {
  ...StepProto,
  BAO_XIANG: 'main.qiuXianHandler.getBoxReward',
  QING_QIU_SHU_JU: 'main.qiuXianHandler.refreshQiuXian',
  CHOOSE_DIFFICULTY: 'main.qiuXianHandler.chooseDifficulty',
} as const;

export const QiuXianEvent = {
  ...replyEvents(QiuXianProto),
  /** A reset has replaced parts of the run. */
  NOTIFY: 'qiu-xian-notify',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends ReplyEventsOf<Omit<typeof QiuXianProto, keyof typeof StepProto | 'QING_QIU_SHU_JU'>> {
    [QiuXianEvent.XUAN_ZE]: RequestOf<typeof StepProto.XUAN_ZE>;
    [QiuXianEvent.GOU_MAI]: RequestOf<typeof StepProto.GOU_MAI>;
    [QiuXianEvent.QIAN_JIN]: RequestOf<typeof StepProto.QIAN_JIN>;
    [QiuXianEvent.SHI_YONG_FU_HUO]: RequestOf<typeof StepProto.SHI_YONG_FU_HUO>;
    [QiuXianEvent.NOTIFY]: void;
    /** A reconnection raises it too. */
    [QiuXianEvent.QING_QIU_SHU_JU]: void;
  }
}
