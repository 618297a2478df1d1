/** Layers that appear by themselves: one at a time, the lowest number first. */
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
  /** A layer, or what to do in its place. */
  layerName: string | ((parm: unknown) => void);
  popType?: SequenceLayerType;
  priority: SequenceLayerPriority;
  /** Handed to the layer or the function. */
  parm?: unknown;
  /** May open while another layer of the queue is still open. */
  isMultiplePop?: boolean;
  /** Asked again whenever a layer closes: an offer that has run out leaves the queue. */
  isValid?: () => boolean;
}

/** Offered once a day, when the player enters the main screen. */
export interface DailyPopUp {
  layerName: string;
  priority: SequenceLayerPriority;
  /** Under which the player's storage holds the end of the day on which it was offered last. */
  key: string;
  isDue(): boolean;
}

export const dailyPopUps: DailyPopUp[] = [];

/** Beside the system that the layer belongs to. */
export function addDailyPopUp(popUp: DailyPopUp): void {
  dailyPopUps.push(popUp);
}
