import { eventDispatcher } from '@/core/events/eventDispatcher';
import { UIEvent } from '@/core/events/uiEvent';

export interface NetAlert {
  content: string;
  /** Its text, and what it does. */
  ok: [text: string, action: () => void];
}

/** How the network reaches the player. The UI frame puts its own operations in place of these. */
export interface NetUI {
  showTips(text: string): void;
  /** Tells of a refused request. */
  rcTips(code: number): void;
  /** The view that waits for the network: it closes after `ts` seconds, and its spinner shows after `delay` seconds. */
  loading(argument: false | { ts: number; delay: number }): void;
  /** A question that only its button closes; a second one takes the place of the first. */
  alert(alert: NetAlert): void;
  /** Leaves the game for the login screen. */
  leave(): void;
}

export const netUI: NetUI = {
  showTips: (text) => eventDispatcher.dispatchEvent(UIEvent.FLOAT_TIPS, [text]),
  rcTips: (code) => console.warn(`Result code ${code}`),
  loading() {},
  alert: ({ content }) => console.warn(content),
  leave() {},
};
