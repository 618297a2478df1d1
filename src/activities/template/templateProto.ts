import type { TemplateData } from './templateTypes';

/** The routes that all template activities share. */
export const TemplateActivityProto = {
  GETTEMPLATEACTIVITY: 'activity.templateHandler.getTemplateActivity',
  LOTTERY: 'activity.templateHandler.getLottery',
  RECEIVEDPOINTTASK: 'activity.templateHandler.receivedPointTask',
  BUYSHOPITEM: 'activity.templateHandler.buyShopItem',
  RECEIVEFREEREWARD: 'activity.templateHandler.receiveShopFreeReward',
  GETLOTTERYLOGS: 'activity.templateHandler.getLotteryLogs',
  SET_XINYUAN: 'activity.templateHandler.setTemplateXinYuan',
  XINYUAN_DRAW: 'activity.templateHandler.xinYuanTemplateDraw',
} as const;

/** The routes of the godcard. */
export const ShenKaActivityProto = {
  RECEIVE_CHAPTER_BOX: 'activity.shenKaHandler.getChapterReward',
  TRYOUT_CARD: 'activity.shenKaHandler.tryOutCard',
  DAILYGIFT: 'activity.shenKaHandler.doDailyGift',
} as const;

/** The routes of the artifact draw. */
export const ShenQiActivityProto = {
  SIGN: 'activity.shenQiHandler.sign',
  RECEIVE_POINT_TASK: 'activity.shenQiHandler.receivePointTask',
} as const;

// The records of all activities travel as they are.
declare module '@/core/events/reply' {
  interface Routes {
    [TemplateActivityProto.GETTEMPLATEACTIVITY]: { request: object; response: TemplateData };
  }
}
