import type { Reply } from '@/core/events/reply';
import type { EventsOf } from '@/core/events/gameEvents';

/** The two kinds of guides, as the server knows them. */
export enum EGuideType {
  /** The story of a new player, resumed at every entry until it is over. */
  JU_QING = 10001,
  /** Short guides, each triggered by the player's progress. */
  LOCAL_GUIDE = 10002,
}

export const GuideProto = {
  GUIDENEXT: 'main.guideHandler.guideNext',
  GUIDESKIP: 'main.guideHandler.guideSkip',
  GUIDESKIPALL: 'main.guideHandler.guideSkipAll',
} as const;

export const GuideEvent = {
  runTask: 'guideEvent-runTask',
  /** The replies to the three requests. */
  GUIDENEXT: 'main-guideHandler-guideNext',
  GUIDESKIP: 'main-guideHandler-guideSkip',
  GUIDESKIPALL: 'main.guideHandler.guideSkipAll',
  finish: 'guideEvent-finish',
  start: 'guideEvent-start',
  /** A guide waits for a screen, or a screen is ready for the guide. */
  stowStep: 'guideEvent-stowStep',
  /** A developer command that skips all guides. */
  skipAllStep: 'guideEvent-skipAllStep',
  /** Asks the map to walk the player to a position. */
  guidePos: 'guideEvent-guidePos',
  /** A hint has been completed once. */
  finishLow: 'guideEvent-finishLow',
  mask: 'guideEvent-mask',
  finishAllJuQing: 'guideEvent-finish-juQing',
  TXTSPEED: 'guideEvent-txt-speed',
  TXTAUTO: 'guideEvent-txt-auto',
} as const;

export const DilogEvent = {
  start: 'dilogEvent-start',
  finish: 'dilogEvent-finish',
} as const;

/** The source of a "ready" signal. */
export enum EStow {
  /** The guide is asking for the signal. */
  WAITING = 1,
  READY = 2,
}

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof GuideEvent> {
    [GuideEvent.GUIDENEXT]: Reply<typeof GuideProto.GUIDENEXT>;
    [GuideEvent.GUIDESKIP]: Reply<typeof GuideProto.GUIDESKIP>;
    [GuideEvent.GUIDESKIPALL]: Reply<typeof GuideProto.GUIDESKIPALL>;
    [GuideEvent.start]: number;
    [GuideEvent.finish]: { startID: number };
    [GuideEvent.stowStep]: { type: EStow; stowStep: string };
    /** A row of MAP_POS. */
    [GuideEvent.guidePos]: number;
    [GuideEvent.finishLow]: { weakId?: number };
    /** Whether the dimming shows. */
    [GuideEvent.mask]: boolean;
    [GuideEvent.TXTSPEED]: { speed: number };
    [GuideEvent.TXTAUTO]: { auto: boolean };
    /** Both events carry the dialogue's first row. */
    [DilogEvent.start]: number;
    [DilogEvent.finish]: number;
  }
}

/** The guide's keys in the player's storage. */
export const GuideLocalSaveKey = {
  triggerGuide: 'guide-triggerIDs',
  finishGuide: 'guide-triggerDoneIDs',
  doNotDaysYets: 'guide-doNotDaysYets',
  txtDialogSpeed: 'guide-txt-dialog-speed',
  txtDialogAuto: 'guide-txt-dialog-auto',
} as const;

/** The transient value that is true while a guide runs. */
export const IS_GUIDING = 'isGuiding';
/** The transient value that holds the line of a guide whose battle is being fought, or 0. */
export const GuidingFightKey = 'guidingFightKey';
/** A button id that stands for closing the topmost layer. */
export const GuideCloseMask = 999;
/** Layers that take over the whole screen while a guide runs. */
export const GuideKeepOnUIs: readonly string[] = ['lyFight'];

/** The height of a battle's names and bars. Whatever a guide shows at the top stands below them. */
export const BATTLE_HEADER = 120;
