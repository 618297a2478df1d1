import type { EventsOf } from '@/core/events/gameEvents';
import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
import type { RewardItem } from '@/net/proto/messages';
import { ShenKaActivityProto, ShenQiActivityProto, TemplateActivityProto } from './templateProto';

export const TemplateActivityEvent = {
  ...replyEvents(TemplateActivityProto),
  /** The first list after a login has arrived. */
  BEREADY: 'templateActivity-be-ready',
  /** These activities have begun, ended or got other times. */
  CHANGE: 'templateActivity-change',
  /** These activities' records have changed. */
  CHANGE_INFO: 'templateActivity-change-info',
} as const;

export const ShenKaActivityEvent = {
  ...replyEvents(ShenKaActivityProto),
  LOADINGZHAOHUAN: 'shenKa-loading-zhaoHuan',
} as const;

const lotteryEvents = {
  START_LOTTERY: 'shenQi-start-lottery',
  END_LOTTERY: 'shenQi-end-lottery',
} as const;
export const ShenQiActivityEvent = { ...replyEvents(ShenQiActivityProto), ...lotteryEvents };

declare module '@/core/events/gameEvents' {
  interface GameEvents
    extends
      ReplyEventsOf<Omit<typeof TemplateActivityProto, 'XINYUAN_DRAW'>>,
      ReplyEventsOf<typeof ShenKaActivityProto>,
      ReplyEventsOf<typeof ShenQiActivityProto>,
      EventsOf<typeof lotteryEvents> {
    [TemplateActivityEvent.BEREADY]: void;
    [TemplateActivityEvent.CHANGE]: number[];
    [TemplateActivityEvent.CHANGE_INFO]: { ids: number[] };
    [TemplateActivityEvent.XINYUAN_DRAW]: RewardItem[];
    /** While a god is being called, the godcard's screen takes no taps. */
    [ShenKaActivityEvent.LOADINGZHAOHUAN]: { isShow: boolean };
  }
}
