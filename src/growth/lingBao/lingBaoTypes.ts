import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
import type { Treasure } from '../treasures/treasureRules';

export const LingBaoProto = { LVUP: 'main.lingBaoHandler.lvlUp', STARUP: 'main.lingBaoHandler.starUp' } as const;

export const LingBaoEvent = {
  ...replyEvents(LingBaoProto),
  /** The picker hands its choice to the star-up page. */
  SPEND_TO_UPSTAR: 'lingBao-spend-to-upstar',
  NEW_LING_BAO: 'lingBing-new-ling-bao',
} as const;

export interface Fragments {
  id: number;
  num: number;
}

declare module '@/core/events/gameEvents' {
  interface GameEvents extends ReplyEventsOf<typeof LingBaoProto> {
    /** `position` is the index of the cost that they were picked for. */
    [LingBaoEvent.SPEND_TO_UPSTAR]: { position: number; picked: Fragments[] };
    [LingBaoEvent.NEW_LING_BAO]: number[];
  }
}
declare module '@/net/loginData' {
  interface LoginData {
    /** A push holds only the changed treasures. */
    lingBao: { actList: Treasure[] };
  }
}

export enum lingBaoSortType {
  /** These three sort by quality, by level and by the attribute that the skill raises. */
  pinZhi = 0,
  dengJi = 1,
  shuXing = 2,
}

/** The state of a kind of fragment, which decides the action on offer. */
export enum ELBSUIPIANSTATE {
  CANMIX = 0,
  UPSTAR = 1,
  HAVE = 2,
  DIDNOTHAVE = 3,
  MAXSTAR = 4,
}

/** Selects the buttons in a treasure's item details. */
export enum ELBDETAILENTERTYPE {
  WITHOUTBTNS = 1,
  LVSTAR = 2,
  COMPOSITE = 3,
}
