import type { Goods } from '@/config/tables';
import type { EventsOf } from '@/core/events/gameEvents';
import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';

declare module '@/config/tables' {
  interface Tables {
    medicineMake: RecipeRow;
    equipMake: RecipeRow;
    equipMakeNew: CompoundRow;
    jadeMake: JadeMakeRow;
  }
  interface GlobalParams {
    /** The item that shortens a job, and the seconds that one of it removes; "st" is for smelting. */
    makeSpeedExchange: Goods[];
    makeSpeedUp: number;
    stSpeedExchange: Goods[];
    stSpeedUp: number;
    /** The jade points that an exchange costs, and what it gives. */
    makeJadeJiFen: number;
    makeJadeItem: Goods[];
  }
}
declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyMakeMain: TapParams | void;
    lySTRongLian: void;
  }
}
declare module '@/net/loginData' {
  interface LoginData {
    make: MakeData;
  }
}
declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ownEvents>, ReplyEventsOf<typeof MakeProto> {
    [MakeEvent.REFLASHJADEJIFEN]: JadeRecord;
    [MakeEvent.MAKE_LIAN_DAN_STATE_CHANGE]: ELianDanState;
  }
}

export enum EMakeType {
  /** Alchemy. */
  LIAN_DAN = 1,
  /** Refining equipment. */
  LIAN_QI = 2,
  ITEM_SMELT = 3,
}

/** Where the crafting data holds the job of each kind. */
export const makeKeys = {
  [EMakeType.LIAN_DAN]: 'lianDan',
  [EMakeType.LIAN_QI]: 'lianQi',
  [EMakeType.ITEM_SMELT]: 'itemSmelt',
} as const;

export enum ELianDanState {
  None,
  Makable,
  Making,
  Finish,
}

export enum EMakeLink {
  ALCHEMY = 2001,
  REFINING = 2002,
  JADE = 2037,
  SMELTING = 7210,
}

export const MakeProto = {
  UNLOCKMAKETUZHI: 'main.makeHandler.unlockMakeTuZhi',
  STARTMAKE: 'main.makeHandler.startMake',
  RECEIVEMAKE: 'main.makeHandler.receiveMake',
  STOPMAKE: 'main.makeHandler.stopMake',
  CHOOSEMAKE: 'main.makeHandler.chooseMake',
  SPEEDUP: 'main.makeHandler.speedUp',
  MAKEEQUIPMENT: 'main.makeHandler.makeEquipment',
  MAKEJADE: 'main.makeHandler.makeJade',
  EXCHANGEJADEJIFEN: 'main.makeHandler.exchangeJadeJiFen',
} as const;

const ownEvents = {
  CHANGE: 'make-change',
  REFLASHJADEJIFEN: 'main-makeHandler-reflashjiFen',
  MAKE_LIAN_DAN_STATE_CHANGE: 'make-lian-dan-state-change',
} as const;
export const MakeEvent = { ...replyEvents(MakeProto), ...ownEvents };

/** How long the hammer strikes before the refined pieces are shown. */
export const HAMMER_SECONDS = 0.63;

export interface JobRecord {
  /** The unlocked recipes. */
  tuZhiIds?: number[];
  /** The recipe of the job; 0 without one. */
  curTuZhiId?: number;
  /** When the job is complete; 0 without one. */
  endTs?: number;
  /** Pieces in the batch. */
  num?: number;
  /** The chosen alternative of each material slot. */
  idxArr?: number[];
  /** The job's full duration in milliseconds. */
  totalTime?: number;
  /** The items in the smelter. */
  smelted?: number[];
}

export interface JadeRecord {
  jiFen?: number;
}

export interface MakeData {
  lianDan?: JobRecord;
  lianQi?: JobRecord;
  itemSmelt?: JobRecord;
  jade?: JadeRecord;
}

export interface RecipeRow {
  /** Below 1000 for cultivation pills, which the page prefers when it picks a recipe. */
  id: number;
  /** The recipe's tab, from 1. */
  quality: number;
  levelUnlock: number;
  itemUnlock: Goods[];
  /** The alternatives of a slot: item, count for one piece, then what it adds to the weight of each product. */
  material1?: Goods[];
  material2?: Goods[];
  /** The cost of one piece. */
  spend?: Goods[];
  /** Item, count and weight. */
  product: Goods[];
  /** Seconds for one piece. */
  time: number;
}

/** `num` pieces of `needEquip` and the `spend` make one `finalEquip`. */
export interface CompoundRow {
  id: number;
  /** The equipment's slot, 1 to 4. */
  type: number;
  needEquip: number;
  num: number;
  finalEquip: number;
  spend?: Goods[];
}

export interface JadeMakeRow {
  id: number;
  needJade: number;
  finalJade: number;
  /** The cost for each jade that is put in. */
  spend?: Goods[];
  /** Without it no jade can be locked. */
  lockSpend?: Goods[];
  /** The chances by the number of jades, relative to `probability5`. */
  probability2: number;
  probability3: number;
  probability4: number;
  probability5: number;
}
