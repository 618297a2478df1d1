import type { EventsOf } from '@/core/events/gameEvents';

export const YunYouProto = {
  TONG_GUAN: 'activity.yunYouHandler.yunYouPassReward',
  JIAN_DING: 'activity.yunYouHandler.yunYouEvaluate',
  SHI_YONG_BU_SHU: 'activity.yunYouHandler.yunYouUseStep',
  DOYUNYOUMINIGAME: 'activity.yunYouHandler.doYunYouMiniGame',
  DOYUNYOUNORMALGAME: 'activity.yunYouHandler.doYunYouNormalGame',
  STARTYUNYOUNORMALGAME: 'activity.yunYouHandler.startYunYouNormalGame',
} as const;

export const YunYouEvent = {
  /** Other goods lie on the board, or the whole record has been replaced. */
  SHUA_XIN_QUAN_BU: 'yunYou-shuaXin-quanBu',
  /** Any other change of the record. */
  CHANGE: 'yunYou-change',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof YunYouEvent> {}
}
