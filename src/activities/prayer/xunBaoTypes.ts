import type { Reply, RequestOf } from '@/core/events/reply';

export const XunBaoProto = { KAI_QI_XUN_BAO: 'main.mainHandler.exchangeTreasure' } as const;
export const XunBaoEvent = { KAI_QI_XUN_BAO: 'main-mainHandler-exchangeTreasure' } as const;

/** The same route and event, by the names of `varietyMgr`. */
export const MAIN_PROTO = { EXCHANGETREASURE: XunBaoProto.KAI_QI_XUN_BAO } as const;
export const MAIN_EVENT = { EXCHANGETREASURE: XunBaoEvent.KAI_QI_XUN_BAO } as const;

export type Exchange = RequestOf<typeof XunBaoProto.KAI_QI_XUN_BAO>;

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    /** The request of a successful exchange from `xunBaoMgr`, or any whole reply from `varietyMgr`. */
    [XunBaoEvent.KAI_QI_XUN_BAO]: Exchange | Reply<typeof XunBaoProto.KAI_QI_XUN_BAO>;
  }
}
