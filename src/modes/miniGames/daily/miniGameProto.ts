import type { EventsOf } from '@/core/events/gameEvents';
import { type DataEventsOf, replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';

export const MiniGameProto = {
  START_FANPAI: 'main.sskjHandler.startFanPai',
  DO_FANPAI_EVENT: 'main.sskjHandler.doFanPaiEvent',
  START_FISH: 'main.sskjHandler.startFish',
  GET_FISH_REWARD: 'main.sskjHandler.getFishReward',
  START_QUESTION: 'main.sskjHandler.startQuestion',
  SELECT_QUESTION_OPT: 'main.sskjHandler.selectQuestionOpt',
} as const;

const ownEvents = {
  /** A push has changed the record. */
  MINIGAME_NOTIFY_SSKJ: 'miniGame-notify-sskj',
  /** The player has read that a new day has begun. */
  MINIGAME_CLOSE_LAYER: 'miniGame-close-layer',
} as const;
export const MiniGameEvent = { ...replyEvents(MiniGameProto), ...ownEvents };

type WithData = 'START_FANPAI' | 'START_FISH';

declare module '@/core/events/gameEvents' {
  interface GameEvents
    extends
      EventsOf<typeof ownEvents>,
      DataEventsOf<Pick<typeof MiniGameProto, WithData>>,
      ReplyEventsOf<Omit<typeof MiniGameProto, WithData>> {}
}
