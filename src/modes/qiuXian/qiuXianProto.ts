import type { EventsOf } from '@/core/events/gameEvents';
import type { RequestOf } from '@/core/events/reply';

export const QiuXianProto = {
  XUAN_ZE: 'main.qiuXianHandler.selectEvent',
  GOU_MAI: 'main.qiuXianHandler.buyShopItem',
  QIAN_JIN: 'main.qiuXianHandler.goForward',
  BAO_XIANG: 'main.qiuXianHandler.getBoxReward',
  SHI_YONG_FU_HUO: 'main.qiuXianHandler.useReviveItem',
  QING_QIU_SHU_JU: 'main.qiuXianHandler.refreshQiuXian',
  CHOOSE_DIFFICULTY: 'main.qiuXianHandler.chooseDifficulty',
} as const;

/** Raised after a successful reply. Those that carry data have the request that was sent. */
export const QiuXianEvent = {
  XUAN_ZE: 'main-qiuXianHandler-selectEvent',
  GOU_MAI: 'main-qiuXianHandler-buyShopItem',
  QIAN_JIN: 'main-qiuXianHandler-goForward',
  BAO_XIANG: 'main-qiuXianHandler-getBoxReward',
  SHI_YONG_FU_HUO: 'main-qiuXianHandler-useReviveItem',
  /** A reset has replaced parts of the run. */
  NOTIFY: 'qiu-xian-notify',
  QING_QIU_SHU_JU: 'main-qiuXianHandler-refreshQiuXian',
  CHOOSE_DIFFICULTY: 'main-qiuXianHandler-chooseDifficulty',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof QiuXianEvent> {
    [QiuXianEvent.XUAN_ZE]: RequestOf<typeof QiuXianProto.XUAN_ZE>;
    [QiuXianEvent.GOU_MAI]: RequestOf<typeof QiuXianProto.GOU_MAI>;
    [QiuXianEvent.QIAN_JIN]: RequestOf<typeof QiuXianProto.QIAN_JIN>;
    [QiuXianEvent.SHI_YONG_FU_HUO]: RequestOf<typeof QiuXianProto.SHI_YONG_FU_HUO>;
    [QiuXianEvent.QING_QIU_SHU_JU]: object;
    [QiuXianEvent.CHOOSE_DIFFICULTY]: object;
  }
}
