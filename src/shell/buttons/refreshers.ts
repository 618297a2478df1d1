import { assign } from '@/core/data/objects';
import type { FrameAddress } from '@/engine/assets/frameSource';
import type { Node } from '@/engine/node';

/** The operations that a refresher can call on its button's panel. */
export interface ButtonPanel {
  /** The index of the main tab that shows. */
  readonly holdType: number;
  /** Runs the refreshers of the named buttons again. */
  refreshBtnShowByName(names: readonly string[]): void;
  /** Lays out the columns again after a button has appeared or disappeared on its own. */
  arrange(): void;
  /** Sets a named callback that runs every second. Null removes it. */
  everySecond(name: string, callback: (() => void) | null): void;
}

/** Decides whether a button shows, and fills it. It may run again at any time. */
export type Refresher = (button: Node, panel: ButtonPanel) => void;

/** The refreshers by button name. A button without one shows as soon as its link is unlocked. */
export const refreshers: Partial<Record<string, Refresher>> = {};

/**
 * Registers refreshers. Call it beside the system that the button opens:
 *
 *     addRefreshers({ lyXSSevenLogin: (button) => (button.active = sevenLogin.isOn) });
 *
 * When that changes, `eventDispatcher.dispatchEvent('main-buttons-refresh', ['lyXSSevenLogin'])`.
 */
export function addRefreshers(list: Record<string, Refresher>): void {
  assign(refreshers, list);
}

/** Click handlers by button name. A button without one opens the layer that it is named after. */
export const clicks: Partial<Record<string, () => void>> = {};

export function addClicks(list: Record<string, () => void>): void {
  assign(clicks, list);
}

/** One sprite of an entry's icon, and its position. */
export interface ActivityEntryFrame {
  frame: FrameAddress;
  pos?: { x: number; y: number };
}

/** The look and schedule of an activity's entry. */
export interface ActivityConfig {
  /** The activity's layer. */
  btnName: string;
  redPoint?: string;
  uiLink?: number;
  frames: ActivityEntryFrame[];
  /** When the activity runs, in server milliseconds; undefined while there is none. Without an end it stays. */
  span(): { startTs?: number; endTs?: number } | undefined;
}

export const activityConfig: ActivityConfig[] = [];

/** Gives an activity a button in the left column. `span` is asked whenever a refresher of that name would run. */
export function addActivityEntry(config: ActivityConfig): void {
  activityConfig.push(config);
}

export const MainButtonsEvent = { REFRESH: 'main-buttons-refresh' } as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    /** Asks the main screen to refresh the named buttons. */
    [MainButtonsEvent.REFRESH]: string[];
  }
}
