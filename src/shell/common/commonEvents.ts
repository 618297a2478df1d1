import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf } from '@/core/events/reply';

export const CommonProto = {
  /** The average level of the world's strongest players. */
  GETWORLDAVGLV: 'main.mainHandler.getWorldAvgLv',
  GETLOGS: 'gate.logHandler.getLogs',
} as const;

/** The logs that `CommonProto.GETLOGS` can ask for. */
export enum ELogRecordType {
  /** The sect war's battles, items and boxes. */
  WAR_FIGHT = 1,
  WAR_ITEM = 2,
  WAR_BOX = 3,
  /** The abyss: the player's own log and the team's. */
  SYMY_SELF = 4,
  SYMY_TEAM = 5,
}

/** The events that the shell's screens exchange. */
export const CommonEvent = {
  GETWORLDAVGLV: 'main-mainHandler-getWorldAvgLv',
  /** Asks the main screen to show one of its tabs. */
  scMainBottomBtn: 'scMain-bottomBtn',
  /** Scrolls the home or trials screen to its right end for a value of 0 or more, otherwise to its left end. */
  dfMainScrollto: 'dfMain-scrollto',
  llMainScrollto: 'llMain-scrollto',
  /** The main screen plays its fast change of tabs. */
  SCMAIN_EFFECT: 'scMain-effect',
  GETLOGS: 'gate-logHandler-getLogs',
  /** Money bars show these numbers for these items. */
  MONEYITEMNUM: 'money-item-num',
  REWARD_MOVE: 'common-reward-item-move',
  /** The player has accepted or declined the user agreement. */
  GAMEXIEYI: 'GAME-XIE-YI',
} as const;

export const SettingEvent = {
  /** The player's figure is stuck and returns to the main place of its region. */
  WORLD_ESCAPE: 'setting-escape',
} as const;

export const DailyTipEvent = {
  DAILY_TIP_CLOSE: 'commonui-dailyTip-close',
  DAILY_TIP_OPEN: 'commonui-dailyTip-open',
  /** Whether there is any tip to show. */
  DAILY_TIP_REFRESH: 'commonui-dailyTip-refresh',
  /** Requests a `DAILY_TIP_REFRESH` event. */
  DAILY_TIP_CHECK: 'commonui-dailyTip-check',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents
    extends EventsOf<typeof CommonEvent>, EventsOf<typeof SettingEvent>, EventsOf<typeof DailyTipEvent> {
    [CommonEvent.GETWORLDAVGLV]: ResponseOf<typeof CommonProto.GETWORLDAVGLV>;
    [CommonEvent.GETLOGS]: ResponseOf<typeof CommonProto.GETLOGS>;
    [CommonEvent.dfMainScrollto]: number;
    [CommonEvent.llMainScrollto]: number;
    [CommonEvent.MONEYITEMNUM]: { ids: GoodsItem[] };
    [CommonEvent.GAMEXIEYI]: { is: boolean };
    [DailyTipEvent.DAILY_TIP_REFRESH]: { active: boolean };
  }
}

/** The buttons of the event strip on the main screen. */
export enum ENotifyBtnTypes {
  DCJJ = 1,
  JZFY = 2,
  XKRQ = 3,
  MSDF = 4,
  YFYK = 5,
  JMZZ = 6,
  SYMY = 7,
  JMDF = 8,
  WMZB = 9,
}

/** The strip's buttons that are in use. */
export const NotifyBtnTaps = Object.values(ENotifyBtnTypes)
  .filter((type): type is ENotifyBtnTypes => typeof type === 'number')
  .map((type) => ({ type, isShow: false }));
