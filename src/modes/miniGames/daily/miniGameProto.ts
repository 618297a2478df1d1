import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf, Success } from '@/core/events/reply';

export const MiniGameProto = {
  START_FANPAI: 'main.sskjHandler.startFanPai',
  DO_FANPAI_EVENT: 'main.sskjHandler.doFanPaiEvent',
  START_FISH: 'main.sskjHandler.startFish',
  GET_FISH_REWARD: 'main.sskjHandler.getFishReward',
  START_QUESTION: 'main.sskjHandler.startQuestion',
  SELECT_QUESTION_OPT: 'main.sskjHandler.selectQuestionOpt',
} as const;

export const MiniGameEvent = {
  START_FANPAI: 'main-sskjHandler-startFanPai',
  DO_FANPAI_EVENT: 'main-sskjHandler-doFanPaiEvent',
  START_FISH: 'main-sskjHandler-startFish',
  GET_FISH_REWARD: 'main-sskjHandler-getFishReward',
  START_QUESTION: 'main-sskjHandler-startQuestion',
  SELECT_QUESTION_OPT: 'main-sskjHandler-selectQuestionOpt',
  /** A push has changed the record. */
  MINIGAME_NOTIFY_SSKJ: 'miniGame-notify-sskj',
  /** The player has read that a new day has begun. */
  MINIGAME_CLOSE_LAYER: 'miniGame-close-layer',
  /** The rod could not be lifted. */
  MINIGAME_FISH_BACK: 'miniGame-fish-back',
} as const;

type Routes = typeof MiniGameProto;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof MiniGameEvent> {
    [MiniGameEvent.START_FANPAI]: ResponseOf<Routes['START_FANPAI']>;
    [MiniGameEvent.DO_FANPAI_EVENT]: Success<Routes['DO_FANPAI_EVENT']>;
    [MiniGameEvent.START_FISH]: ResponseOf<Routes['START_FISH']>;
    [MiniGameEvent.GET_FISH_REWARD]: Success<Routes['GET_FISH_REWARD']>;
    [MiniGameEvent.START_QUESTION]: Success<Routes['START_QUESTION']>;
    [MiniGameEvent.SELECT_QUESTION_OPT]: Success<Routes['SELECT_QUESTION_OPT']>;
  }
}
