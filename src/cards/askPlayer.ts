import { gui } from '@/game';

/** Shows a question with OK and Cancel. With `noTipKey` the player can mute it for the day. */
export function askPlayer(content: string, onAgreed: () => void, noTipKey?: string): void {
  gui.alert({ content, noTipKey, enableClose: true, ok: { cb: onAgreed }, cancel: {} });
}
