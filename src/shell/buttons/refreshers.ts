import type { Node } from '@/engine/node';

/** What a refresher can ask of the panel that its button stands in. */
export interface ButtonPanel {
  /** The index of the main tab that shows. */
  readonly holdType: number;
  /** Decides anew about a button, by its name. */
  refreshBtnShowByName(names: readonly string[]): void;
  /** Calls back every second under a name, until it is taken away. */
  everySecond(name: string, callback: (() => void) | null): void;
}

/** Decides whether a button shows, and fills it. It may run again at any time. */
export type Refresher = (button: Node, panel: ButtonPanel) => void;

/** By the button's name. Buttons without one show as soon as their link is open. */
export const refreshers: Partial<Record<string, Refresher>> = {};

/**
 * Beside the system that a button leads to:
 *
 *     addRefreshers({ lyXSSevenLogin: (button) => (button.active = sevenLogin.isOn) });
 *
 * When that changes, `eventDispatcher.dispatchEvent('main-buttons-refresh', ['lyXSSevenLogin'])`.
 */
export function addRefreshers(list: Record<string, Refresher>): void {
  Object.assign(refreshers, list);
}

export const MainButtonsEvent = { REFRESH: 'main-buttons-refresh' } as const;

declare module '@/core/events/eventDispatcher' {
  interface GameEvents {
    /** The main screen is to decide anew about these buttons. */
    'main-buttons-refresh': string[];
  }
}
