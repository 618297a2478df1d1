/** The priorities of automatic pop-ups. They open one at a time, lowest number first. */
export enum SequenceLayerPriority {
  BEFOREDIALOG = 1,
  LOGIN_TAPTAP = 50,
  LOGIN_FESTIVAL_ACTIVITY,
  LOGIN_XS_SEVEN_LOGIN,
  LOGIN_ACTIVITY_NEW_SERVER_GIFT,
  LOGIN_ACTIVITY_XRSC,
  LOGIN_XS_CRAZY_DRAW,
  LOGIN_SHEN_KA_ONLINE,
  LOGIN_GUILD_FIGHT_ONLINE,
  LOGIN_SHEN_YUAN_ONLINE,
  LOGIN_WMZB_ENTRANCE,
  LOGIN_MAT_ENTRANCE,
  LOGIN_XSRQ_TIP,
  LOGIN_XSTH,
  LOGIN_JRZX,
  LOGIN_MRMS,
  DIALOG = 99,
  /** A new player level. */
  UPLV = 100,
  AFTERUPLV = 101,
  AFTERUPLV2 = 102,
  /** A guide that waits to start. */
  GUIDE = 10000,
}

export enum SequenceLayerType {
  Normal = 0,
  /** Waits until the player is on the first main tab, with nothing open over it. */
  Login = 1,
}

export interface PopUp {
  /** The layer to open, or a function to call instead. */
  layerName: string | ((parm: unknown) => void);
  popType?: SequenceLayerType;
  priority: SequenceLayerPriority;
  /** Handed to the layer or the function. */
  parm?: unknown;
  /** May open while another layer of the queue is still open. */
  isMultiplePop?: boolean;
  /** Checked before it opens and whenever a layer closes, so that an expired offer leaves the queue. */
  isValid?: () => boolean;
}

/** Offered once a day, when the player enters the main screen. */
export interface DailyPopUp {
  layerName: string;
  priority: SequenceLayerPriority;
  /** The key in the player's storage for the end of the day on which it was last offered. */
  key: string;
  isDue(): boolean;
}

export const dailyPopUps: DailyPopUp[] = [];

/** Registers a daily pop-up. Call it beside the system that owns the layer. */
export function addDailyPopUp(popUp: DailyPopUp): void {
  dailyPopUps.push(popUp);
}
