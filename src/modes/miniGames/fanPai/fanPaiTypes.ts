import type { PendingRequest } from '@/core/events/pendingRequest';
import type { Goods } from '@/config/tables';

/** Where a card flip is played. */
export enum EFanPaiType {
  /** The cell of the roaming board on which the figure stands. */
  YUNYOU = 1,
  /** The challenge beside the roaming board. */
  YUNYOUCHANGZHU = 2,
  /** The challenge beside the festival's boards, one for each level. */
  YUNYOUFESTIVAL = 3,
  /** The daily games. */
  MINIGAME = 4,
}

/** A card flip in progress. */
export interface FlipRecord {
  /** The number of rounds; 0 or absent while no game is running. */
  total?: number;
  /** The present round, from 1: a COMPASS_GAMES row. */
  cur?: number;
  /** The boxes at the start, and those won since. */
  initNum?: number;
  addNum?: number;
}

/** The round, the turned card from 0, and 1 to stop and take the boxes. */
export type FlipParas = [round: number, card: number, isOver: 0 | 1];

/** The routes that play a move. Their replies have the same fields. */
export type FlipRoute =
  | 'main.sskjHandler.doFanPaiEvent'
  | 'activity.yunYouHandler.doYunYouMiniGame'
  | 'activity.yunYouHandler.doYunYouNormalGame'
  | 'activity.dxjrhdHandler.doFanPaiNormalGame';

/** A manager that keeps card flips. `ext` is the festival's level. */
export interface FlipOwner {
  getFanPaiData(type: EFanPaiType, ext?: number): FlipRecord | undefined;
  fanPaiNext(type: EFanPaiType, eventParas: FlipParas, ext?: number): PendingRequest<FlipRoute> | undefined;
  /** The prizes that are shown before the first round. */
  getFanPaiRewards(type: EFanPaiType): Goods[];
}
