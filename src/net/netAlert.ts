import { PRIORITY } from '@/core/constants/layers';
import { gutil_char } from '@/core/text/gutil';
import { gui } from '@/ui/frame/gui';

/** The ways out of the game. Higher layers install the real functions, because `net` can't import them. */
export const leaving = {
  /** Returns to the login screen. */
  backToLogin(): void {},
  /** Loads the game anew, with any updated files, which leads to the login screen as well. */
  restart(): void {},
};

/** Shows an alert that only its button closes. `tid` is the button's text. A later alert with the same tag replaces it. */
export function netAlert(content: string, cb?: () => void, { tag = 'NET', tid = 'OK' } = {}): void {
  gui.alert({ content, enableClose: false, ok: { text: gutil_char(tid), cb } }, PRIORITY.NET, tag);
}
